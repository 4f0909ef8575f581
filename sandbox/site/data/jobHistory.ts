import { holds } from './holds';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { readList } from './siteService';

export interface Job {
  id: number;
  display_name: string;
}

/** The job that an employee has from a day on, until the next job begins. */
export interface DatedJob {
  job: Job;
  /** The first day on which the employee has the job: YYYY-MM-DD. */
  effective_from: string;
}

export interface JobHistory {
  /** The latest job comes first. */
  jobs: DatedJob[];
  /** All jobs that employees of the company can have. */
  all_jobs: Job[];
  can_edit: boolean;
}

/** The service needs only the job's id. */
export type SentJob = Pick<DatedJob, 'effective_from'> & { job: Pick<Job, 'id'> };

const HISTORY: Sample<JobHistory> = {
  jobs: [{ job: { display_name: '' }, effective_from: '' }],
  all_jobs: [{ display_name: '' }],
};
const getPath = (accountId: number) => `/ui/employees/${accountId}/job-history`;

/**
 * Leaves out jobs that can't be rendered. Saving the other jobs doesn't delete them, since the service merges
 * the sent list with its own one by the first day of each job.
 */
export const loadJobHistory = (accountId: number) =>
  readList<JobHistory>(getPath(accountId), HISTORY);

/** If the service refuses a job, it names the field by the job's index: "jobs.1.effective_from". */
export const saveJobHistory = (accountId: number, jobs: SentJob[], known: SentJob[]) =>
  saveChanges<JobHistory, { jobs: SentJob[] }>(
    getPath(accountId),
    { jobs },
    { jobs: known },
    {
      sample: HISTORY,
      readAnew: () => loadJobHistory(accountId),
      isSaved: (stored) => holds({ jobs: toDays(stored.jobs) }, { jobs: toDays(jobs) }),
    },
  );

/** The ids of the jobs by their first day, so that the order of the list doesn't matter. */
const toDays = (jobs: SentJob[]) =>
  Object.fromEntries(jobs.map(({ job, effective_from }) => [effective_from, job.id]));
