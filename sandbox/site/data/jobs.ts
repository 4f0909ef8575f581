import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { JobStatusRecord } from '../../../ui/platform/components/display/followJob';
import { isUnanswered } from '../../../ui/platform/core/http/isUnanswered';
import { readJsonText } from '../../../ui/platform/core/storage/StorageBackend';
import { readEntry, writeEntry } from '../../../ui/platform/runtime/stores/sessionEntries';
import { isLike } from './isLike';
import { quietService, read, siteService, TOLD_IN_FORM } from './siteService';
import './texts';

export interface StartedJob {
  id: number;
  /** The address from which the job's progress is loaded. */
  job_url: string;
}

type JobType = 'recalculate-timesheets';
const JOB = { id: null, job_url: '' };

const getPath = () => `/v2/companies/${User.company?.id}/system-jobs`;

/** The last job whose start got no response. It may be running: starting it again returns the same job. */
let unanswered = { order: '', request_key: '' };

/** Starts a background job, such as recalculating timesheets, for the selected employees or for all. */
export async function startJob(type: JobType, selection_id?: string | number) {
  const order = `${type} ${selection_id}`;
  const request_key = unanswered.order === order ? unanswered.request_key : crypto.randomUUID();
  const data = { type, selection_id, request_key };
  const job = await quietService.post(getPath(), data, undefined, TOLD_IN_FORM).catch((failure) => {
    if (!isUnanswered(failure)) throw failure;
  });
  const isStarted = isLike<StartedJob>(job, JOB);
  unanswered = isStarted ? { order: '', request_key: '' } : { order, request_key };
  if (!isStarted) return quietService.refuse(localize('site.jobUnanswered'));
  writeEntry(getEntryKey(type), JSON.stringify(job));
  return job;
}

const getEntryKey = (type: string) => `site:job:${type}:${User.account_id}`;

/** The job that this tab has started, for users who return to the page before they know its result. */
export function recallJob(type: JobType): StartedJob | undefined {
  const key = getEntryKey(type);
  const job = readJsonText(key, readEntry(key) ?? 'null');
  return isLike<StartedJob>(job, JOB) ? job : undefined;
}

export const forgetJob = (type: JobType) => writeEntry(getEntryKey(type));

const STATUS = { status: '' };

/** Whether the service no longer has the job, so that its end will never be reported. */
export const isJobGone = ({ job_url }: StartedJob) =>
  read(job_url, STATUS).then(
    () => false,
    (failure) => Object(failure).status === 404,
  );

export const cancelJob = ({ id, job_url }: StartedJob) =>
  siteService.confirm<Pick<JobStatusRecord, 'status'>>(siteService.delete(`${getPath()}/${id}`), {
    sample: STATUS,
    readAnew: () => read(job_url, STATUS),
    isSaved: ({ status }) => !['STARTED', 'RUNNING'].includes(status),
  });
