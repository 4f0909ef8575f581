import type { UserConfig } from '../../../core/user/UserConfig';
import { ClockPage } from './ClockPage';
import { NoUserOfflinePage } from './NoUserOfflinePage';

interface ClockProps {
  userConfig?: UserConfig;
  /** Why the phone can't go online. */
  status?: string;
}

/** What the app offers while the company's site can't be reached. */
export const Clock = ({ userConfig, status }: ClockProps) =>
  userConfig?.user ? (
    <ClockPage userConfig={userConfig} status={status} />
  ) : (
    <NoUserOfflinePage status={status} />
  );
