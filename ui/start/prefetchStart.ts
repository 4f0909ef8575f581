import { prefetch } from '../platform/core/http/prefetch';
import { BASE_URL } from '../platform/core/http/serviceAddress';
import { addSessionHeaders } from '../platform/core/http/sessionHeaders';
import { defaultHeaders, mergeHeaders } from '../platform/core/http/transport';
import { MENU_CHOICE_PATH, MENU_PATH } from '../platform/core/navigation/navItems';

/** The path of data that a page needs, or a function that returns the path for the user's id. */
type PageRead = string | ((accountId: number | string) => string);

/**
 * Requests the user, the menu and the data of the first page while the client's scripts are still loading.
 * The client's own requests then get these responses.
 */
export function prefetchStart(pageReads: readonly PageRead[]) {
  // Nothing is prefetched in a frame, since the outer page may add headers to each request.
  if (window.parent !== window) return;
  addSessionHeaders();
  const user = prefetch(`${BASE_URL}/ui/bootstrap/me`, mergeHeaders(defaultHeaders));
  // All further requests use the user's language, which is that of the page.
  const headers = mergeHeaders(defaultHeaders, {
    'Accept-Language': document.documentElement.dataset.lang,
  });
  const read = (path: string) => prefetch(BASE_URL + path, headers);
  /** Errors are ignored here, since the client reports them when it loads the user. */
  const readOfUser = async (getPath: (accountId: number | string) => string) => {
    const { account_id: id } = JSON.parse(await (await user).text());
    if (id) read(getPath(id));
  };
  for (const path of [MENU_PATH, MENU_CHOICE_PATH, ...pageReads]) {
    if (typeof path === 'string') read(path);
    else readOfUser(path).catch(() => {});
  }
}
