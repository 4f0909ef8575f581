import { isSafeAddress } from '../dom/safeAddress';
import { maskSecrets } from '../errors/maskSecrets';
import { getEnv } from '../shell/env';
import { whenShellReady } from '../shell/ShellBridge';
import { embeddingPortal } from './portal/embeddingPortal';

/** Opens addresses outside the client. */
export const SystemBrowser = {
  /** Whether a window has opened; nothing when the embedding portal has taken the address. */
  async open(address: string, target = '_system', options?: string) {
    if (!isSafeAddress(address)) {
      console.error(`This address may not be opened: ${maskSecrets(address)}`);
      return false;
    }
    if (embeddingPortal.takeAddress(address)) return undefined;
    // Browsers open a window only while they still handle the user's click: no waiting there.
    const browser = getEnv().hybrid ? ((await whenShellReady()).browser ?? window) : window;
    const opened = browser.open(address, target, options);
    return opened?.closed === false;
  },
};
