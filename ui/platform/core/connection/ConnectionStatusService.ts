import { UserConfigService } from '../user/UserConfigService';
import { DeviceConnectionStatus, type DeviceStatus } from './DeviceConnectionStatus';
import { HealthMonitor } from './HealthMonitor';

export const CONNECTION_STATUSES = {
  ONLINE: 'online',
  /** The phone has a network, but the company's site doesn't respond yet. */
  PENDING: 'pending',
  OFFLINE: 'offline',
} as const;

export type ConnectionStatus = (typeof CONNECTION_STATUSES)[keyof typeof CONNECTION_STATUSES];
type Callback = (status: ConnectionStatus) => void;

/** Whether the phone app can go online: it needs a network, and the company's site has to respond. */
export class ConnectionStatusServiceClass {
  readonly callbacks: Callback[] = [];
  /** Counts the changes of the network, so that a response from before the last change is ignored. */
  private changes = 0;
  private awaited?: Promise<void>;

  start() {
    DeviceConnectionStatus.statusChange((status) => this.handleDeviceChange(status));
  }

  /** Resolves with the phone's connection status, or with "unknown" in a browser. */
  async retrieveStatus(): Promise<ConnectionStatus | 'unknown'> {
    const change = this.changes;
    const deviceStatus = await DeviceConnectionStatus.retrieveStatus();
    const status = deviceStatus === 'online' ? await this.checkSite() : deviceStatus;
    return change === this.changes ? status : this.retrieveStatus();
  }

  statusChange(callback: Callback) {
    if (typeof callback === 'function') this.callbacks.push(callback);
  }

  private async handleDeviceChange(deviceStatus: DeviceStatus) {
    this.changes += 1;
    const change = this.changes;
    HealthMonitor.reset();
    // If the address of the company's site can't be read, a phone with a network counts as online.
    const status =
      deviceStatus === 'online' ? await this.checkSite().catch(() => deviceStatus) : deviceStatus;
    if (change === this.changes) this.report(status);
  }

  /** The status of a phone with a network: online when the company's site responds, or when no site is stored. */
  private async checkSite() {
    const change = this.changes;
    const webUrl = (await UserConfigService.loadConfig())?.webUrl;
    if (!webUrl) return CONNECTION_STATUSES.ONLINE;
    try {
      await HealthMonitor.check(webUrl);
      return CONNECTION_STATUSES.ONLINE;
    } catch {
      if (change === this.changes) this.monitor(webUrl);
      return CONNECTION_STATUSES.PENDING;
    }
  }

  private monitor(webUrl: string) {
    const healthy = HealthMonitor.monitor(webUrl);
    // Ignores a promise that is already awaited: `monitor` returns the same one while monitoring lasts.
    if (healthy === this.awaited) return;
    this.awaited = healthy;
    healthy.then(() => this.report(CONNECTION_STATUSES.ONLINE));
  }

  private report(status: ConnectionStatus) {
    for (const callback of this.callbacks) callback(status);
  }
}

export const ConnectionStatusService = new ConnectionStatusServiceClass();
