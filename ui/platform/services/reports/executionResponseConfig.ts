import type { RequestOptions } from '../../core/http/requestTypes';
import { readServerMessages, toRawServerError } from '../../core/http/serverMessages';
import type { RequestFailure } from '../../core/http/transport';

/** Why a report didn't run, or a view wasn't saved. `explainFailure` reads it, too. */
export interface ReportRefusal {
  /** So many reports of the user run in the background that there is no room for another. */
  isReachedLimitOfBGExecution?: boolean;
  /** It takes too long to wait for, but can be made in the background. */
  isExecutionCanBeScheduled?: boolean;
  messages?: { text: string }[];
}

/** For runs and saves, whose owner tells of a failure in its own place. */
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
