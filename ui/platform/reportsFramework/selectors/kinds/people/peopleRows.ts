/*
 * Describes each type of people selector: its editor, by name, and its pill, if it has one. The
 * key is the type, not the name, so selectors such as `ApproverList` and `ManagerList` share the
 * `AccountList` row. Editors are named as text, so this module doesn't import their components.
 */
import { localize } from '@tovu/i18n';
import { getParameters } from '../../getters';
import { listPill } from '../../pills/pillShapes';
import type { SelectorRows } from '../../SelectorRow';
import { accountListPill } from './accountListPill';
import { readAccounts, readSelection } from './accountLists';
import './texts';

export const peopleRows = {
  AccountList: {
    editor: 'AccountsListSelector',
    pill: accountListPill,
    // Counts the selector, not its employees: accounts '5,6' give 1, and a report about everybody
    // gives 0.
    counter: (parameters) => (readSelection(parameters) || readAccounts(parameters).length ? 1 : 0),
    sort: 3000,
    selectorParamsGetter: getParameters,
  },
  ChartAccountList: { editor: 'ChartAccountsListSelector' },
  EmployeeStatus: {
    editor: 'AccountStatusesSelector',
    pill: listPill({
      parameter: 'status',
      icon: 'icon-team',
      // A function, so the text is looked up when the pill needs it.
      allText: () => localize('reports.allEmployeeStatuses'),
      chosenText: (count) => localize('reports.nEmployeeStatusesSelected', [count]),
    }),
  },
  EmployeeTypes: {
    editor: 'EmployeeTypesSelector',
    pill: listPill({
      parameter: 'EmployeeTypes',
      icon: 'icon-team',
      allText: () => localize('reports.allEmployeeTypes'),
      chosenText: (count) => localize('reports.nEmployeeTypesSelected', [count]),
    }),
  },
  Gender: {
    editor: 'GenderSelector',
    pill: listPill({
      parameter: 'genders',
      allText: () => localize('reports.allGenders'),
      chosenText: (count) => localize('reports.nGendersSelected', [count]),
    }),
  },
} satisfies SelectorRows;
