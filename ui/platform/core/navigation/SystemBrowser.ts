import { isSafeAddress } from '../dom/safeAddress';
import { maskSecrets } from '../errors/maskSecrets';
import { getEnv } from '../shell/env';
import { whenShellReady } from '../shell/ShellBridge';
import { embeddingPortal } from './portal/embeddingPortal';

/** The client's own window, and those that hold it. */
const WINDOWS_AROUND = ['_self', '_parent', '_top'];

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
    const opened = getEnv().hybrid
      ? ((await whenShellReady()).browser ?? window).open(address, target, options)
      : openWindow(address, target, options);
    return opened?.closed === false;
  },
};

/** Only a shell knows "_system"; to a browser it would be the name of one window for all. */
function openWindow(address: string, target: string, options?: string) {
  const opened = window.open(address, target === '_system' ? '_blank' : target, options);
  // Or else the page there could put another one in the place of ours.
  if (opened && !WINDOWS_AROUND.includes(target)) opened.opener = null;
  return opened;
}
