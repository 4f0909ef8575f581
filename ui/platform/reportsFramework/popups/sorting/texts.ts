/*
 * Passes the texts of the sort popup to `addTexts` when the module loads.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * `{0}` takes the number of the level, counted from 1. The two hints differ only in the key to
 * hold, and `MultiSortHint` picks one by device.
 */
export const texts = addTexts({
  reports: {
    addSortingLevel: 'Add level',
    deleteLevelNSorting: 'Delete sorting level {0}',
    multiColumnSort: 'Sort by several columns',
    multiColumnSortInfoMac:
      'Or hold Command, and click the arrows beside the titles of several columns.',
    multiColumnSortInfoWindows:
      'Or hold Ctrl, and click the arrows beside the titles of several columns.',
    sort: 'Sort',
    sortAndGroupChooseColumnPlaceholder: 'Choose column',
    sortAsc: 'Sort ascending',
    sortClearSorting: 'Clear sorting',
    sortDesc: 'Sort descending',
    sortDirection: 'Direction',
  },
});
