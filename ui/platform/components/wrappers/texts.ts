import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    noDataToDisplay: 'No data to display',
    searchNoResultsParams:
      'Sorry, but nothing matches your search items. Please try again with different parameters.',
  },
});
