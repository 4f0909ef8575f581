/*
 * Maps each field kind of the `reports` group, named by its string key, to the component that
 * draws it. The object holds no logic: the components come from the sibling modules, and a kind is
 * linked to its component only by the entry here. A kind therefore stays without its drawing until
 * it has an entry in this map.
 */
import type { Renderers } from '../Renderers';
import {
  AccountMultiLookup,
  CompaniesMultiLookup,
  CompaniesSingleLookup,
  EmployeeSingleLookup,
  FeedbackAccountsMultiLookup,
  RenderCompanyEINReportLookupCmp,
  RenderMultiSelectApplicantReportLookupComp,
  RenderMultiSelectCompanyEinLookupComp,
  RenderSingleSelectApplicantReportLookupComp,
  RenderVehiclesLookupComp,
} from './companyKinds';
import {
  EmployeeLookupField,
  RenderEmployeeLookupInputComp,
  RenderMultiSelectEmployeeLookupComp,
  RenderSingleSelectEmployeeLookupComp,
} from './employeeKinds';
import { RenderCostCentersComp } from './RenderCostCentersComp';
import { RenderCustomFieldComp } from './RenderCustomFieldComp';
import { RenderMultiSelectCostCenterLookupComp } from './RenderMultiSelectCostCenterLookupComp';

/**
 * Keys and component names don't always match, so follow the entry and not the name:
 * `account-lookup` is drawn by `EmployeeLookupField`, and
 * `single-select-employee-by-permission-lookup` by `EmployeeSingleLookup`.
 * `company_ein_report_lookup` is spelled with underscores, unlike its neighbours, and changing it
 * to hyphens would make it a different key.
 */
export const renderers: Renderers<'reports'> = {
  'account-lookup': EmployeeLookupField,
  company_ein_report_lookup: RenderCompanyEINReportLookupCmp,
  'cost-centers': RenderCostCentersComp,
  'custom-field': RenderCustomFieldComp,
  'employee-lookup-input': RenderEmployeeLookupInputComp,
  'multi-select-accounts-lookup': AccountMultiLookup,
  'multi-select-applicant-report-lookup': RenderMultiSelectApplicantReportLookupComp,
  'multi-select-companies-lookup': CompaniesMultiLookup,
  'multi-select-company-ein-lookup': RenderMultiSelectCompanyEinLookupComp,
  'multi-select-cost-center-lookup': RenderMultiSelectCostCenterLookupComp,
  'multi-select-employee-lookup': RenderMultiSelectEmployeeLookupComp,
  'multi-select-feedback-accounts-lookup': FeedbackAccountsMultiLookup,
  'single-select-applicant-report-lookup': RenderSingleSelectApplicantReportLookupComp,
  'single-select-companies-lookup': CompaniesSingleLookup,
  'single-select-employee-by-permission-lookup': EmployeeSingleLookup,
  'single-select-employee-lookup': RenderSingleSelectEmployeeLookupComp,
  'vehicles-lookup': RenderVehiclesLookupComp,
};
