import { Session } from '../session/Session';
import type { AbortedRequest } from './requestTypes';
import type { RawServerError } from './serverMessages';

/**
 * The service has said no, and changed nothing; after the session's end it does so, or isn't even asked.
 * Without such an answer, a write may have been made.
 */
export function isRefusal(failure: unknown) {
  const { status = 0, isHttpRequestAborted } = (failure ?? {}) as Partial<
    RawServerError & AbortedRequest
  >;
  if (isHttpRequestAborted) return Session.isEnded();
  return status >= 400 && status < 500;
}
