import type { Request } from 'express';
import type { Temporal } from 'temporal-polyfill';
import { createApprovals } from './approvals';
import { employers } from './data/companies';
import { nameOfEmployee } from './data/employees';
import { languageOf, type Text } from './data/languages';
import { startOfWeek } from './data/timeOff';
import { settingsOf } from './data/users';
import { employeesOf, getLocalTime, getSignedIn } from './people';
import { refuse } from './refusals';
import type { Service } from './Service';
import { listForgottenDays, listHours } from './timesheet';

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
  /**
   * Whether the user can't approve the row, because it is approved already, still in progress, lacks an end, or
   * is the user's own.
   */
  locked: boolean;
}

/**
 * The team's hours in the period that contains `day`, with a row for each employee and job. By default, that
 * is the last period, which managers approve.
 */
export function readTeamHours(service: Service, request: Request, day?: Temporal.PlainDate) {
  const asking = getSignedIn(service, request);
  if (!settingsOf(asking).isManager) {
    throw refuse(NOT_ALLOWED[languageOf(request)]);
  }
  const session = service.sessions.require(request);
  const today = getLocalTime(service, request).toPlainDate();
  const { from, to } = findPeriod(today, day);
  const isRunning = to.equals(today);
  const { isApproved } = createApprovals(service, today);
  const people = new Map(
    employeesOf(service, session).map((person) => [person.account_id, person]),
  );

  const rows = new Map<string, TeamRow & { ein_id: number }>();
  for (const workday of listHours(service, request, [...people.values()], { from, to })) {
    const { account_id, ein_id, date, minutes, job, department } = workday;
    const key = `${account_id} ${job.id}`;
    const person = people.get(account_id);
    const approved = isApproved({ account_id, job_id: job.id, date });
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
      locked: approved || isRunning || account_id === asking.account_id,
    };
    row.minutes[date] = minutes;
    row.total_minutes += minutes;
    rows.set(key, row);
  }
  for (const person of people.values()) {
    const row = rows.get(`${person.account_id} ${person.job.id}`);
    if (!row) continue;
    row.missing_ends = listForgottenDays(service, request, person)
      .map(({ date }) => date)
      .filter((date) => date >= from.toString() && date <= to.toString());
    row.locked ||= row.missing_ends.length > 0;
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

/** Whether the user still has to approve hours of the last period. Other managers approve the user's own. */
export function hasHoursToApprove(service: Service, request: Request) {
  const today = getLocalTime(service, request).toPlainDate();
  const { isApproved } = createApprovals(service, today);
  const manager = getSignedIn(service, request);
  return employeesOf(service, service.sessions.require(request)).some(
    (person) =>
      person.account_id !== manager.account_id &&
      listHours(service, request, [person], findPeriod(today)).some(
        ({ account_id, job, date }) => !isApproved({ account_id, job_id: job.id, date }),
      ),
  );
}

/** Finds the period of a day: this week up to today or, before this week, four whole weeks. */
function findPeriod(today: Temporal.PlainDate, day = startOfWeek(today).subtract({ days: 1 })) {
  const monday = startOfWeek(today);
  const daysAgo = day.until(monday).days;
  if (daysAgo <= 0) return { from: monday, to: today };
  const from = monday.subtract({ weeks: 4 * Math.ceil(daysAgo / 28) });
  return { from, to: from.add({ days: 27 }) };
}

const NOT_ALLOWED: Text = {
  en: 'Only managers can see the team’s hours.',
  de: 'Nur Vorgesetzte können die Stunden des Teams sehen.',
  fr: 'Seul un responsable peut voir les heures de l’équipe.',
};
