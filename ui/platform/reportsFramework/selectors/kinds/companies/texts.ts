/*
 * Registers the texts that the company, employer and rate table fields and their pills look up by
 * key.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

/**
 * `allEINs` heads a table column and also serves a pill, so a change affects both.
 */
export const texts = addTexts({
  core: {
    allCompanies: 'All companies',
    browseAndSelectCompanies: 'Choose companies',
    description: 'Description',
    name: 'Name',
    search: 'Search',
  },
  reports: {
    allEINs: 'All employers',
    browseAndSearchEINs: 'Choose employers',
    browseAndSearchRateTables: 'Choose a rate table',
    companyEINs: 'All employers',
    nEINsSelected: 'Employers: {0}',
    scheduledRateTables: 'Rate table',
    searchEIN: 'Search for an employer',
  },
});
