/*
 * Describes lookup lists for company profiles, risk factors, statuses, languages and other company
 * settings. Most entries are fixed data, while the risk factor entry takes its endpoint, field
 * names and columns from RISK_FACTOR_LOOKUP, and the status entry chooses its title and filter
 * from the field's settings. Where an entry has toRow, its columns and stored keys refer to the
 * reshaped row, not to what the service sent.
 */
import { localize } from '@tovu/i18n';
import { createColumns } from '../../../../components/lookups/entities/columns';
import { createRiskFactorSelect } from '../../../../components/lookups/riskFactor/createRiskFactorSelect';
import {
  RISK_FACTOR_LOOKUP,
  type RiskFactorValue,
} from '../../../../components/lookups/riskFactor/riskFactorLookup';
import type { SelectUnifiedProps } from '../../../../components/selection/SelectUnified';
import { BARE, type LookupFieldKind, SORTED } from '../LookupFieldKind';
import '../texts';

/**
 * Keyed by the filterType setting. The Partial type makes a missing key visible to the compiler,
 * so the reader of this table has to handle undefined.
 */
const STATUS_TITLES: Partial<Record<string, string>> = {
  TLM_STATUS: 'core.browseAndSelectTLMStatus',
  HR_STATUS: 'core.browseAndSelectHRStatus',
  PR_STATUS: 'core.browseAndSelectPRStatus',
  COMPANY_STATUS: 'core.browseAndSelectCompanyType',
};

/**
 * These two objects are taken once at module load; their properties are read later or at load,
 * depending on where each is used.
 */
const { TABLE_SETTINGS: RISK_TABLE, UI_PROPS: RISK_FIELDS } = RISK_FACTOR_LOOKUP;

/** Lists about companies and the settings of their systems. */
export const companyLists = {
  single_select_company_profiles_lookup: {
    ...BARE,
    name: 'withAmlCompanyProfilesLookup',
    list: 'aml/company-profiles',
    title: 'core.company',
    valueField: 'company_profile_id',
    labelField: 'company_name',
    columns: createColumns(
      {
        company_name: 'core.companyName',
        company_short_name: 'core.companyShortNameSep',
        legal_name: 'core.companyEINName',
        federal_ein: 'core.companyEINTaxId',
      },
      SORTED,
    ),
  },
  single_select_risk_factor_lookup: {
    ...BARE,
    name: 'withRiskFactorLookup',
    list: RISK_FACTOR_LOOKUP.LOOKUP_ENDPOINT,
    // Keeps just the fields named by the values of COLUMNS. With the names a and b, the value { a:
    // 1, b: 2, c: 3 } becomes { a: 1, b: 2 }, and a name that the value lacks is still present as
    // undefined.
    toRow: (value: RiskFactorValue) =>
      Object.fromEntries(
        Object.values(RISK_FACTOR_LOOKUP.COLUMNS).map((name) => [name, value[name]]),
      ),
    // Reads the title when it is asked for, whereas the field names and columns next to it are
    // read once at module load.
    title: () => RISK_FIELDS.POPUP_TITLE,
    valueField: RISK_FIELDS.listValueFieldName,
    labelField: RISK_FIELDS.listLabelFieldName,
    columns: RISK_TABLE.columns,
    sortedBy: null,
    // The options come from the settings of the field at hand, so the component is created per
    // call and not shared as a constant.
    createSelector: ({ riskFactorOptions }) => ({
      name: RISK_FACTOR_LOOKUP.SELECT_NAME,
      component: createRiskFactorSelect({
        options: riskFactorOptions as SelectUnifiedProps['options'],
      }),
    }),
  },
  'single-select-status-lookup': {
    name: 'withHRStatusLookup',
    list: 'product-statuses',
    // The filter reads typeQueryParam while the title reads filterType. They are separate
    // settings, so a field needs both to get matching rows and heading.
    getFilter: ({ typeQueryParam }) => ({ type: typeQueryParam }),
    // Uses the status type as the row's id, so the type identifies the selection: { type: 'A1',
    // display_name: 'Active' } becomes { id: 'A1', display_name: 'Active' }. Any id sent by the
    // service is dropped.
    toRow: ({ type, display_name }: { type: unknown; display_name?: string }) => ({
      id: type,
      display_name,
    }),
    // An absent filterType turns into the string "undefined", which is not in the table, so the
    // result is undefined and localize is not called. HR_STATUS gives the localized text of
    // core.browseAndSelectHRStatus.
    title({ filterType }) {
      const key = STATUS_TITLES[String(filterType)];
      return key && localize(key);
    },
    columns: createColumns({ display_name: 'core.name' }, SORTED),
  },
  'single-select-language-lookup': {
    name: 'WithLanguageLookup',
    list: 'languages',
    title: 'core.browseAndSelectLanguage',
    columns: createColumns({ display_name: 'core.name' }, SORTED),
    sortedBy: null,
  },
  'single-select-relationship-type-lookup': {
    name: 'WithRelationshipTypeLookup',
    list: 'relationship-types',
    title: 'core.browseAndSelectRelationshipType',
    columns: createColumns({ display_name: 'core.name' }),
    sortedBy: null,
  },
  'single-select-custom-field-lookup': {
    name: 'WithCustomFieldLookup',
    list: 'company-custom-fields',
    title: 'core.browseAndSelectCompanyCustomField',
    columns: createColumns({ display_name: 'core.name' }),
    sortedBy: null,
  },
  'internal-link-lookup': {
    ...BARE,
    name: 'withInternalLinkLookup',
    list: 'internal-links',
    title: 'core.browseAndSelectInternalLink',
    columns: createColumns({ display_name: 'core.menuItemName' }, SORTED),
  },
} satisfies Record<string, LookupFieldKind>;
