/*
 * Wraps `IconButton` with a fixed icon and with a localized text that serves as both name and
 * tooltip unless the caller gives others.
 */
import { localize } from '@tovu/i18n';
import { joinClassNames } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from './IconButton';
import './texts';

interface CloseIconButtonProps
  extends Pick<
    IconButtonProps,
    'ariaLabel' | 'title' | 'onClick' | 'modifiers' | 'onKeyDown' | 'trackingId' | 'ref'
  > {
  isWhiteText?: boolean;
}

export function CloseIconButton({
  isWhiteText = false,
  ariaLabel = localize('actions.close'),
  title = localize('actions.close'),
  modifiers,
  ...props
}: CloseIconButtonProps) {
  // Joined to a string first, so that `includes` works for whichever form the caller used. With
  // "m-large-font" the button gets no "m-small-icon"; without it, it does.
  const given = joinClassNames(modifiers);
  return (
    <IconButton
      {...props}
      iconName="icon-waived"
      ariaLabel={ariaLabel}
      title={title}
      modifiers={joinClassNames(
        'm-close-button',
        { 'm-cm-dark': isWhiteText, 'm-small-icon': !given.includes('m-large-font') },
        given,
      )}
    />
  );
}
