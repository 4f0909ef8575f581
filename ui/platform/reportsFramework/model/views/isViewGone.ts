import { isRefusal } from '../../../core/http/isRefusal';
import type { RawServerError } from '../../../core/http/serverMessages';

const isNotFound = (failure: unknown) => Object(failure).status === 404;

/**
 * Whether the service itself says that a view is there no longer. A web page with a 404 comes from a gateway,
 * which knows nothing of views.
 */
export function isMissingView(failure: unknown) {
  const { errors = [] }: Partial<RawServerError> = Object(failure);
  return isNotFound(failure) && errors.length > 0;
}

/**
 * Whether a request for a view has failed because the view is deleted: the service itself says so, or its
 * list no longer has the view.
 */
export async function isViewGone(
  failure: unknown,
  settingsId: number,
  loadViews: () => Promise<readonly { id: number }[]>,
) {
  if (isMissingView(failure)) return true;
  if (isRefusal(failure) && !isNotFound(failure)) return false;
  return (await loadViews()).every(({ id }) => id !== settingsId);
}

/** The same for a view that is open: where it isn't found, and its list can't be read, it stays. */
export const isOpenViewGone = async (...asked: Parameters<typeof isViewGone>) =>
  isNotFound(asked[0]) && (await isViewGone(...asked).catch(() => false));

/**
 * For requests about a part of a view, such as a schedule. Where that isn't found, the view itself may be
 * gone, which the report notices as it reads the view. Resolves with what it has then in its place.
 */
export async function lookForView<View>(failure: unknown, readView: () => Promise<View>) {
  return isNotFound(failure) ? readView().catch(() => undefined) : undefined;
}
