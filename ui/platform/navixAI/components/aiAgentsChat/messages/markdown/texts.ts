/*
 * Registers the notice and the retry label for live blocks that fail.
 */
import { addTexts } from '../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { retry: 'Try again' },
  navixAI: { blockFailed: 'This part of the answer can’t be shown.' },
});
