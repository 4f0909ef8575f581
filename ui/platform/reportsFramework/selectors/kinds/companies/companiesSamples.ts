/*
 * Holds example parameters and options for the company fields, keyed like `companiesRows`. The
 * tests depend on these exact ids and names.
 */
import type { SelectorSamples } from '../SelectorSample';

/**
 * The ids are numbers while the selections below are text, so the samples also exercise the
 * conversion. The third label contains angle brackets, which must appear as written.
 */
const items = [
  { id: 1, label: 'Halden & Voss Inc.' },
  { id: 2, label: 'Halden & Voss GmbH' },
  { id: 3, label: 'Halden & Voss Ports <North>' },
];

export const samples: SelectorSamples = {
  CompanyXRF: {
    label: 'Company',
    options: { report: 'lookup/CompaniesLookup' },
    filled: { EnvId: 'eu1', CompId: '4200', CompName: 'Halden & Voss' },
  },
  CompanyEIN: { label: 'Employer', options: { items }, filled: { EIN: '2' } },
  CompanyEINMultiSelect: { label: 'Employers', filled: { CompanyEINMultiSelect: '1,4' } },
  MultiEIN: { label: 'Employers', options: { items }, filled: { Prm: '2,3' } },
  CompanyRateTables: {
    label: 'Rate table',
    options: {
      items: [
        { id: 7, name: 'Dock work', description: 'Cranes and rigging' },
        { id: 8, name: 'Office', description: 'Everybody else' },
        { id: 9, name: 'Nights & holidays' },
      ],
    },
    filled: { rate_table_id: '8' },
  },
};
