import { Temporal } from 'temporal-polyfill';
import { text } from './languages';

export interface TimeOffRequest {
  id: number;
  account_id: number;
  kind: TimeOffKind;
  /** Days: YYYY-MM-DD, both included. */
  from: string;
  to: string;
  days: number;
  status: 'PENDING' | 'APPROVED' | 'WITHDRAWN';
}

/** In days. */
export const timeOffKinds = {
  VACATION: { allowance: 25, label: text('Vacation', 'Urlaub', 'Congés payés') },
  CARE_LEAVE: { allowance: 3, label: text('Care leave', 'Pflegetage', 'Congé d’aidant') },
};
export type TimeOffKind = keyof typeof timeOffKinds;

/** One that has been, and one to look forward to. */
export function createTimeOffRequests(account_id: number, today: Temporal.PlainDate) {
  const monday = startOfWeek(today);
  const create = (id: number, weeks: number, length: number): TimeOffRequest => ({
    id,
    account_id,
    kind: 'VACATION',
    from: monday.add({ weeks }).toString(),
    to: monday
      .add({ weeks })
      .add({ days: length - 1 })
      .toString(),
    days: length,
    status: 'APPROVED',
  });
  return [create(1, -9, 5), create(2, 10, 3)];
}

export function startOfWeek(day: Temporal.PlainDate) {
  return day.subtract({ days: day.dayOfWeek - 1 });
}

/** Saturdays and Sundays cost nothing. */
export function countWorkdays(from: Temporal.PlainDate, to: Temporal.PlainDate) {
  let count = 0;
  for (let day = from; Temporal.PlainDate.compare(day, to) <= 0; day = day.add({ days: 1 })) {
    if (day.dayOfWeek <= 5) count += 1;
  }
  return count;
}
