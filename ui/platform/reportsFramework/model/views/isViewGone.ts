import { isRefusal } from '../../../core/http/isRefusal';
import type { RawServerError } from '../../../core/http/serverMessages';

const isNotFound = (failure: unknown) => Object(failure).status === 404;

const isExplained = ({ errors = [] }: Partial<RawServerError>) => errors.length > 0;

/**
 * Whether a request for a view has failed because the view is deleted: the service itself says so, or its
 * list no longer has the view. A web page with a 404 comes from a gateway, which knows nothing of views.
 */
export async function isViewGone(
  failure: unknown,
  settingsId: number,
  loadViews: () => Promise<readonly { id: number }[]>,
) {
  if (isNotFound(failure) && isExplained(Object(failure))) return true;
  if (isRefusal(failure) && !isNotFound(failure)) return false;
  return (await loadViews()).every(({ id }) => id !== settingsId);
}

/**
 * For requests about a part of a view, such as a schedule. Where that isn't found, the view itself may be
 * gone, which the report notices as it reads the view.
 */
export async function lookForView(failure: unknown, readView: () => Promise<unknown>) {
  if (isNotFound(failure)) await readView().catch(() => {});
}
