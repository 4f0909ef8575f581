/*
 * Holds one example field per kind of the `reports` group, keyed like the renderers of that group.
 * A few shared values at the top keep the entries short, and `uiTypeProps` appears just where a
 * kind is shown with settings.
 */
import type { Samples } from '../Samples.example';

const amelie = { account_id: 1001, display_name: 'Amélie Durand' };
/**
 * Makes an entry from a name alone; the `value` is 1 for each, so two entries in one list differ
 * by name only.
 */
const chosen = (name: string) => ({ name, value: 1 });
/**
 * The ids count from 1: "North East" gets id 1 and the path "Harbor / North East", "South" gets id
 * 3.
 */
const allCostCenters = ['North East', 'Northern', 'South'].map((name, index) => ({
  id: index + 1,
  name,
  path: `Harbor / ${name}`,
  level: 2,
}));

/**
 * `slice(0, 2)` selects the cost centers with ids 1 and 2 and leaves 3 unselected.
 */
export const samples: Samples<'reports'> = {
  'custom-field': {
    value: 'Blue',
    uiTypeProps: { options: [{ value: 'Blue' }, { value: 'Red' }] },
  },
  'account-lookup': { value: amelie },
  company_ein_report_lookup: { value: { id: 1, display_name: 'Europe' } },
  'cost-centers': { value: { id: 5, display_name: 'Workshop' }, uiTypeProps: { index: 1 } },
  'employee-lookup-input': { value: null },
  'multi-select-accounts-lookup': { value: [chosen('Harbor'), chosen('Voss')] },
  'multi-select-applicant-report-lookup': { value: [amelie] },
  'multi-select-companies-lookup': { value: [chosen('Halden & Voss')] },
  'multi-select-company-ein-lookup': { value: [{ id: 1, ein_name: '84-1203377' }] },
  'multi-select-cost-center-lookup': {
    uiTypeProps: { allCostCenters, selectedCostCenters: allCostCenters.slice(0, 2) },
  },
  'multi-select-employee-lookup': { value: [amelie] },
  'multi-select-feedback-accounts-lookup': { value: [] },
  'single-select-applicant-report-lookup': { value: amelie },
  'single-select-companies-lookup': { value: [chosen('Halden & Voss')] },
  'single-select-employee-by-permission-lookup': { value: chosen('Amélie Durand') },
  'single-select-employee-lookup': { value: amelie },
  'vehicles-lookup': { value: chosen('Van 7') },
};
