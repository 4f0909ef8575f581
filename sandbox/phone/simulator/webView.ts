import { onPhoneChange } from './changes';
import { PHONES } from './phones';
import { getSettings, hasNetwork } from './settings';

/** Makes the browser look like the phone's web view to the page. */
export function simulateWebView() {
  const { platform, language } = getSettings();
  replace(navigator, {
    userAgent: () => PHONES[platform].userAgent,
    platform: () => PHONES[platform].platform,
    language: () => language,
    languages: () => [language],
    onLine: hasNetwork,
  });
  replace(screen, { width: () => innerWidth, height: () => innerHeight });
  replace(window, {
    orientation: () => (innerWidth > innerHeight ? 90 : 0),
    // Hides the sandbox page around the phone from the app.
    parent: () => window,
  });
  simulateNetwork();
}

function replace(target: object, properties: Record<string, () => unknown>) {
  for (const [name, get] of Object.entries(properties)) {
    Object.defineProperty(target, name, { configurable: true, get });
  }
}

function simulateNetwork() {
  const { fetch, WebSocket } = window;
  window.fetch = async (input, init) => {
    if (!isReachable(input instanceof Request ? input.url : input)) {
      throw new TypeError('Failed to fetch');
    }
    return fetch(input, init);
  };
  window.WebSocket = class extends WebSocket {
    constructor(address: string | URL, protocols?: string | string[]) {
      super(isReachable(address) ? address : 'ws://offline.invalid', protocols);
    }
  };

  let wasConnected = getSettings().isConnected;
  onPhoneChange(() => {
    const { isConnected } = getSettings();
    if (isConnected === wasConnected) return;
    wasConnected = isConnected;
    window.dispatchEvent(new Event(isConnected ? 'online' : 'offline'));
  });
}

/** The app's own files are stored on the phone. All other addresses need a network. */
function isReachable(address: string | URL) {
  const { host, pathname } = new URL(address, location.href);
  return getSettings().isConnected || (host === location.host && !pathname.startsWith('/ta/'));
}
