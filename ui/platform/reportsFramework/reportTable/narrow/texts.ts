import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: {
    viewColumnTotals: 'View Column Totals',
  },
  core: {
    name: 'Name',
    noDataToDisplay: 'No data to display',
  },
  reports: {
    collapse: 'Collapse',
    collapseAll: 'Collapse all',
    columnTotals: 'Column totals',
    expand: 'Expand',
    expandAll: 'Expand all',
    expandGroupsCollapseRows: 'Expand groups',
    groupTotals: 'Group totals',
  },
});
