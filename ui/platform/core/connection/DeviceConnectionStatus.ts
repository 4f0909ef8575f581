import { whenShellReady } from '../shell/ShellBridge';

export type DeviceStatus = 'online' | 'offline';
/** "unknown" until the phone shell has started, so always in a browser. */
type CurrentDeviceStatus = DeviceStatus | 'unknown';
type Callback = (status: DeviceStatus, previous: CurrentDeviceStatus) => void;

/** Whether the phone has a network, as its shell reports it. */
export class DeviceConnectionStatusClass {
  currentStatus: CurrentDeviceStatus = 'unknown';
  readonly callbacks: Callback[] = [];

  /** Watches the network as soon as the phone shell has started. */
  start() {
    whenShellReady().then(() => this.init());
  }

  init() {
    this.currentStatus = this.getStatus();
    window.addEventListener('online', this.handleChange);
    window.addEventListener('offline', this.handleChange);
  }

  getStatus(): DeviceStatus {
    return window.shellBridge?.network.isConnected() ? 'online' : 'offline';
  }

  async retrieveStatus() {
    return this.currentStatus;
  }

  statusChange(callback: Callback) {
    if (typeof callback === 'function') this.callbacks.push(callback);
  }

  private handleChange = () => {
    const previous = this.currentStatus;
    const status = this.getStatus();
    if (status === previous) return;
    this.currentStatus = status;
    for (const callback of this.callbacks) callback(status, previous);
  };
}

export const DeviceConnectionStatus = new DeviceConnectionStatusClass();
