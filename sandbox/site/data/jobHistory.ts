import { holds } from './holds';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { readList } from './siteService';

export interface Job {
  id: number;
  display_name: string;
}

/** What somebody does from a day on, until the next one begins. */
export interface DatedJob {
  job: Job;
  /** A day: YYYY-MM-DD. */
  effective_from: string;
}

export interface JobHistory {
  /** The newest comes first. */
  jobs: DatedJob[];
  /** Those that one can have in the company. */
  all_jobs: Job[];
  can_edit: boolean;
}

/** The service needs no more of a job than its id. */
export type SentJob = Pick<DatedJob, 'effective_from'> & { job: Pick<Job, 'id'> };

const HISTORY: Sample<JobHistory> = {
  jobs: [{ job: { display_name: '' }, effective_from: '' }],
  all_jobs: [{ display_name: '' }],
};
const getPath = (accountId: number) => `/ui/employees/${accountId}/job-history`;

/** A job that can't be shown is left out, and a save, which goes by the days, leaves it alone. */
export const loadJobHistory = (accountId: number) =>
  readList<JobHistory>(getPath(accountId), HISTORY);

/** Refused rows are named by their place, such as "jobs.1.effective_from". */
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

/** The jobs by their day, in whatever order they stand. */
const toDays = (jobs: SentJob[]) =>
  Object.fromEntries(jobs.map(({ job, effective_from }) => [effective_from, job.id]));
