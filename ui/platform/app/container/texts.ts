/*
 * Adds the phone app container's own texts, grouped by keys such as `core` and `actions`, through
 * `addTexts`, and exports what it returns as `texts`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    serviceUnavailable: 'The service can’t be reached right now. Try again in a moment.',
    deviceRootedMessage:
      'This phone’s protection has been changed. To keep your data safe, Worvio can’t be used on it.',
    processing: 'Processing…',
    nfcNotSupportedDeviceMessage: 'This phone can’t read NFC tags, or NFC is turned off.',
    employeeHub: { viewMyTimesheet: 'View my timesheet' },
  },
  actions: { goOnline: 'Go online', tryAgain: 'Try again' },
});
