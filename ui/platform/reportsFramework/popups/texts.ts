/*
 * Passes two texts, for cancelling and for a lost answer, to `addTexts`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  reports: {
    answerLost:
      'No answer came, so this may be saved already or not. Save again: nothing will be there twice.',
  },
});
