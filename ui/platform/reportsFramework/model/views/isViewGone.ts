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

/** Like `isViewGone`, for an open view: if the list of views can't be loaded, the view stays open. */
export const isOpenViewGone = async (...asked: Parameters<typeof isViewGone>) =>
  isNotFound(asked[0]) && (await isViewGone(...asked).catch(() => false));

/**
 * For failed requests about a part of a view, such as its schedule. If the part isn't found, the view itself
 * may be deleted, so it is read again. Resolves with the result, or with `undefined`.
 */
export async function lookForView<View>(failure: unknown, readView: () => Promise<View>) {
  return isNotFound(failure) ? readView().catch(() => undefined) : undefined;
}
