import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../../core/text/messages';
import type { EmployeeSelection } from '../../../../services/selectorLists/selectorTypes';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readIds, readText } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';
import './texts';

/** Selected employees, as an editor reports them. */
export interface ChosenEmployees extends EmployeeSelection {
  /** The text for the pill above the report, from when the user selected the employees. It isn't saved. */
  pillLabel?: string;
}

/** Titles and texts for each list of employees, by the name of the report parameter. */
const LISTS: Record<string, { title: string; all: string } | undefined> = {
  AccountList: { title: 'core.employees', all: 'reports.allEmployees' },
  ManagerList: { title: 'reports.initiators', all: 'reports.allInitiators' },
  ApproverList: { title: 'reports.approvers', all: 'reports.allApprovers' },
};

export const getTitle = (name: string) => localize(LISTS[name]?.title ?? 'core.employees');
export const getAllText = (name: string) => localize(LISTS[name]?.all ?? 'reports.allEmployees');
export const getCountLabel = (name: string, count: number) => `${getTitle(name)} (${count})`;

/** Texts for employees that a page has preselected, by what they have in common, such as a group. */
const PRESETS: Record<string, string | undefined> = {
  ACCOUNT_LIST: 'reports.accountsListPill.account_list',
  FILTER_ACCOUNT_LIST: 'reports.accountsListPill.filter_account_list',
  GROUP: 'reports.accountsListPill.group',
  SEC_PROFILE: 'reports.accountsListPill.sec_profile',
  ACCRUALS_PROFILE: 'reports.accountsListPill.accruals_profile',
  HOLIDAY_PROFILE: 'reports.accountsListPill.holiday_profile',
  PAY_PERIOD_PROFILE: 'reports.accountsListPill.pay_period_profile',
  PAY_PREP_PROFILE: 'reports.accountsListPill.pay_prep_profile',
  TIME_OFF_PLANNING_PROFILE: 'reports.accountsListPill.time_off_planning_profile',
  PAY_CALC_PROFILE: 'reports.accountsListPill.pay_calc_profile',
  PAY_CALC2_PROFILE: 'reports.accountsListPill.pay_calc_profile',
  COUNTER_DISTRIBUTION_PROFILE: 'reports.accountsListPill.counter_distribution_profile',
  SCORECARD_PROFILE: 'reports.accountsListPill.scorecard_profile',
  TIME_SHEET_PROFILE: 'reports.accountsListPill.time_sheet_profile',
  WORK_SCHEDULE_PROFILE: 'reports.accountsListPill.work_schedule_profile',
  PERSONAL_WORK_SCHEDULE_PROFILE: 'reports.accountsListPill.personal_work_schedule_profile',
  PENSION_PROFILE: 'reports.accountsListPill.pension_profile',
  SCHEDULER_PROFILE: 'reports.accountsListPill.scheduler_profile',
  ADVANCE_FILTER: 'core.advancedFilter',
};

function describePreset({ object_type, object_name, object_size }: SelectorParameters) {
  const type = readText(object_type);
  const [name, size] = [readText(object_name), readText(object_size)];
  if (type === 'ACCOUNT_LIST' && size === '1') return name;
  const key = PRESETS[type];
  return key && localize(key, { name, size });
}

/** The selected employees, or `undefined` for all. A record without an id counts as missing. */
export function readSelection({ selection }: SelectorParameters) {
  const { id } = Object(selection) as Partial<ChosenEmployees>;
  return id === undefined || id === null ? undefined : (selection as ChosenEmployees);
}

export const readAccounts = ({ accounts }: SelectorParameters) => readIds(accounts);

/** The id of the preselected employee, if there is exactly one. */
export function readOnlyAccount(parameters: SelectorParameters) {
  const [id, ...others] = readAccounts(parameters);
  return id && Number(id) && !others.length ? id : undefined;
}

/**
 * The name of the selected employees, as far as it is known without a request. Never says "all employees" if
 * some were selected. Empty if nobody was selected.
 */
export function nameChosen({ name, parameters }: Pick<PillSource, 'name' | 'parameters'>) {
  const ids = readAccounts(parameters);
  const selection = readSelection(parameters);
  if (!ids.length && !selection) return '';
  const preset = describePreset(parameters);
  if (!ids.length) {
    return (
      selection?.pillLabel || preset || selection?.display_name || localize('reports.chosenPeople')
    );
  }
  const ownName = readOnlyAccount(parameters) && readText(parameters.object_name);
  return ownName || preset || getCountLabel(name, ids.length);
}

/** The name of a selection that contains no employees at present. */
export const nameNobody = () => buildMessage(localize('core.employeesSelectorTitle'), '(0)');
