/*
 * Adds the English texts that `AsyncResponseMessage` looks up by keys such as `navixAI.working`.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  navixAI: {
    endedWithoutAnswer: 'This ended without an answer.',
    working: 'The assistant is working',
  },
});
