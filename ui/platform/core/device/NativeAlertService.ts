import type { AlertOptions } from '../shell/ShellBridge';
import { createHybridRequest, isInHybridFrame } from './hybridRequests';

const requestAlert = createHybridRequest<[AlertOptions], void>('NOTIFICATION_SHOW_ALERT');

export const NativeAlertService = {
  /** Shows an alert of the phone; settles when it has been dismissed. Rejects in a browser. */
  async showAlert({ title, message, buttonLabel }: AlertOptions) {
    const options = { title, message, buttonLabel };
    if (isInHybridFrame()) return requestAlert(options);
    if (!window.shellBridge) throw new Error('Only the phone shell shows alerts.');
    return window.shellBridge.alert(options);
  },
};
