import '../../../components/popups/texts';
import '../../rules/texts';
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    clearFilter: 'Clear the filter',
    clearFilters: 'Clear all filters',
    condition: 'Condition',
    filters: 'Filters',
    label: 'Label',
    search: 'Search',
    value: 'Value',
    values: 'Values',
  },
  actions: { save: 'Save' },
  insights_explorer: {
    filter: {
      filterBy: 'Filter by',
      labelsFilter: 'Labels',
      noMembers: 'Nothing matches your search.',
    },
  },
  reports: {
    pivotPopups: {
      conditionalFormatting: { secondValue: 'Second value' },
      filter: { browseAndSelect: 'Browse and select {metricLabel}' },
    },
    sortAsc: 'Sort ascending',
    sortDesc: 'Sort descending',
  },
});
