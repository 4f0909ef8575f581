/*
 * Adds the bottom area's texts. The searched text takes the place of `{0}` in `nothingFound`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { totals: 'Totals' },
  reports: {
    noDataArea: {
      primaryMsg: 'Nothing to show',
      secondaryMsg: 'Change the filters or the parameters to see more.',
      nothingFound: 'No rows match “{0}”. Change the search or the filters to see more.',
    },
  },
});
