import { Temporal } from 'temporal-polyfill';
import { text } from './languages';

export interface TimeOffRequest {
  id: number;
  account_id: number;
  kind: TimeOffKind;
  /** The first day off, as YYYY-MM-DD. `to` is the last one. */
  from: string;
  to: string;
  /** How many workdays the employee takes off. The last one can be half a day. */
  days: number;
  reason?: string;
  status: 'PENDING' | 'APPROVED' | 'WITHDRAWN';
}

/** The kinds of time off, with the days that employees have each year. */
export const timeOffKinds = {
  VACATION: { allowance: 25, label: text('Vacation', 'Urlaub', 'Congés payés') },
  CARE_LEAVE: { allowance: 3, label: text('Care leave', 'Pflegetage', 'Congé d’aidant') },
};
export type TimeOffKind = keyof typeof timeOffKinds;

/** An employee's past and coming time off. The sandbox's main users are off in the same weeks. */
export function createTimeOffRequests(account_id: number, today: Temporal.PlainDate) {
  const monday = startOfWeek(today);
  const create = (
    id: number,
    weeks: number,
    length: number,
    status: TimeOffRequest['status'] = 'APPROVED',
  ): TimeOffRequest => ({
    id,
    account_id,
    kind: 'VACATION',
    from: monday.add({ weeks }).toString(),
    to: monday
      .add({ weeks })
      .add({ days: length - 1 })
      .toString(),
    days: length,
    status,
  });
  const shift = account_id < 1004 ? 0 : (account_id + 1) % 11;
  // Some requests for time off are still pending. They begin next week at the earliest.
  const isOpen = account_id % 5 === 2 && account_id > 1003;
  const next = 10 - shift + (isOpen ? 1 : 0);
  return [
    create(1, -9 - shift, 5),
    create(2, next, 3 + (shift % 3), isOpen ? 'PENDING' : 'APPROVED'),
  ];
}

/** Requests for time off by account. Accounts are missing until their requests are first needed. */
export type TimeOffRequests = ReadonlyMap<number, readonly TimeOffRequest[]>;

/** An employee's approved time off. If the last day is half a day, the employee works the other half. */
export function listAbsences(all: TimeOffRequests, account_id: number, today: Temporal.PlainDate) {
  const requests = all.get(account_id) ?? createTimeOffRequests(account_id, today);
  return requests
    .filter(({ status }) => status === 'APPROVED')
    .map(({ kind, from, to, days }) => ({ kind, from, to, isLastDayHalf: days % 1 > 0 }));
}
type Absence = ReturnType<typeof listAbsences>[number];

export const findAbsence = (absences: readonly Absence[], date: string) =>
  absences.find(
    ({ from, to, isLastDayHalf }) => from <= date && (isLastDayHalf ? date < to : date <= to),
  );
export const isAway = (absences: readonly Absence[], date: string) =>
  Boolean(findAbsence(absences, date));

export function startOfWeek(day: Temporal.PlainDate) {
  return day.subtract({ days: day.dayOfWeek - 1 });
}

/** Counts the days of a period that aren't on a weekend. The first and the last day count, too. */
export function countWorkdays(from: Temporal.PlainDate, to: Temporal.PlainDate) {
  let count = 0;
  for (let day = from; Temporal.PlainDate.compare(day, to) <= 0; day = day.add({ days: 1 })) {
    if (day.dayOfWeek <= 5) count += 1;
  }
  return count;
}
