/*
 * Hands the table's English texts to `addTexts`, grouped so that group and key form the names that
 * `localize` takes, such as `core.name`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: {
    viewColumnTotals: 'View column totals',
  },
  core: {
    name: 'Name',
    noDataToDisplay: 'No data to display',
  },
  reports: {
    collapseAll: 'Collapse all',
    collapseNamed: 'Collapse {0}',
    columnTotals: 'Column totals',
    expandAll: 'Expand all',
    expandNamed: 'Expand {0}',
    expandGroupsCollapseRows: 'Expand groups',
    groupTotals: 'Group totals',
  },
});
