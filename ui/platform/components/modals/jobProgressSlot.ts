import type { ComponentType } from 'react';
import type { ProgressBarProps } from '../display/ProgressBar';
import { Progress } from '../display/Spinner';

export interface JobProgressBarProps {
  /** The address at which the service reports the job's progress. */
  jobUrl: string;
  // biome-ignore-start lint/suspicious/noExplicitAny: each type of job has its own records.
  onProgress?: (record: any) => void;
  onComplete?: (completion: any) => void;
  onTransform?: (record: any) => any;
  // biome-ignore-end lint/suspicious/noExplicitAny: end of the functions with a job's own records.
  onReject?: (message: string) => void;
  modifications?: ProgressBarProps['modifications'];
}

/** The progress bar of a job's dialog. Until it is set, a general progress indicator is shown. */
export const jobProgressSlot: { Bar: ComponentType<JobProgressBarProps> } = {
  Bar: Progress,
};
