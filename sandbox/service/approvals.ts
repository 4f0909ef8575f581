import type { Temporal } from 'temporal-polyfill';
import { startOfWeek } from './data/timeOff';
import type { Service } from './Service';

/** The work of an employee in one job on one day. */
interface JobDay {
  account_id: number;
  job_id: number;
  /** The day on which the employee worked, as YYYY-MM-DD. */
  date: string;
}

/** Managers approve the hours of the last four whole weeks. Older hours count as approved. */
export function createApprovals({ data }: Pick<Service, 'data'>, today: Temporal.PlainDate) {
  const monday = startOfWeek(today);
  const from = monday.subtract({ weeks: 4 }).toString();
  const isInPeriod = ({ date }: JobDay) => date >= from && date < monday.toString();
  const getKey = ({ account_id, job_id }: JobDay) => `${from} ${account_id} ${job_id}`;
  return {
    isApproved: (day: JobDay) =>
      day.date < from || (isInPeriod(day) && data.approvedHours.has(getKey(day))),
    /** Withdraws an approval, since the employee's hours have changed after it. */
    withdraw(day: JobDay) {
      if (isInPeriod(day)) data.approvedHours.delete(getKey(day));
    },
  };
}
