/*
 * Registers the texts that lookups share, which `localize` finds by keys such as `core.search`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    apply: 'Apply',
    browseAndSelect: 'Browse and select',
    clearAndClose: 'Clear and close',
    moreActions: 'More actions',
    search: 'Search',
  },
  actions: { cancel: 'Cancel', close: 'Close', tryAgain: 'Try again' },
});
