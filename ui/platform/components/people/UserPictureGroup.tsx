/*
 * Draws overlapping pictures of several people, with a counter in the last place when they don't
 * all fit. The view first divides the users into shown and hidden, then uses that division both
 * for the pictures and for the accessible name from `getUserPictureGroupAriaProps`. The same
 * content and attributes then go into a button, a link or a plain `span`, depending on
 * `interactiveVariant`.
 */
import type { MouseEvent, MouseEventHandler } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { isExternalUrl } from '../../core/text/urlUtils';
import type { AccountId } from './personEvents';
import { UserPicture, type UserPictureProps } from './UserPicture';
import {
  ANNOUNCEMENT_TYPES,
  type AnnouncementConfig,
  getUserPictureGroupAriaProps,
} from './userPictureGroupAria';
import './UserPictureGroup.css';

const SIZES = ['small', 'medium', 'large', 'x-large'] as const;
const INTERACTIVE_VARIANTS = { Button: 'button', Link: 'link' } as const;
const MAX_ITEMS = { Compact: 3, Standart: 4, Comfortable: 5 } as const;
/**
 * The highest number that the counter spells out: 99 hidden people give "+99", and 100 give "99+".
 */
const COUNTER_CAP = 99;

export const USER_PICTURE_GROUP_CONSTANTS = {
  MAX_ITEMS,
  INTERACTIVE_VARIANTS,
  ANNOUNCEMENT_TYPES,
  SIZES,
} as const;

export interface UserPictureGroupProps {
  /**
   * The account id is required because it is the React key, so it must be unique within the group.
   */
  users: readonly (UserPictureProps & { accountId: AccountId })[];
  /** The maximum number of pictures, including the counter for the people who aren't shown. */
  maxItemsShown?: number;
  size?: (typeof SIZES)[number];
  interactiveVariant?: (typeof INTERACTIVE_VARIANTS)[keyof typeof INTERACTIVE_VARIANTS];
  href?: string;
  /**
   * Used by the button variant only; a link opens `href` instead.
   */
  onClick?: MouseEventHandler<HTMLButtonElement>;
  announcementConfig?: AnnouncementConfig;
  dataTrackingId?: string;
}

function PictureGroupView({
  users,
  maxItemsShown = MAX_ITEMS.Standart,
  size = 'medium',
  interactiveVariant,
  href = '',
  onClick,
  announcementConfig,
  dataTrackingId,
}: UserPictureGroupProps) {
  // The counter needs a place of its own, so one picture fewer is shown once there are too many
  // users. With four places, four users are all shown, while five give three pictures and "+2".
  // The counter therefore never stands for a single person.
  const shownCount = users.length > maxItemsShown ? maxItemsShown - 1 : users.length;
  const hiddenCount = users.length - shownCount;
  // Spread after the user's own props, so that the group's size wins over a size in the record.
  const look = { size, hasOutline: true, hasOverlap: true };
  const attributes = {
    className: classNames(
      'c-user-picture-group',
      `m-${size}`,
      interactiveVariant && 'm-interactive',
    ),
    ...getUserPictureGroupAriaProps({
      users,
      shownCount,
      isInteractive: Boolean(interactiveVariant),
      announcementConfig,
    }),
  };
  const pictures = (
    <>
      {users.slice(0, shownCount).map((user) => (
        <UserPicture key={user.accountId} {...user} {...look} />
      ))}
      {hiddenCount > 0 && (
        <UserPicture
          {...look}
          isCounter
          abbr={hiddenCount > COUNTER_CAP ? `${COUNTER_CAP}+` : `+${hiddenCount}`}
        />
      )}
    </>
  );

  if (interactiveVariant === INTERACTIVE_VARIANTS.Button) {
    return (
      <button type="button" {...attributes} data-tracking-id={dataTrackingId} onClick={onClick}>
        {pictures}
      </button>
    );
  }
  if (interactiveVariant === INTERACTIVE_VARIANTS.Link) {
    // Stops the browser from following `href` itself, and a surrounding element from reacting to
    // the same click.
    const open = (event: MouseEvent) => {
      event.preventDefault();
      event.stopPropagation();
      openAddress(href);
    };
    return (
      <a {...attributes} href={href} data-tracking-id={dataTrackingId} onClick={open}>
        {pictures}
      </a>
    );
  }
  // The `img` role makes the group one picture with one name for screen readers.
  return (
    <span role="img" {...attributes}>
      {pictures}
    </span>
  );
}
PictureGroupView.displayName = 'UserPictureGroup';

/**
 * External addresses open in the system browser. Others are routed within the app, with the same
 * address for both of its kinds of page.
 */
function openAddress(address: string) {
  if (isExternalUrl(address)) SystemBrowser.open(address);
  else new BlendedUrl({ spa: { baseUrl: address }, classic: { baseUrl: address } }).route();
}

/** The pictures of several people in little space. */
export const UserPictureGroup = Object.assign(PictureGroupView, USER_PICTURE_GROUP_CONSTANTS);
