import { UserConfigService } from '../user/UserConfigService';
import { DeviceConnectionStatus, type DeviceStatus } from './DeviceConnectionStatus';
import { HealthMonitor } from './HealthMonitor';

export const CONNECTION_STATUSES = {
  ONLINE: 'online',
  /** There is a network, but the company's site doesn't answer yet. */
  PENDING: 'pending',
  OFFLINE: 'offline',
} as const;

export type ConnectionStatus = (typeof CONNECTION_STATUSES)[keyof typeof CONNECTION_STATUSES];
type Callback = (status: ConnectionStatus) => void;

/** Whether the phone app can go online: it needs a network, and the company's site has to answer. */
export class ConnectionStatusServiceClass {
  readonly callbacks: Callback[] = [];
  /** Counts the changes of the network: an answer from before the last one is worth nothing. */
  private changes = 0;
  private awaited?: Promise<void>;

  start() {
    DeviceConnectionStatus.statusChange((status) => this.handleDeviceChange(status));
  }

  /** "unknown" in a browser. */
  async retrieveStatus(): Promise<ConnectionStatus | 'unknown'> {
    const change = this.changes;
    const deviceStatus = await DeviceConnectionStatus.retrieveStatus();
    const status = deviceStatus === 'online' ? await this.askSite() : deviceStatus;
    return change === this.changes ? status : this.retrieveStatus();
  }

  statusChange(callback: Callback) {
    if (typeof callback === 'function') this.callbacks.push(callback);
  }

  private async handleDeviceChange(deviceStatus: DeviceStatus) {
    this.changes += 1;
    const change = this.changes;
    HealthMonitor.reset();
    // Stored data that can't be read says nothing about the network.
    const status =
      deviceStatus === 'online' ? await this.askSite().catch(() => deviceStatus) : deviceStatus;
    if (change === this.changes) this.report(status);
  }

  /** The status of a phone with a network. Without a stored site there is nothing to ask. */
  private async askSite() {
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
    // Whoever asks while the site is being monitored gets the same promise: report it once.
    if (healthy === this.awaited) return;
    this.awaited = healthy;
    healthy.then(() => this.report(CONNECTION_STATUSES.ONLINE));
  }

  private report(status: ConnectionStatus) {
    for (const callback of this.callbacks) callback(status);
  }
}

export const ConnectionStatusService = new ConnectionStatusServiceClass();
