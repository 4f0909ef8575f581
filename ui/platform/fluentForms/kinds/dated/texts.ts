/*
 * Adds the texts that TTOCPopup looks up by key.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { close: 'Close' },
  core: { ttocLookupTitle: 'Changes over time' },
});
