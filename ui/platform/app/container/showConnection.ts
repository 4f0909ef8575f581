import { ConnectionStatusService } from '../../core/connection/ConnectionStatusService';
import { whenShellReady } from '../../core/shell/ShellBridge';

/** Writes the connection status on the root element, for tests and the simulated phone. */
export function showConnection() {
  const show = (status: string) => {
    document.documentElement.dataset.connection = status;
  };
  ConnectionStatusService.statusChange(show);
  // Ignores a failure, since `ContainerModel` also requests the connection status, and reports failures.
  const retrieve = () => ConnectionStatusService.retrieveStatus().then(show, () => {});
  whenShellReady().then(retrieve);
}
