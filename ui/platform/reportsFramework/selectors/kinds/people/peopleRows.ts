import { localize } from '@tovu/i18n';
import { getParameters } from '../../getters';
import { readText } from '../../parameterValues';
import { listPill } from '../../pills/pillShapes';
import type { SelectorRows } from '../../SelectorRow';
import './texts';

export const peopleRows = {
  AccountList: {
    editor: 'AccountsListSelector',
    counter: ({ selection, accounts }) => (selection || readText(accounts) ? 1 : 0),
    sort: 3000,
    selectorParamsGetter: getParameters,
  },
  ChartAccountList: { editor: 'ChartAccountsListSelector' },
  EmployeeStatus: { editor: 'AccountStatusesSelector' },
  EmployeeTypes: { editor: 'EmployeeTypesSelector' },
  Gender: {
    editor: 'GenderSelector',
    pill: listPill({
      parameter: 'genders',
      allText: () => localize('reports.allGenders'),
      chosenText: (count) => localize('reports.nGendersSelected', [count]),
    }),
  },
} satisfies SelectorRows;
