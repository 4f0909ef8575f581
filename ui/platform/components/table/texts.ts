/*
 * Adds the table's labels as soon as it is imported; `localize` finds them by path, as in
 * `core.totals`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    table: { sort: 'Sort' },
    clearColumn: 'Clear column',
    selectAllRows: 'Select all rows',
    viewTotals: 'View totals',
    totals: 'Totals',
    pageTotals: 'Page totals',
    tableTotals: 'Table totals',
    seq: 'Order',
  },
});
