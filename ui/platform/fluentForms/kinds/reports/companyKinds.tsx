/*
 * Defines lookup fields for accounts, companies, employees, applicants and vehicles. Each joins a
 * report lookup to the form through `createRecordField`; some lookups come from the shared
 * catalog, others are created here from the path of a report. Where a lookup needs more than the
 * standard props, `readProps` derives them from the input or settings of the field.
 */
import {
  createMultiLookup,
  createSingleLookup,
} from '../../../components/lookupsReportBased/catalog/createReportLookup';
import {
  ApplicantMultiSelectReportLookup,
  ApplicantSingleSelectReportLookup,
  CompaniesMultiSelectReportLookup,
  CompaniesSingleSelectReportLookup,
  CompanyEinListReportLookup,
  CompanyEinsMultiSelectReportLookup,
  VehicleSingleSelectReportLookup,
} from '../../../components/lookupsReportBased/catalog/ReportBasedLookups';
import type { ReportLookupKind } from '../../../components/lookupsReportBased/catalog/ReportLookupKind';
import type { RendererProps } from '../../frame/fieldContract';
import { createRecordField } from '../createRecordField';
import { readAllErrors } from '../readAllErrors';
import './texts';

/* The lookups in this file select rows of reports. Only forms that the service describes need them. */

const ACCOUNTS = {
  title: 'core.browseAndSelectAccounts',
  browse: 'core.browseAndSelectAccounts',
};

/**
 * Builds a filter in which each name maps to a list with just itself: `keep('Permissions')` gives
 * `{ Permissions: ['Permissions'] }`.
 */
const keep = (...names: string[]): ReportLookupKind['filter'] =>
  Object.fromEntries(names.map((name) => [name, [name]]));

/**
 * Created at module level, so the component type stays the same between renders. The same goes for
 * the two lookups below.
 */
const AccountsMultiSelectReportLookup = createMultiLookup({
  report: 'lookup/ContentManagementAccountsLookup',
  isWidest: true,
  multi: ACCOUNTS,
  filter: keep(
    'ShowOnlyMorvaneQuentaAndPartnerAdmin',
    'ShowOnlyPartnerClients',
    'ResponsibilityIds',
  ),
});

/**
 * Has the same texts and width as the accounts lookup above, but uses another report and sets no
 * filter.
 */
const FeedbackAccountsMultiSelectReportLookup = createMultiLookup({
  report: 'lookup/OverallProductFeedbackAccountsLookup',
  isWidest: true,
  multi: ACCOUNTS,
});

const AnalystSingleSelectReportLookup = createSingleLookup({
  report: 'lookup/AnalystLookup',
  single: { title: 'core.browseAndSelectEmployee' },
  filter: keep('Permissions'),
});

/** Uses the first record of a list, since some forms stored lists when several could be selected. */
const takeFirst = {
  // Wrapping and flattening treats both forms alike: a record `a` gives `a`, and a list `[a, b]`
  // also gives `a`. Null stays null, and an empty list gives undefined.
  readProps: ({ input }: RendererProps<object | null, object>) => ({
    value: [input.value].flat()[0],
  }),
};

export const AccountMultiLookup = createRecordField(
  'AccountMultiLookup',
  AccountsMultiSelectReportLookup,
);
export const FeedbackAccountsMultiLookup = createRecordField(
  'FeedbackAccountsMultiLookup',
  FeedbackAccountsMultiSelectReportLookup,
);
export const CompaniesMultiLookup = createRecordField(
  'CompaniesMultiLookup',
  CompaniesMultiSelectReportLookup,
);
export const CompaniesSingleLookup = createRecordField(
  'CompaniesSingleLookup',
  CompaniesSingleSelectReportLookup,
  takeFirst,
);
/**
 * Selects from the analyst report that is set up above, not from the general employee lookups.
 */
export const EmployeeSingleLookup = createRecordField(
  'EmployeeSingleLookup',
  AnalystSingleSelectReportLookup,
  takeFirst,
);
export const RenderCompanyEINReportLookupCmp = createRecordField(
  'RenderCompanyEINReportLookupCmp',
  CompanyEinListReportLookup,
  {
    // Hands on just these two settings. Each is undefined if the form doesn't set it.
    readProps: ({ settings: { popupTitle, placeholder } }) => ({ popupTitle, placeholder }),
  },
);
export const RenderMultiSelectCompanyEinLookupComp = createRecordField(
  'RenderMultiSelectCompanyEinLookupComp',
  CompanyEinsMultiSelectReportLookup,
);
export const RenderMultiSelectApplicantReportLookupComp = createRecordField(
  'RenderMultiSelectApplicantReportLookupComp',
  ApplicantMultiSelectReportLookup,
);
export const RenderSingleSelectApplicantReportLookupComp = createRecordField(
  'RenderSingleSelectApplicantReportLookupComp',
  ApplicantSingleSelectReportLookup,
  {
    // The setting is spelled `readonly`, in lower case, while the lookup's prop is `isReadOnly`.
    // The cast makes the setting readable here, and `Boolean` turns a missing one into false.
    readProps: ({ settings }) => ({
      isReadOnly: Boolean((settings as { readonly?: boolean }).readonly),
    }),
  },
);
/**
 * The extra props come from the shared `readAllErrors`, so a change there also affects this field.
 */
export const RenderVehiclesLookupComp = createRecordField(
  'RenderVehiclesLookupComp',
  VehicleSingleSelectReportLookup,
  { readProps: readAllErrors },
);
