/*
 * Registers the English texts of the small report and exports what addTexts returns.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { tryAgain: 'Try again' },
  reports: {
    clearAllSelected: 'Clear selection',
    selectAll: 'Select all pages',
    selectOnPage: 'Select this page',
    selectRows: 'Select rows',
  },
});
