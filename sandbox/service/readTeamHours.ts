import type { Request } from 'express';
import { employers } from './data/companies';
import { nameOfEmployee } from './data/employees';
import { languageOf, type Text } from './data/languages';
import { startOfWeek } from './data/timeOff';
import { settingsOf } from './data/users';
import { listWorkdays } from './data/workdays';
import { employeesOf, getLocalTime, getSignedIn } from './people';
import { refuse } from './refusals';
import type { Service } from './Service';
import { getWorkRecords, listForgottenDays } from './timesheet';

interface TeamRow {
  /** Identifies the row: the employee's account and the job, with a blank in between. */
  key: string;
  account_id: number;
  display_name: string;
  job: string;
  department: string;
  /** The minutes worked, by day. Days without hours are missing. */
  minutes: Record<string, number>;
  total_minutes: number;
  /** The days on which the person forgot to clock out. */
  missing_ends: string[];
  approved: boolean;
  /** Whether the user can't approve the row, because it is approved already or contains the user's own hours. */
  locked: boolean;
}

/** The team's hours in the last four whole weeks, with a row for each employee and job. */
export function readTeamHours(service: Service, request: Request) {
  const asking = getSignedIn(service, request);
  if (!settingsOf(asking).isManager) {
    throw refuse(NOT_ALLOWED[languageOf(request)]);
  }
  const session = service.sessions.require(request);
  const monday = startOfWeek(getLocalTime(service, request).toPlainDate());
  const [from, to] = [monday.subtract({ weeks: 4 }), monday.subtract({ days: 1 })];
  const people = new Map(
    employeesOf(service, session).map((person) => [person.account_id, person]),
  );

  const rows = new Map<string, TeamRow & { ein_id: number }>();
  const records = getWorkRecords(service, request);
  for (const workday of listWorkdays([...people.values()], { from, to }, records)) {
    const { account_id, ein_id, date, minutes, job, department } = workday;
    const key = `${account_id} ${job.id}`;
    const person = people.get(account_id);
    const approved = service.data.approvedHours.has(`${from} ${key}`);
    const row = rows.get(key) ?? {
      key,
      account_id,
      ein_id,
      minutes: {},
      total_minutes: 0,
      missing_ends: [],
      display_name: person ? nameOfEmployee(person) : '',
      job: job.display_name,
      department: department.display_name,
      approved,
      locked: approved || account_id === asking.account_id,
    };
    row.minutes[date] = minutes;
    row.total_minutes += minutes;
    rows.set(key, row);
  }
  for (const person of people.values()) {
    const dates = listForgottenDays(service, request, person).map(({ date }) => date);
    const row = rows.get(`${person.account_id} ${person.job.id}`);
    row?.missing_ends.push(...dates.filter((date) => date <= to.toString()));
  }
  const byName = new Intl.Collator('en').compare;
  const sorted = [...rows.values()].sort(
    (a, b) => byName(a.display_name, b.display_name) || byName(a.job, b.job),
  );
  return {
    from: from.toString(),
    to: to.toString(),
    employers: employers
      .filter(({ company_id }) => company_id === session.company_id)
      .map(({ id, display_name }) => ({
        id,
        display_name,
        rows: sorted.filter(({ ein_id }) => ein_id === id).map(({ ein_id: _, ...row }) => row),
      })),
  };
}

const NOT_ALLOWED: Text = {
  en: 'Only managers can see the team’s hours.',
  de: 'Nur Vorgesetzte können die Stunden des Teams sehen.',
  fr: 'Seul un responsable peut voir les heures de l’équipe.',
};
