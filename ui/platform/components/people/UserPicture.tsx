import { User } from '@tovu/runtime';
import { type SyntheticEvent, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { withVisualRefreshModifier } from '../theming/themeModifiers';
import 'virtual:glyphs.css';
import type { AccountId } from './personEvents';
import { type LivePerson, useLivePerson } from './useLivePerson';
import {
  PICTURE_FILL,
  USER_PICTURE_SIZES,
  type UserPictureColor,
  type UserPictureSize,
} from './userPictureConstants';
import { useUserPictureColor } from './useUserPictureColor';
import './UserPicture.css';

/** The props have the names of the fields in the service's records. */
export interface UserPictureProps {
  photo_href?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  /** The person's full name, shown when the mouse rests on the picture. */
  full_name?: string;
  /** The initials to show instead of those of the first and last name. */
  abbr?: string;
  /** The person's account, which sets the colour. Changes of its photo and name appear in the picture. */
  accountId?: AccountId | null;
  colorModifier?: UserPictureColor | '';
  /** By default, the picture is as large as `--user-picture-size`. */
  size?: UserPictureSize;
  isFilled?: boolean;
  isRounded?: boolean;
  hasOutline?: boolean;
  isCounter?: boolean;
  /** Whether the picture partly covers the one before it. */
  hasOverlap?: boolean;
  alt?: string;
  className?: string;
}

interface PictureViewProps extends UserPictureProps {
  person: LivePerson;
  visualRefreshModifier: string[];
}

/** Renders a picture for components that have called `useLivePerson` themselves. */
export function PictureView({
  person: { photo, initials, onPhotoError },
  full_name,
  accountId,
  colorModifier,
  size,
  isFilled = true,
  isRounded = true,
  hasOutline,
  isCounter,
  hasOverlap,
  alt = '',
  className,
  visualRefreshModifier,
}: PictureViewProps) {
  const color = useUserPictureColor({ accountId, colorModifier, visualRefreshModifier });
  const [fill, setFill] = useState('');
  const shownFill = photo && isFilled ? fill : '';
  const isModernReport = User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R105');

  return (
    <span
      aria-hidden="true"
      className={classNames(
        visualRefreshModifier,
        color,
        'c-user-picture',
        !isModernReport && 'm-report-modernization-105-disabled',
        size && `m-has-size m-${size}`,
        !photo &&
          !initials && [
            size ? 'm-no-photo' : 'no-photo',
            isModernReport ? 'icon-username' : 'icon-user-no-photo',
          ],
        shownFill === PICTURE_FILL.VERTICAL && 'm-portrait',
        !size && isRounded && 'm-rounded',
        hasOutline && 'm-has-outline',
        isCounter && 'm-counter',
        hasOverlap && 'm-overlap',
        shownFill,
        className,
      )}
    >
      {photo ? (
        <img
          className="c-user-picture__img"
          title={full_name}
          alt={alt}
          src={photo}
          onLoad={(event) => setFill(getFill(event))}
          onError={onPhotoError}
        />
      ) : (
        <span className="c-user-picture__abbr" title={full_name}>
          {initials}
        </span>
      )}
    </span>
  );
}

function getFill({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
  const { naturalWidth, naturalHeight } = currentTarget;
  if (naturalWidth === naturalHeight) return '';
  return naturalHeight > naturalWidth ? PICTURE_FILL.VERTICAL : PICTURE_FILL.HORIZONTAL;
}

const LivePicture = (props: Omit<PictureViewProps, 'person'>) => (
  <PictureView {...props} person={useLivePerson(props)} />
);
LivePicture.displayName = 'UserPicture';

/** A person's photo, or the initials when there is none. */
export const UserPicture = Object.assign(withVisualRefreshModifier(LivePicture), {
  SIZES: USER_PICTURE_SIZES,
});
