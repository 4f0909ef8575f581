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

/** The names are those of the service's records. */
export interface UserPictureProps {
  photo_href?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  /** Shown when the mouse rests on the picture. */
  full_name?: string;
  /** Initials that don't follow from the names. */
  abbr?: string;
  /** Whose changes the picture follows; the colour depends on it too. */
  accountId?: AccountId | null;
  colorModifier?: UserPictureColor | '';
  /** Without one the picture is as large as "--user-picture-size" says. */
  size?: UserPictureSize;
  isFilled?: boolean;
  isRounded?: boolean;
  hasOutline?: boolean;
  isCounter?: boolean;
  /** Lies over the picture before it. */
  hasOverlap?: boolean;
  alt?: string;
  className?: string;
}

interface DrawnPictureProps extends UserPictureProps {
  person: LivePerson;
  visualRefreshModifier: string[];
}

/** For who knows already what the picture shows. */
export function DrawnPicture({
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
}: DrawnPictureProps) {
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

const LivePicture = (props: Omit<DrawnPictureProps, 'person'>) => (
  <DrawnPicture {...props} person={useLivePerson(props)} />
);
LivePicture.displayName = 'UserPicture';

/** A person's photo, or the initials when there is none. */
export const UserPicture = Object.assign(withVisualRefreshModifier(LivePicture), {
  SIZES: USER_PICTURE_SIZES,
});
