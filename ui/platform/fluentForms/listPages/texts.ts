import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    processing: 'Processing…',
    serverErrorMessage: 'That didn’t work. Try again in a moment.',
  },
});
