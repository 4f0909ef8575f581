/*
 * Assembles the shell that the app talks to from the simulated parts, and adds the small functions
 * that need only a dialog or a browser API. The device is fixed when the bridge is created, while
 * the other settings used here are read at each call.
 */
import type { ShellBridge } from '../../../ui/platform/core/shell/ShellBridge';
import { biometrics } from './biometrics';
import { camera } from './camera';
import { links, nfc, push } from './events';
import { geolocation } from './geolocation';
import { askUser } from './nativeDialog';
import { permissions } from './permissions';
import { PHONES } from './phones';
import { changeSettings, getSettings, hasNetwork } from './settings';
import { store } from './store';

/** Simulates all functions of a phone's shell in the browser. */
export const createBridge = (): ShellBridge => ({
  device: PHONES[getSettings().platform].device,
  network: { isConnected: hasNetwork },
  secureStore: store,
  geolocation,
  permissions,
  locationAccuracy: {
    canRequest: async () => !getSettings().isLocationAccurate,
    // Once the user agrees, the stored setting makes canRequest return false.
    async request() {
      const answer = await askUser({
        title: 'Turn on precise location?',
        answers: { allowed: 'Turn on', denied: 'No, thanks' },
      });
      if (answer === 'denied') throw 'User denied';
      changeSettings({ isLocationAccurate: true });
    },
  },
  splashScreen: {
    hide() {
      // There is no splash screen: the page is visible from the start.
    },
  },
  openStartPage: (query) => location.assign(query ? `/app/?${query}` : '/app/'),
  // Settles only when the button is pressed, so callers can wait for the user.
  async alert({ title, message, buttonLabel }) {
    await askUser({ title, message, answers: { dismissed: buttonLabel } });
  },
  integrity: { findRisk: async () => getSettings().risk || undefined },
  biometrics,
  links,
  nfc,
  camera,
  files: {
    // The result is a blob URL that open can show. It is valid only as long as the page that made
    // it.
    save: async (_directory, _name, data) => URL.createObjectURL(data),
    open: async (address) => window.open(address),
  },
  sharing: {
    // Settles without waiting for the dialog to be answered.
    async share({ subject, message }) {
      askUser({ title: subject ?? 'Share', message, answers: { done: 'Done' } });
    },
  },
  browser: { open: (address) => window.open(address, '_blank') },
  email: {
    compose: ({ to }) => {
      askUser({ title: 'New email', message: `To: ${to}`, answers: { sent: 'Send' } });
    },
  },
  push,
});
