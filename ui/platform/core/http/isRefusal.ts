import { Session } from '../session/Session';
import type { AbortedRequest } from './requestTypes';
import type { RawServerError } from './serverMessages';

/**
 * Whether the service has refused the request and changed nothing, also because the session has ended. After
 * other failures, a write may have been made.
 */
export function isRefusal(failure: unknown) {
  const { status = 0, isHttpRequestAborted } = (failure ?? {}) as Partial<
    RawServerError & AbortedRequest
  >;
  if (isHttpRequestAborted) return Session.isEnded();
  return status >= 400 && status < 500;
}
