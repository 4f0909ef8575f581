import { localize } from '@tovu/i18n';
import { withColon } from '../../core/text/punctuation';
import { nameFirstPeople } from './nameFirstPeople';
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
  const start = prefixText || withColon(localize('core.usersCap'));
  const names = nameFirstPeople(users.map(getName), shownCount);
  const end = prefixText && users.length <= shownCount ? '.' : '';
  return { 'aria-label': `${start} ${names}${end}` };
}

const getName = ({ full_name, first_name, last_name }: UserPictureProps) =>
  full_name || `${first_name ?? ''} ${last_name ?? ''}`.trim();
