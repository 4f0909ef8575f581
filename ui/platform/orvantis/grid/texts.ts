/*
 * Registers texts for `localize`, nested by the parts of their keys, as in
 * `insights_explorer.grid.memberTotal`. `{0}` takes the first of the values passed along:
 * `['Books']` gives "Total of Books".
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { collapseAll: 'Collapse all', expandAll: 'Expand all' },
  insights_explorer: {
    contextMenu: {
      editFormula: 'Edit the formula for {0}',
    },
    grid: {
      filterField: 'Filter {0}',
      fold: 'Collapse {0}',
      grandTotal: 'Total',
      memberTotal: 'Total of {0}',
      noRows: 'No rows match the filters.',
      rowsBehind: 'Rows behind this number',
      rowCount: 'Rows',
      sortAscending: 'Sort by this column, ascending',
      sortDescending: 'Sort by this column, descending',
      sortOff: 'Don’t sort by this column',
      table: 'Pivot table',
      unfold: 'Expand {0}',
    },
  },
});
