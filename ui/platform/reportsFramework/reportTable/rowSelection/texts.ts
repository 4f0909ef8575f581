/*
 * Adds the English texts for selecting rows; `{0}` in `selectCostCenter` takes the description of
 * the row.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    selectCostCenter: 'Select {0}',
  },
  insights_explorer: {
    filter: { selectAll: 'Select all' },
  },
  reports: {
    clearAllSelected: 'Clear selection',
    selectAll: 'Select all pages',
    selectOnPage: 'Select this page',
    selectRows: 'Select rows',
  },
});
