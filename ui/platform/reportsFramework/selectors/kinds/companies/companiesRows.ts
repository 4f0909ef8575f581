import { getParameters } from '../../getters';
import { readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

export const companiesRows = {
  CompanyXRF: {
    editor: 'CompaniesXRFSelector',
    counter: ({ EnvId, CompId, CompName }) => ([EnvId, CompId, CompName].every(readText) ? 1 : 0),
    sort: 100,
  },
  CompanyEIN: {
    editor: 'EINSelector',
    // An empty number has been chosen, too.
    counter: (parameters) => ('EIN' in parameters ? 1 : 0),
    selectorParamsGetter: getParameters,
  },
  CompanyEINMultiSelect: { editor: 'MultiEINSelector' },
  CompanyRateTables: { editor: 'CompanyRateTablesSelector' },
  MultiEIN: { editor: 'EINCheckboxesSelector' },
} satisfies SelectorRows;
