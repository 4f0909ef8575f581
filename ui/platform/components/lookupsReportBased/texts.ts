/*
 * Registers the English texts of the lookups and their popups, such as `core.apply`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { close: 'Close' },
  core: {
    apply: 'Apply',
    browseAndSelect: 'Browse and select',
    clearAndClose: 'Clear and close',
    processing: 'Processing…',
  },
});
