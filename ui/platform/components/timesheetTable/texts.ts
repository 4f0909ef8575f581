/*
 * Registers the English texts that the table's controls look up by keys such as
 * 'time.expandAllDays'.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { delete: 'Delete' },
  time: { collapseAllDays: 'Collapse all days', expandAllDays: 'Expand all days' },
  actions: {
    cancel: 'Cancel',
    apply: 'Apply',
    sortAscending: 'Sort ascending',
    sortDescending: 'Sort descending',
  },
});
