import type { Temporal } from 'temporal-polyfill';
import { startOfWeek } from './data/timeOff';
import type { Service } from './Service';

/** What somebody has worked in a job on a day. */
interface JobDay {
  account_id: number;
  job_id: number;
  /** YYYY-MM-DD. */
  date: string;
}

/** Managers approve the hours of the last four whole weeks. Older ones have been. */
export function createApprovals({ data }: Pick<Service, 'data'>, today: Temporal.PlainDate) {
  const monday = startOfWeek(today);
  const from = monday.subtract({ weeks: 4 }).toString();
  const isInPeriod = ({ date }: JobDay) => date >= from && date < monday.toString();
  const getKey = ({ account_id, job_id }: JobDay) => `${from} ${account_id} ${job_id}`;
  return {
    isApproved: (day: JobDay) =>
      day.date < from || (isInPeriod(day) && data.approvedHours.has(getKey(day))),
    /** For hours that have come since. */
    withdraw(day: JobDay) {
      if (isInPeriod(day)) data.approvedHours.delete(getKey(day));
    },
  };
}
