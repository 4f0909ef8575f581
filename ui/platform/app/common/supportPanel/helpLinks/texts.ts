/*
 * Registers the texts of the help links and their buttons. Other modules import it for this effect
 * alone, and refer to a text by its dotted path, such as `core.helpfulLinks.community`.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * A renamed key must change in the same step wherever its path is written as a string. `{0}`
 * stands for a number, as in "2 categories".
 */
export const texts = addTexts({
  actions: { loadMore: 'Load more', showLess: 'Show less', showMore: 'Show more' },
  core: {
    search: 'Search',
    loading: 'Loading',
    table: { sort: 'Sort' },
    helpfulLinks: {
      allCategories: 'All categories',
      ascending: 'Sort ascending',
      categoriesCount: '{0} categories',
      community: 'Community',
      descending: 'Sort descending',
      dontSeeSectionTitle: 'Don’t see what you’re looking for? Choose where to search:',
      filterCategories: 'Filter by category',
      myLearning: 'My learning',
      noDataMessage: 'Nothing found. Try other words, or search in more categories.',
      notSearched: 'The search didn’t work. Check your connection, then try again.',
      onlineDocumentation: 'Online documentation',
      results: 'Results',
      searchUnavaliable: 'The search isn’t available here.',
      sortOptionDate: 'Date published',
      sortOptionFeatured: 'Featured',
      sortOptionNewest: 'Newest',
      sortOptionRelevance: 'Relevance',
    },
  },
});
