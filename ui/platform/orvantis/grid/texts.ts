import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  insights_explorer: {
    contextMenu: {
      editFormula: 'Edit the formula of {0}',
    },
    grid: {
      filterField: 'Filter {0}',
      fold: 'Fold {0}',
      foldAll: 'Fold all',
      grandTotal: 'Total',
      memberTotal: 'Total of {0}',
      noRows: 'No row meets the filters.',
      rowsBehind: 'Rows behind this number',
      rowCount: 'Rows',
      sortAscending: 'Sort by this column, ascending',
      sortDescending: 'Sort by this column, descending',
      sortOff: 'Don’t sort by this column',
      table: 'Pivot table',
      unfold: 'Unfold {0}',
      unfoldAll: 'Unfold all',
    },
  },
});
