/*
 * Hands addTexts the wording of the filter popups, grouped by the area each text belongs to, and
 * exports what it returns. The braces in browseAndSelect mark a slot for the metric's label, so
 * rewording must keep that name.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    apply: 'Apply',
    clearFilter: 'Clear filter',
    clearFilters: 'Clear all filters',
    condition: 'Condition',
    filters: 'Filters',
    label: 'Label',
    search: 'Search',
    value: 'Value',
    values: 'Values',
  },
  actions: { cancel: 'Cancel', save: 'Save' },
  insights_explorer: {
    filter: {
      filterBy: 'Filter by',
      labelsFilter: 'Labels',
      noMembers: 'Nothing matches your search.',
    },
  },
  reports: {
    metrics: 'Metrics',
    pivotPopups: {
      conditionalFormatting: { secondValue: 'Second value' },
      filter: { browseAndSelect: 'Browse and select {metricLabel}' },
    },
    sortAsc: 'Sort ascending',
    sortDesc: 'Sort descending',
  },
});
