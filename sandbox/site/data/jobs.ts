import { User } from '@tovu/runtime';
import { isLike } from './isLike';
import { quietService, siteService, TOLD_IN_FORM } from './siteService';

interface StartedJob {
  id: number;
  /** Tells how far the job is. */
  job_url: string;
}

const getPath = () => `/v2/companies/${User.company?.id}/system-jobs`;

/** For everybody in the company. */
export async function startJob(type: 'recalculate-timesheets') {
  const path = getPath();
  const job = await quietService.post(path, { type }, undefined, TOLD_IN_FORM);
  if (isLike<StartedJob>(job, { id: null, job_url: '' })) return job;
  throw new Error(`Nobody knows whether "${type}" has begun.`);
}

export const cancelJob = (id: number) => siteService.delete(`${getPath()}/${id}`);
