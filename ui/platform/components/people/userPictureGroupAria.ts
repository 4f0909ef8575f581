import { localize } from '@tovu/i18n';
import { withColon } from '../../core/text/punctuation';
import type { UserPictureProps } from './UserPicture';
import './texts';

/** What screen readers announce for a group of pictures: people's names, or their number. */
export const ANNOUNCEMENT_TYPES = { Individual: 'individual', Group: 'group' } as const;

export interface AnnouncementConfig {
  type: (typeof ANNOUNCEMENT_TYPES)[keyof typeof ANNOUNCEMENT_TYPES];
  prefixText?: string;
}

/** The accessible name of a group of pictures. A group without one is hidden from screen readers. */
export function getUserPictureGroupAriaProps({
  users,
  shownCount,
  isInteractive,
  announcementConfig,
}: {
  users: readonly UserPictureProps[];
  shownCount: number;
  isInteractive: boolean;
  announcementConfig?: AnnouncementConfig;
}) {
  const config =
    announcementConfig ?? (isInteractive ? { type: ANNOUNCEMENT_TYPES.Group } : undefined);
  if (!config) return { 'aria-hidden': true };
  const { type, prefixText } = config;
  if (type === ANNOUNCEMENT_TYPES.Group) {
    const count = localize('core.countUsers', { count: users.length });
    return { 'aria-label': prefixText ? `${prefixText} ${count}` : count };
  }
  const names = users.slice(0, shownCount).map(getName).filter(Boolean).join(', ');
  const hiddenCount = users.length - shownCount;
  const start = prefixText || withColon(localize('core.usersCap'));
  if (hiddenCount > 0) {
    const all = localize('core.textAndNMorePeople', { text: names, N: hiddenCount });
    return { 'aria-label': `${start} ${all}` };
  }
  return { 'aria-label': `${start} ${names}${prefixText ? '.' : ''}` };
}

const getName = ({ full_name, first_name, last_name }: UserPictureProps) =>
  full_name || `${first_name ?? ''} ${last_name ?? ''}`.trim();
