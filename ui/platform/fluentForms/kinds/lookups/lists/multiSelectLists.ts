/*
 * Describes the lookup lists for fields that accept several rows. The two code lists share one set
 * of columns and settings, and the language list is the very object used by the single-select
 * field in companyLists, so a change there reaches both fields.
 */
import { createColumns } from '../../../../components/lookups/entities/columns';
import { type LookupFieldKind, SORTED } from '../LookupFieldKind';
import { companyLists } from './companyLists';
import '../texts';

/**
 * The title is the one for deduction codes, and that entry relies on it. The earning code entry
 * sets its own title after the spread; placed before the spread, it would be overwritten.
 */
const CODE = {
  title: 'core.browseAndSelectDeductionCodes',
  labelField: 'name',
  columns: createColumns(
    { code: 'core.code', name: 'core.name', description: 'core.description' },
    SORTED,
  ),
  highlighted: ['code', 'name'],
  sortedBy: null,
};

/** Lists in which the user selects any number of rows. The form stores only their keys. */
export const multiSelectLists = {
  'multi-select-deduction-codes-lookup': {
    ...CODE,
    name: 'WithDeductionCodesLookup',
    list: 'deduction-codes',
  },
  'multi-select-earning-codes-lookup': {
    ...CODE,
    name: 'WithEarningCodesLookup',
    list: 'earning-codes',
    title: 'core.browseAndSelectEarningCodes',
  },
  'multi-select-language-lookup': companyLists['single-select-language-lookup'],
  'multi-select-countries-lookup': {
    name: 'withCountriesLookup',
    list: 'countries',
    title: 'settings.countriesTitle',
    columns: createColumns({ display_name: 'core.name' }),
    sortedBy: null,
  },
  'multi-select-event-lookup': {
    name: 'WithEventLookup',
    list: 'moment-events',
    title: 'settings.eventsLookup.title',
    columns: [
      ...createColumns({ display_name: 'core.name', description: 'core.description' }, SORTED),
      ...createColumns({ responsibilities: 'settings.responsibilities' }),
    ],
    highlighted: ['display_name', 'description'],
    sortedBy: null,
  },
} satisfies Record<string, LookupFieldKind>;
