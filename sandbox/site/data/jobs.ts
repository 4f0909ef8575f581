import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { JobStatusRecord } from '../../../ui/platform/components/display/followJob';
import { isUnanswered } from '../../../ui/platform/core/http/isUnanswered';
import { isLike } from './isLike';
import { quietService, read, siteService, TOLD_IN_FORM } from './siteService';
import './texts';

interface StartedJob {
  id: number;
  /** Tells how far the job is. */
  job_url: string;
}

const getPath = () => `/v2/companies/${User.company?.id}/system-jobs`;

/** The last start that got no answer. Its job may be at work, and who starts it again gets that one. */
let unanswered = { order: '', request_key: '' };

/** For the people of a selection, or for everybody in the company. */
export async function startJob(type: 'recalculate-timesheets', selection_id?: string | number) {
  const order = `${type} ${selection_id}`;
  const request_key = unanswered.order === order ? unanswered.request_key : crypto.randomUUID();
  const data = { type, selection_id, request_key };
  const job = await quietService.post(getPath(), data, undefined, TOLD_IN_FORM).catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
  const isStarted = isLike<StartedJob>(job, { id: null, job_url: '' });
  unanswered = isStarted ? { order: '', request_key: '' } : { order, request_key };
  return isStarted ? job : quietService.refuse(localize('site.jobUnanswered'));
}

const STATUS = { status: '' };

export const cancelJob = ({ id, job_url }: StartedJob) =>
  siteService.confirm<Pick<JobStatusRecord, 'status'>>(siteService.delete(`${getPath()}/${id}`), {
    sample: STATUS,
    readAnew: () => read(job_url, STATUS),
    isSaved: ({ status }) => !['STARTED', 'RUNNING'].includes(status),
  });
