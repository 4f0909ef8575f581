import { ConnectionStatusService } from '../../core/connection/ConnectionStatusService';
import { whenShellReady } from '../../core/shell/ShellBridge';

/** The root element tells the state of the connection to whoever looks in from outside. */
export function showConnection() {
  const show = (status: string) => {
    document.documentElement.dataset.connection = status;
  };
  ConnectionStatusService.statusChange(show);
  // A failure is the container's to report, which asks too.
  const retrieve = () => ConnectionStatusService.retrieveStatus().then(show, () => {});
  whenShellReady().then(retrieve);
}
