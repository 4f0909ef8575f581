/*
 * Adds the text for a report save that got no answer.
 */
import { addTexts } from '../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    answerLost:
      'The service didn’t answer, so this may already be saved. You can safely save it again: nothing will be there twice.',
  },
});
