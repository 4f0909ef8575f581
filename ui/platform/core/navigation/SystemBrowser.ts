import { isSafeAddress } from '../dom/safeAddress';
import { maskSecrets } from '../errors/maskSecrets';
import { getEnv } from '../shell/env';
import { whenShellReady } from '../shell/ShellBridge';
import { embeddingPortal } from './portal/embeddingPortal';

/** Targets that stand for the client's own window, or for a window that embeds it. */
const WINDOWS_AROUND = ['_self', '_parent', '_top'];

/** Opens addresses outside the client. */
export const SystemBrowser = {
  /** Returns whether a window has opened; `undefined` if the website around the client opens the address. */
  async open(address: string, target = '_system', options?: string) {
    if (!isSafeAddress(address)) {
      console.error(`This address may not be opened: ${maskSecrets(address)}`);
      return false;
    }
    if (embeddingPortal.takeAddress(address)) return undefined;
    // Waits only in the phone app, since browsers open windows only while they handle a click.
    const opened = getEnv().hybrid
      ? ((await whenShellReady()).browser ?? window).open(address, target, options)
      : openWindow(address, target, options);
    return opened?.closed === false;
  },
};

/** Opens "_system" as a new window, since browsers take it for the name of one window for all links. */
function openWindow(address: string, target: string, options?: string) {
  const opened = window.open(address, target === '_system' ? '_blank' : target, options);
  // Removes the opener, through which the opened page could navigate the client's window.
  if (opened && !WINDOWS_AROUND.includes(target)) opened.opener = null;
  return opened;
}
