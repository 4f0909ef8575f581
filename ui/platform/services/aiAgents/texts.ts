/*
 * Registers the English texts that this folder's chat and upload code looks up with `localize`,
 * which fills `{0}` and `{1}` from a list.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    accept: 'Accept',
    Reject: 'Reject',
    successFileUploadSingle: '{0} file was uploaded.',
    successFileUploadMultiple: '{0} files were uploaded.',
    successUploadMessage: 'The upload has finished.',
    failedUploadMessage: '{0} files couldn’t be uploaded: {1}',
    fileUploadFailed: 'The file couldn’t be uploaded. Try again.',
  },
  navixAI: {
    pleaseConfirmAction: 'Confirm this to continue.',
  },
});
