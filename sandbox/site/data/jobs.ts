import { User } from '@tovu/runtime';
import { siteService } from './siteService';

interface StartedJob {
  id: number;
  /** Tells how far the job is. */
  job_url: string;
}

const getPath = () => `/v2/companies/${User.company?.id}/system-jobs`;

/** For everybody in the company. */
export const startJob = (type: 'recalculate-timesheets') =>
  siteService.post<StartedJob>(getPath(), { type });

export const cancelJob = (id: number) => siteService.delete(`${getPath()}/${id}`);
