import { createRegions, REGION_NAMES } from '../../../ui/platform/app/container/settings';
import { SHELL_READY_EVENT } from '../../../ui/platform/core/shell/ShellBridge';
import { createBridge } from './bridge';
import { isOnPhone } from './isOnPhone';
import { movePageTime } from './pageTime';
import { changeSettings, getSettings } from './settings';
import { handOverPunches, welcomePhone } from './sitePages';
import { store } from './store';
import { simulateWebView } from './webView';

const shell = { getSettings, changeSettings, store };

declare global {
  interface Window {
    /** The switches of the simulated phone, for whoever tries the page out. */
    sandbox?: { shell: typeof shell };
  }
}

const { ahead } = document.currentScript?.dataset ?? {};
if (ahead) movePageTime(Number(ahead));

if (isOnPhone()) {
  const language = new URLSearchParams(location.search).get('lang');
  if (language) changeSettings({ language });
  simulateWebView();
  window.sandbox = { shell };
  // All regions of the service are on this machine.
  globalThis.appSettings = { regions: createRegions(REGION_NAMES.map(() => location.origin)) };
  const isSite = /^\/ta\/[^/]+\.home$/.test(location.pathname);
  if (isSite && getSettings().isConnected) handOverPunches();
  // As on a phone, some of the client's modules run before the shell is there.
  document.addEventListener('DOMContentLoaded', () => {
    window.shellBridge = createBridge();
    document.dispatchEvent(new Event(SHELL_READY_EVENT));
    if (isSite) welcomePhone();
    // Development has no such file.
    if (isSite) navigator.serviceWorker?.register('/app/files.js').catch(() => {});
  });
}
