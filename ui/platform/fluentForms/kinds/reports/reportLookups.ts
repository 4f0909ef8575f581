/*
 * Defines lookups by handing a report's address, texts and filter to the shared factories
 * `createMultiLookup` and `createSingleLookup`. The bare import of `./texts` registers the titles
 * that the definitions name by key.
 */
import {
  createMultiLookup,
  createSingleLookup,
} from '../../../components/lookupsReportBased/catalog/createReportLookup';
import type { ReportLookupKind } from '../../../components/lookupsReportBased/catalog/ReportLookupKind';
import './texts';

/* Lookups over reports that only fields of described forms need. */

const ACCOUNTS = {
  title: 'core.browseAndSelectAccounts',
  browse: 'core.browseAndSelectAccounts',
};

/**
 * Builds a filter in which each name maps to a list holding just itself: `keep('Permissions')`
 * gives `{ Permissions: ['Permissions'] }`.
 */
const keep = (...names: string[]): ReportLookupKind['filter'] =>
  Object.fromEntries(names.map((name) => [name, [name]]));

export const AccountsMultiSelectReportLookup = createMultiLookup({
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
 * Shares its texts with the lookup above, but sets no filter.
 */
export const FeedbackAccountsMultiSelectReportLookup = createMultiLookup({
  report: 'lookup/OverallProductFeedbackAccountsLookup',
  isWidest: true,
  multi: ACCOUNTS,
});

export const AnalystSingleSelectReportLookup = createSingleLookup({
  report: 'lookup/AnalystLookup',
  single: { title: 'core.browseAndSelectEmployee' },
  filter: keep('Permissions'),
});
