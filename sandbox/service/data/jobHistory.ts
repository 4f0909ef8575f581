import { Temporal } from 'temporal-polyfill';
import type { Employee } from './employees';
import { allJobs } from './jobNames';

/** An employee's job from a given day, until the next job begins. */
export interface DatedJob {
  job: Employee['job'];
  /** The first day on which the employee has the job: YYYY-MM-DD. */
  effective_from: string;
}

/** The current job and up to two earlier ones, the latest first. */
export function createJobHistory({ account_id, job, hired_on }: Employee): DatedJob[] {
  const before = Array.from(
    { length: account_id % 3 },
    (_, index) => allJobs[(job.id + 2 + index * 4) % allJobs.length] ?? job,
  );
  return [...before, job]
    .map((held, index) => ({
      job: held,
      effective_from: Temporal.PlainDate.from(hired_on)
        .add({ days: index * 190 })
        .toString(),
    }))
    .reverse();
}
