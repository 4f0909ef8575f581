import type { UserConfig } from '../../../core/user/UserConfig';
import { ClockPage } from './ClockPage';
import { ConnectionError } from './ConnectionError';
import './ClockPage.css';

interface ClockProps {
  userConfig?: UserConfig;
  /** The connection status, which says why the phone can't go online. */
  status?: string;
}

/** The punch clock that the app offers while the company's site can't be reached. */
export const Clock = ({ userConfig, status }: ClockProps) =>
  userConfig?.user ? (
    <ClockPage userConfig={userConfig} status={status} />
  ) : (
    <NoUserOfflinePage status={status} />
  );

/** Shown if no user is stored on the phone, since punches need a user. */
const NoUserOfflinePage = ({ status }: { status?: string }) => (
  <div className="offline-punches">
    <ConnectionError status={status} />
  </div>
);
