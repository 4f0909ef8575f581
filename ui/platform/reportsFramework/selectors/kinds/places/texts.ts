/*
 * Passes the texts of the selectors for places, states and positions to `addTexts`; in
 * `nStatesSelected`, {0} is a placeholder for the count.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  company: { searchByPosition: 'Search for a position' },
  core: {
    allDisplay: 'All',
    country: 'Country',
    region: 'Region',
    state: 'State',
  },
  reports: {
    allStates: 'All states',
    browseAndSearchState: 'Choose states',
    loadingRegionState: 'Loading regions and states…',
    nStatesSelected: 'States: {0}',
    searchState: 'Search for a state',
  },
});
