/*
 * Describes the lookup lists for cities, counties, municipalities and school districts. Their
 * paths are built by listInState from the field's state setting, so that setting has to be known
 * before a list is requested. They share the stored keys in PLACE and the tax columns in
 * TAX_LABELS, and the school district list also changes its columns and cells for Ohio.
 */
import { localize } from '@tovu/i18n';
import { createColumns } from '../../../../components/lookups/entities/columns';
import { encodePath } from '../../../../services/lookups/encodePath';
import { BARE, type LookupFieldKind, type LookupFieldSettings, SORTED } from '../LookupFieldKind';
import '../texts';

/** Returns the path for places of one kind, such as cities, in the state from the field's settings. */
const listInState =
  (kind: string) =>
  ({ state }: LookupFieldSettings) =>
    encodePath(['geo-params', state, kind]);

const TAX_LABELS = {
  tax_description: 'pay.taxDescription',
  is_ee: 'pay.isEE',
  is_er: 'pay.isER',
  company_tax_id: 'pay.companyTaxId',
};

/**
 * tax_family_id is kept along with the id and name, although no column shows it, so that the
 * stored place carries it.
 */
const PLACE = {
  ...BARE,
  keeps: ['id', 'display_name', 'tax_family_id'],
};

/**
 * The index signature allows the cell renderer to read whichever column it is drawing by name.
 */
interface District {
  state?: string;
  [column: string]: unknown;
}

/** Shows "-" as the municipality and county of a school district in Ohio, which can lie in several. */
const hideInOhio = {
  ...SORTED,
  // Decides by the row's own state. An OH row shows "-", a TX row with the county Travis shows
  // "Travis", and a null or missing value shows an empty string instead of the word "null".
  cellRender: ({ data, column }: { data: District; column: { name: string } }) =>
    data.state === 'OH' ? '-' : String(data[column.name] ?? ''),
};

export const placeLists = {
  city_lookup: {
    ...PLACE,
    name: 'withCityLookup',
    list: listInState('cities'),
    // Replaces the flag with localized text, so from here on is_primary is a non-empty string even
    // for "no" and can't be tested as a boolean. A missing flag counts as "no".
    toRow: (city: { is_primary?: boolean }) => ({
      ...city,
      is_primary: localize(city.is_primary ? 'core.yes' : 'core.no'),
    }),
    title: 'core.cities',
    columns: createColumns(
      {
        display_name: 'core.name',
        county: 'core.county',
        state: 'core.state',
        is_primary: 'core.primary',
        gnis: 'core.gnis',
        ...TAX_LABELS,
      },
      SORTED,
    ),
    highlighted: ['display_name', 'county', 'state', 'is_primary'],
  },
  county_lookup: {
    ...PLACE,
    name: 'withCountyLookup',
    list: listInState('counties'),
    title: 'core.counties',
    columns: createColumns(
      { display_name: 'core.name', state: 'core.state', ...TAX_LABELS },
      SORTED,
    ),
    highlighted: ['display_name'],
    // A shallow merge: a columns setting replaces the whole default array, while properties not
    // mentioned keep their defaults. This differs from the profile field lookup, which discards
    // its defaults.
    changeTable: (own, { tableSettings }) => ({ ...own, ...(tableSettings as object) }),
  },
  municipalities_lookup: {
    ...PLACE,
    name: 'withMunicipalitiesLookup',
    list: listInState('municipalities'),
    title: 'core.municipalities',
    columns: createColumns(
      { display_name: 'core.name', county: 'core.county', state: 'core.state', ...TAX_LABELS },
      SORTED,
    ),
    highlighted: ['display_name', 'county', 'state'],
  },
  school_districts_lookup: {
    ...PLACE,
    name: 'withSchoolDistrictsLookup',
    list: listInState('school-districts'),
    title: 'core.schoolDistricts',
    // When the field itself is set to Ohio, each value in these two columns would be a dash, so
    // they are left out. For any other setting they stay, and hideInOhio still covers single rows
    // whose state is OH.
    columns: ({ state }) => [
      ...createColumns({ display_name: 'core.name', state: 'core.state' }, SORTED),
      ...(state === 'OH'
        ? []
        : createColumns(
            { municipality_name: 'core.municipality', county: 'core.county' },
            hideInOhio,
          )),
      ...createColumns(TAX_LABELS, SORTED),
    ],
    highlighted: ['display_name', 'state'],
  },
} satisfies Record<string, LookupFieldKind>;
