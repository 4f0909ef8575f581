/*
 * Passes the English texts of the pages of links, nested by area, to `addTexts` and exports the
 * result.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    additionalInformation: 'Additional information',
    showDescriptions: 'Show descriptions',
    viewAll: 'View all',
  },
  reports: { reportHub: { backToAllCategories: 'Back to all categories' } },
  actions: { close: 'Close' },
});
