import type { ComponentType } from 'react';
import type { ProgressBarProps } from '../display/ProgressBar';
import { Progress } from '../display/Spinner';

export interface JobProgressBarProps {
  /** Where the service tells how far the job is. */
  jobUrl: string;
  // biome-ignore-start lint/suspicious/noExplicitAny: each kind of job has records of its own.
  onProgress?: (record: any) => void;
  onComplete?: (completion: any) => void;
  onTransform?: (record: any) => any;
  // biome-ignore-end lint/suspicious/noExplicitAny: see above.
  onReject?: (message: string) => void;
  modifications?: ProgressBarProps['modifications'];
}

/** What follows a job in its dialog: until it is filled in, something is seen to move. */
export const jobProgressSlot: { Bar: ComponentType<JobProgressBarProps> } = {
  Bar: Progress,
};
