import { ConnectionError } from './ConnectionError';
import './ClockPage.css';

/** Without a user there is nobody to punch for. */
export const NoUserOfflinePage = ({ status }: { status?: string }) => (
  <div className="offline-punches">
    <ConnectionError status={status} />
  </div>
);
