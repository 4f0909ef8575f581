import { localize } from '@tovu/i18n';
import { newDebugger, User } from '@tovu/runtime';
import { toBoolean } from '../../core/collections/booleanUtils';
import { maskSecrets } from '../../core/errors/maskSecrets';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import { BaseService } from '../../core/http/BaseService';
import type { AbortedRequest } from '../../core/http/requestTypes';
import type { SubscriptionState } from '../../core/socket/Subscription';
import { getWebSocketClient } from '../../core/socket/WebSocketClient';
import '../../core/http/texts';

/** The service's status record of a background job, with the fields that the client uses. */
export interface JobStatusRecord {
  id: number | string;
  status: string;
  progress?: { num_done?: number; num_to_do?: number; num_skipped?: number } | null;
  error?: unknown;
  result_summary?: unknown;
  result_files?: { links?: { download?: string } }[];
}

interface Follower {
  /** Called with each status record of the job that is followed. */
  onStatus(record: JobStatusRecord): void;
  onFailure(message: string): void;
}

/** The polling interval in ms for jobs that run as several parallel ones. `PERIOD` is for other jobs. */
const MASTER_PERIOD = 5000;
const PERIOD = 1000;

const debug = newDebugger('WebSocket::JobProgress');

/**
 * Follows the status of a background job, by subscribing to its topic on the web socket if the company has
 * this feature, and by polling while no subscription is active. Returns a function that stops both.
 */
export function followJob(jobUrl: string, { onStatus, onFailure }: Follower) {
  const { topic, period } = readJobUrl(jobUrl);
  const requests = new AbortableCollection();
  const service = new BaseService({ isReturnErrors: true, abortableContext: requests });
  let isStopped = false;
  let openRequests = 0;
  let timer: ReturnType<typeof setInterval> | undefined;
  let release: (() => void) | undefined;

  const take = (record: JobStatusRecord) => {
    if (isStopped) return;
    debug(maskSecrets(JSON.stringify(record)));
    onStatus(record);
  };
  const fail = (error: unknown) => {
    if (isStopped || (error as AbortedRequest).isHttpRequestAborted) return;
    stopPolling();
    const message = readMessage(error);
    console.error(message);
    onFailure(message);
  };

  const ask = () => {
    openRequests += 1;
    service
      .get<JobStatusRecord>(jobUrl)
      .finally(() => {
        openRequests -= 1;
      })
      // Ignores an empty response, which a lost connection leads to in the phone shell.
      .then((record) => record && take(record), fail)
      // Reports errors in `onStatus` and `onFailure`, which don't count as failures of the job.
      .catch(reportError);
  };

  const poll = () => {
    if (isStopped) return;
    timer ??= setInterval(() => {
      if (openRequests === 0) ask();
    }, period);
  };
  const stopPolling = () => {
    clearInterval(timer);
    timer = undefined;
  };

  const followSocket = (state: SubscriptionState) => {
    if (isStopped) return;
    if (state === 'ERROR') poll();
    if (state !== 'ACTIVE') return;
    stopPolling();
    // Requests the job's status, since it may have ended just before the subscription became active.
    ask();
  };
  const subscribe = async (jobTopic: string) => {
    try {
      const client = getWebSocketClient();
      const onMessage = (record: JobStatusRecord) => take(addHostToFiles(record));
      const subscription = await client.subscribe(jobTopic, onMessage, followSocket);
      release = () => client.unsubscribe(subscription).catch(console.error);
      if (isStopped) release();
    } catch (error) {
      console.error(error);
      poll();
    }
  };

  ask();
  poll();
  if (topic && User.isToggleEnabled('RELEASE_WEBSOCKET_JOB_PROGRESS')) subscribe(topic);

  return () => {
    if (isStopped) return;
    isStopped = true;
    stopPolling();
    requests.abortAll();
    release?.();
  };
}

/** Reads the job's topic and polling interval from its address. Some jobs have no topic. */
function readJobUrl(jobUrl: string) {
  const { pathname, searchParams } = new URL(jobUrl, location.origin);
  const id = /\/system-jobs\/([^/]+)\/status(\/|$)/.exec(pathname)?.[1];
  const isMaster = toBoolean(searchParams.get('parallel_master'));
  return {
    topic: id && `/${isMaster ? 'master-jobs' : 'jobs'}/${id}/status`,
    period: isMaster ? MASTER_PERIOD : PERIOD,
  };
}

/** Completes the URLs of a job's files, which the web socket sends without the domain. */
function addHostToFiles(record: JobStatusRecord): JobStatusRecord {
  const files = record.result_files?.map((file) => {
    const download = file.links?.download;
    if (!download || download.startsWith('http')) return file;
    return { ...file, links: { ...file.links, download: location.origin + download } };
  });
  return files ? { ...record, result_files: files } : record;
}

function readMessage(error: unknown) {
  const { errors } = error as { errors?: { message?: string }[] };
  return errors?.[0]?.message || localize('core.serverError');
}
