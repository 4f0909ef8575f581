import { prefetch } from '../platform/core/http/prefetch';
import { BASE_URL } from '../platform/core/http/serviceAddress';
import { addSessionHeaders } from '../platform/core/http/sessionHeaders';
import { defaultHeaders, mergeHeaders } from '../platform/core/http/transport';
import { MENU_CHOICE_PATH, MENU_PATH } from '../platform/core/navigation/navItems';

/** An address, or one that has the user's id in it. */
type PageRead = string | ((accountId: number | string) => string);

/**
 * Asks for the user, the menu and what the first page reads, while the client's scripts are still on
 * their way. The client then asks in its own order, and finds the answers here.
 */
export function prefetchStart(pageReads: readonly PageRead[]) {
  // A page around this one may add headers of its own to each request.
  if (window.parent !== window) return;
  addSessionHeaders();
  const user = prefetch(`${BASE_URL}/ui/bootstrap/me`, mergeHeaders(defaultHeaders));
  // From then on the service is asked in the user's language, which is the page's.
  const headers = mergeHeaders(defaultHeaders, {
    'Accept-Language': document.documentElement.dataset.lang,
  });
  const read = (path: string) => prefetch(BASE_URL + path, headers);
  /** Whoever needs the user tells of a failure. */
  const readOfUser = async (getPath: (accountId: number | string) => string) => {
    const { account_id: id } = JSON.parse(await (await user).text());
    if (id) read(getPath(id));
  };
  for (const path of [MENU_PATH, MENU_CHOICE_PATH, ...pageReads]) {
    if (typeof path === 'string') read(path);
    else readOfUser(path).catch(() => {});
  }
}
