import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    accept: 'Accept',
    Reject: 'Reject',
    successFileUploadSingle: '{0} file is uploaded.',
    successFileUploadMultiple: '{0} files are uploaded.',
    successUploadMessage: 'The upload has ended.',
    failedUploadMessage: '{0} files couldn’t be uploaded: {1}',
    fileUploadFailed: 'The file couldn’t be uploaded. Try again.',
  },
  navixAI: {
    pleaseConfirmAction: 'Please confirm this.',
  },
});
