import type { AriaAttributes, KeyboardEventHandler, MouseEvent, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { Icon } from '../icons/Icon';
import { PictureView, type UserPictureProps } from './UserPicture';
import { useLivePerson } from './useLivePerson';
import { USER_PICTURE_SIZES } from './userPictureConstants';
import './UserPictureButton.css';

type PictureField =
  | 'size'
  | 'full_name'
  | 'last_name'
  | 'first_name'
  | 'abbr'
  | 'alt'
  | 'photo_href'
  | 'accountId'
  | 'colorModifier';

export interface UserPictureButtonProps extends Pick<UserPictureProps, PictureField> {
  /** Called without an event if the button is a link. */
  onClick?: (event?: MouseEvent<HTMLButtonElement>) => void;
  onKeyDown?: KeyboardEventHandler<HTMLButtonElement>;
  ariaLabel?: string;
  isAriaExpanded?: boolean;
  isAriaHasPopup?: AriaAttributes['aria-haspopup'];
  isLink?: boolean;
  trackingId?: string;
  /** Whether an icon shows that the picture can be changed. */
  isEditable?: boolean;
  /** Hides the button from screen readers and the Tab key, for use beside a link with the same purpose. */
  isA11yDisabled?: boolean;
  ref?: Ref<HTMLButtonElement & HTMLAnchorElement>;
}

/** A person's picture as a button or a link. */
export function UserPictureButton({
  onClick,
  onKeyDown,
  ariaLabel,
  isAriaExpanded,
  isAriaHasPopup,
  isLink = false,
  trackingId,
  isEditable = false,
  isA11yDisabled = false,
  ref,
  ...picture
}: UserPictureButtonProps) {
  const { size } = picture;
  const person = useLivePerson(picture);
  const visualRefreshModifier = useVisualRefreshModifier();
  const attributes = {
    ref,
    className: classNames('c-user-picture-button', 'm-reset-styles', visualRefreshModifier),
    title: ariaLabel,
    // Contains the visible initials, by which speech control finds the button.
    'aria-label': ariaLabel && `${ariaLabel} ${person.initials}`.trim(),
    'aria-haspopup': isAriaHasPopup,
    'aria-expanded': isAriaExpanded,
    'data-tracking-id': trackingId,
    ...(isA11yDisabled && { 'aria-hidden': true, tabIndex: -1 }),
  };
  const content = (
    <>
      <PictureView {...picture} person={person} visualRefreshModifier={visualRefreshModifier} />
      {isEditable && size !== USER_PICTURE_SIZES.XX_LARGE && (
        <span className={classNames('c-user-picture-button__edit', size && `m-${size}`)}>
          <Icon icon="icon-edit" />
        </span>
      )}
    </>
  );

  if (isLink) {
    const open = (event: MouseEvent) => {
      if (!onClick) return;
      event.preventDefault();
      event.stopPropagation();
      onClick();
    };
    return (
      // biome-ignore lint/a11y/useValidAnchor: `onClick` opens the page that the owner has chosen.
      <a href="#" {...attributes} onClick={open}>
        {content}
      </a>
    );
  }
  return (
    <button type="button" {...attributes} onClick={onClick} onKeyDown={onKeyDown}>
      {content}
    </button>
  );
}
UserPictureButton.displayName = 'UserPictureButton';
