import { readReasons } from '../../core/http/listReasons';

/** Why something failed, in the service's words where it has any. */
export function explainFailure(failure: unknown, otherwise: string): string[] {
  const { errors, isHttpRequestAborted } = Object(failure);
  // Nobody has refused anything once the session is over.
  if (isHttpRequestAborted) return readReasons(failure);
  const reasons = Array.isArray(errors) ? errors.map(({ message }) => String(message)) : [];
  return reasons.length ? reasons : [otherwise];
}
