/*
 * Registers the general label of the back button as `core.backToList`.
 */
import { addTexts } from '../i18n/addTexts';

export const texts = addTexts({
  core: { backToList: 'Back to list' },
});
