import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { JobStatusRecord } from '../../../ui/platform/components/display/followJob';
import { isLike } from './isLike';
import { quietService, read, siteService, TOLD_IN_FORM } from './siteService';
import '../../../ui/platform/core/http/texts';

interface StartedJob {
  id: number;
  /** Tells how far the job is. */
  job_url: string;
}

const getPath = () => `/v2/companies/${User.company?.id}/system-jobs`;

/** For the people of a selection, or for everybody in the company. */
export async function startJob(type: 'recalculate-timesheets', selection_id?: string | number) {
  const path = getPath();
  const job = await quietService.post(path, { type, selection_id }, undefined, TOLD_IN_FORM);
  if (isLike<StartedJob>(job, { id: null, job_url: '' })) return job;
  return quietService.refuse(localize('core.saveUnanswered'));
}

const STATUS = { status: '' };

export const cancelJob = ({ id, job_url }: StartedJob) =>
  siteService.confirm<Pick<JobStatusRecord, 'status'>>(siteService.delete(`${getPath()}/${id}`), {
    sample: STATUS,
    readAnew: () => read(job_url, STATUS),
    isSaved: ({ status }) => !['STARTED', 'RUNNING'].includes(status),
  });
