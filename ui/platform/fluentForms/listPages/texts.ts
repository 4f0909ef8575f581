/*
 * Importing this module runs `addTexts`, which is all that `showProcessing` needs.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    chooseRowsFirst: 'Choose rows first',
    processing: 'Processing…',
    serverErrorMessage: 'That didn’t work. Try again in a moment.',
  },
});
