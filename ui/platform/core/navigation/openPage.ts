import { classicHost } from './classicHost';

/** Opens a page in place of the client and, if the client is in a classic page, in place of that page. */
export function openPage(address: string) {
  if (classicHost.isInClassicHost()) classicHost.openLinkInCurrentWindow(address);
  else location.assign(address);
}
