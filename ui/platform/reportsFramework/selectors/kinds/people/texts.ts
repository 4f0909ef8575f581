/*
 * Passes the texts of the gender selector to `addTexts`; {0} is a placeholder.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { gender: 'Gender' },
  reports: {
    allGenders: 'All genders',
    browseAndSearchGender: 'Choose genders',
    nGendersSelected: 'Genders: {0}',
    searchGender: 'Search for a gender',
  },
});
