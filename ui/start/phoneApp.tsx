import { ConnectionStatusService } from '../platform/core/connection/ConnectionStatusService';
import { DeviceConnectionStatus } from '../platform/core/connection/DeviceConnectionStatus';
import { stackTraceLogger } from '../platform/core/errors/stackTraceLogger';
import { Device } from '../platform/core/shell/Device';
import { whenShellReady } from '../platform/core/shell/ShellBridge';

Device.start();
stackTraceLogger.start(DeviceConnectionStatus);
DeviceConnectionStatus.start();
ConnectionStatusService.start();

/** The root element tells the connection's state to styles and to whoever looks in from outside. */
const showStatus = (status: string) => {
  document.documentElement.dataset.connection = status;
};
ConnectionStatusService.statusChange(showStatus);
whenShellReady().then(() => ConnectionStatusService.retrieveStatus().then(showStatus));
