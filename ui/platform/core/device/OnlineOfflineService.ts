import { isSafeAddress } from '../dom/safeAddress';
import { maskSecrets } from '../errors/maskSecrets';
import { getEnv } from '../shell/env';
import { whenShellReady } from '../shell/ShellBridge';
import { encodeQueryParams } from '../text/urlUtils';

/** Moves the whole web view between the service's pages and the app's own. */
export const OnlineOfflineService = {
  isOnline: () => location.href.startsWith('http'),

  /** Replaces the current page, so that the user can't go back to it. */
  goOnline(address: string) {
    if (isSafeAddress(address)) location.replace(address);
    else console.error(`This address may not be opened: ${maskSecrets(address)}`);
  },

  /** Opens one of the app's own files, whose addresses have a scheme of the shell. */
  goLocal(address: string) {
    location.replace(address);
  },

  /** Opens the phone app's start page, which also works offline. Does nothing in a browser. */
  async goOffline(parameters: Record<string, unknown> = {}) {
    if (!getEnv().hybrid) return;
    const shell = await whenShellReady();
    shell.openStartPage(encodeQueryParams(parameters));
  },
};
