/*
 * Registers the default messages for empty lists and fruitless searches.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    noDataToDisplay: 'No data to display',
    searchNoResultsParams: 'Nothing matches your search. Try other words.',
  },
});
