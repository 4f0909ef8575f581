import type { RequestOptions } from '../../core/http/requestTypes';
import { readServerMessages, toRawServerError } from '../../core/http/serverMessages';
import type { RequestFailure } from '../../core/http/transport';

/** Why a report didn't run, or a view wasn't saved. `explainFailure` can read these records, too. */
export interface ReportRefusal {
  /** Whether too many of the user's reports are already running in the background. */
  isReachedLimitOfBGExecution?: boolean;
  /** Whether the report takes too long to wait for, but can run in the background. */
  isExecutionCanBeScheduled?: boolean;
  messages?: { text: string }[];
}

/** Options for running reports and saving views. Callers show errors themselves. */
export const EXECUTION_RESPONSE_CONFIG = {
  errorHandler: (failure) => Promise.reject(toRefusal(failure)),
  canShowOfflineModal: false,
} satisfies RequestOptions;

function toRefusal(failure: RequestFailure): ReportRefusal {
  const retryType = failure.getResponseHeader('x-retry-type');
  if (retryType === 'none') return { isReachedLimitOfBGExecution: true };
  if (retryType === 'schedule') return { isExecutionCanBeScheduled: true };
  const messages = readServerMessages(failure).user_messages;
  return { ...toRawServerError(failure), messages };
}
