/*
 * Holds the labels for sorting in either direction, under the key `reports`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    sortAsc: 'Sort ascending',
    sortDesc: 'Sort descending',
  },
});
