import type { RawServerError } from '../../core/http/serverMessages';

/** Whether the service itself says that a view is there no longer. A gateway's 404 has no such message. */
export function isMissingView(failure: unknown) {
  const { status, errors = [] } = (failure ?? {}) as Partial<RawServerError>;
  return status === 404 && errors.length > 0;
}
