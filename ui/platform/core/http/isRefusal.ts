import type { RawServerError } from './serverMessages';

/** The service has said no, and changed nothing. Without such an answer, a write may have been made. */
export function isRefusal(failure: unknown) {
  const { status = 0 } = (failure ?? {}) as Partial<RawServerError>;
  return status >= 400 && status < 500;
}
