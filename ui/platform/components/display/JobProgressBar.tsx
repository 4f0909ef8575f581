/*
 * Follows a job by its address and turns each status record into the state of a ProgressBar and
 * calls to the owner. followJob delivers the records; take updates the figures while the job runs
 * and, at its end, stops following and hands over a completion. Unmounting or a new address stops
 * following too.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useEffect, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { buildMessage } from '../../core/text/messages';
import { followJob, type JobStatusRecord } from './followJob';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';
import './JobProgressBar.css';
import './texts';

interface JobProgressBarProps {
  /** The address from which the job's status is loaded. */
  jobUrl: string;
  title?: ReactNode;
  children?: ReactNode;
  modifications?: ProgressBarProps['modifications'];
  /** Converts the status records of jobs that have a format of their own. */
  onTransform?: (record: JobStatusRecord) => JobStatusRecord;
  /**
   * Receives the record after onTransform, and just for running jobs that report both numbers.
   */
  onProgress?: (record: JobStatusRecord) => void;
  /** Called once, however the job has ended. */
  onComplete?: (completion: JobCompletion) => void;
  /** Called if the job's status can't be loaded. */
  onReject?: (message: string) => void;
}

const BEGUN = ['RUNNING', 'STARTED'];
const SUCCESSFUL = ['DONE', 'FINISHED'];
/**
 * A status outside this list, even an unknown one, keeps the job being followed.
 */
const ENDED = ['CANCELED', 'FAILED', ...SUCCESSFUL];

/** Shows the progress of one of the service's jobs, until the job has ended. */
export function JobProgressBar({
  jobUrl,
  title,
  children,
  modifications,
  onTransform,
  onProgress,
  onComplete,
  onReject,
}: JobProgressBarProps) {
  const [{ percentage, done, toDo }, setState] = useState({ percentage: 0, done: 0, toDo: 0 });

  const take = useEvent((received: JobStatusRecord, stop: () => void) => {
    const record = onTransform?.(received) ?? received;
    const { status, error, progress } = record;
    const { num_done, num_to_do } = progress ?? {};
    if (BEGUN.includes(status) && typeof num_done === 'number' && typeof num_to_do === 'number') {
      // A total of 0 gives 0 instead of a division by zero. The share is cut, not rounded: 3 of 8
      // gives 37, and 100 isn't shown before all is done.
      const share = num_to_do && Math.trunc((num_done / num_to_do) * 100);
      setState({ percentage: share, done: num_done, toDo: num_to_do });
      onProgress?.(record);
    }
    if (!ENDED.includes(status)) return;
    // Stops before the owner is called, so an error thrown in onComplete can't keep the job being
    // followed.
    stop();
    if (error) console.error(error);
    else if (SUCCESSFUL.includes(status)) {
      // The last record may lack numbers, so the total shown before is reused: 3 of 8 becomes 8 of
      // 8.
      setState(({ toDo }) => ({ percentage: 100, done: toDo, toDo }));
    }
    onComplete?.(createCompletion(record));
  });
  const fail = useEvent((message: string) => onReject?.(message));

  useEffect(() => {
    const stop = followJob(jobUrl, {
      // The arrow function reads stop when it is called. A record that ends the job must therefore
      // arrive after followJob has returned, as stop has no value until then.
      onStatus: (record) => take(record, () => stop()),
      onFailure: fail,
    });
    return stop;
  }, [jobUrl, take, fail]);

  return (
    <>
      {title && <div className="c-live-progress-bar__title">{title}</div>}
      <ProgressBar
        progress={percentage}
        classNames="c-live-progress-bar__wrapper"
        modifications={modifications}
      />
      {toDo !== 0 && (
        <div className="c-live-progress-bar__status">
          {buildMessage(localize('core.progressingMsg'), done, toDo)}
        </div>
      )}
      {children}
    </>
  );
}

export type JobCompletion = ReturnType<typeof createCompletion>;

function createCompletion({
  id,
  status,
  error,
  result_summary,
  result_files,
  progress,
}: JobStatusRecord) {
  return Object.freeze({
    getId: () => id,
    getStatus: () => status,
    hasError: () => Boolean(error),
    getError: () => error,
    getResultSummary: () => result_summary,
    getResultFiles: () => result_files,
    // Both a missing progress and a missing number give undefined, which differs from 0 items.
    getProgress: () => ({
      itemsToDo: progress?.num_to_do,
      itemsDone: progress?.num_done,
      itemsSkipped: progress?.num_skipped,
    }),
  });
}
