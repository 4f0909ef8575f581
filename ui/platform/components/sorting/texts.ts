/*
 * Adds the English texts for sorting, such as "Sort by Age ascending" from `sortByInOrder`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    'A-Z': 'A–Z',
    'Z-A': 'Z–A',
    ascending: 'ascending',
    close: 'Close',
    descending: 'descending',
    sortBy: 'Sort by',
    sortByInOrder: 'Sort by {0} {1}',
  },
});
