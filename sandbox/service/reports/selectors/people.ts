import type { ReportSelector } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { Employee } from '../../data/employees';
import { text } from '../../data/languages';
import { settingsOf } from '../../data/users';
import { employeesOf, getSignedIn } from '../../people';
import { getSelection, resolveSelection } from '../../selections';
import type { ReportRun } from '../engine/reportTypes';

export const createPeopleSelector = ({ language }: ReportRun): ReportSelector => ({
  name: 'AccountList',
  type: 'AccountList',
  is_visible: true,
  parameters: {},
  label: text('People', 'Personen', 'Personnes')[language],
  options: { name: 'AccountList' },
});

export const createEmployersSelector = ({ language }: ReportRun): ReportSelector => ({
  name: 'Employers',
  type: 'CompanyEINMultiSelect',
  is_visible: true,
  parameters: {},
  label: text('Employers', 'Arbeitgeber', 'Employeurs')[language],
  options: {},
});

/**
 * The employees that a report is about: those whom the user has selected, or the one whose page shows the
 * report. Users who aren't managers only see their own rows.
 */
export function listPeople({ service, request, parameters, chosen }: ReportRun): Employee[] {
  const session = service.sessions.require(request);
  const signedIn = getSignedIn(service, request);
  const { EmployeeListId, accounts } = chosen.AccountList ?? {};
  const all = EmployeeListId
    ? resolveSelection(service, session, getSelection(service, EmployeeListId))
    : employeesOf(service, session);
  const ids = readIds(accounts);
  const employers = readIds(chosen.Employers?.CompanyEINMultiSelect);
  return all.filter(
    ({ account_id, ein_id }) =>
      (settingsOf(signedIn).isManager || account_id === signedIn.account_id) &&
      (!parameters.AccountId || account_id === Number(parameters.AccountId)) &&
      (!ids.size || ids.has(String(account_id))) &&
      (!employers.size || employers.has(String(ein_id))),
  );
}

/** Reads ids that are separated by commas. No ids stand for all records. */
export const readIds = (list: unknown) =>
  new Set(
    String(list ?? '')
      .split(',')
      .map((id) => id.trim())
      .filter(Boolean),
  );

const CURRENCIES: Record<number, string> = { 1: 'USD', 4: 'USD', 5: 'INR', 6: 'GBP' };

/** The currency in which an employer pays. */
export const getCurrency = ({ ein_id }: { ein_id: number }) => CURRENCIES[ein_id] ?? 'EUR';

/** An employee's pay for an hour, in the employer's currency. */
export function getRate(person: Pick<Employee, 'job' | 'account_id' | 'ein_id'>) {
  const rate = 19 + person.job.id * 1.5 + (person.account_id % 7) * 0.75;
  return getCurrency(person) === 'INR' ? rate * 20 : rate;
}

export const PERSON_PAGE = 'manage/myEmployees/employeeInformation/profile?id=';
