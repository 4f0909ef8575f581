import { classicHost } from './classicHost';

/** Leaves the client for another page. Inside a classic page it is the host that goes there. */
export function openPage(address: string) {
  if (classicHost.isInClassicHost()) classicHost.openLinkInCurrentWindow(address);
  else location.assign(address);
}
