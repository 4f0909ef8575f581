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

/** What the service tells of a job, as far as it is read here. */
export interface JobStatusRecord {
  id: number | string;
  status: string;
  progress?: { num_done?: number; num_to_do?: number; num_skipped?: number } | null;
  error?: unknown;
  result_summary?: unknown;
  result_files?: { links?: { download?: string } }[];
}

interface Follower {
  /** For every record until the follower says that it needs no more. */
  onStatus(record: JobStatusRecord): void;
  onFailure(message: string): void;
}

/** In ms, for jobs that run in several places and for the others. */
const MASTER_PERIOD = 5000;
const PERIOD = 1000;

const debug = newDebugger('WebSocket::JobProgress');

/**
 * Tells how a job goes: by its topic on the socket where the company has that, and by asking again and
 * again while there is no active subscription. Returns what ends it.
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
      // Inside the phone shell a lost connection brings no record: the next one may.
      .then((record) => record && take(record), fail)
      // What the job's owner does wrong says nothing about the job.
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
    // The job may have ended just before.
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

/** Not every address names a job that has a topic. */
function readJobUrl(jobUrl: string) {
  const { pathname, searchParams } = new URL(jobUrl, location.origin);
  const id = /\/system-jobs\/([^/]+)\/status(\/|$)/.exec(pathname)?.[1];
  const isMaster = toBoolean(searchParams.get('parallel_master'));
  return {
    topic: id && `/${isMaster ? 'master-jobs' : 'jobs'}/${id}/status`,
    period: isMaster ? MASTER_PERIOD : PERIOD,
  };
}

/** The socket gives the addresses of files without their host. */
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
