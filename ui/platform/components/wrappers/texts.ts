export const texts = {
  core: {
    noDataToDisplay: 'No data to display',
    searchNoResultsParams:
      'Sorry, but nothing matches your search items. Please try again with different parameters.',
  },
};
