/*
 * Renders an `IconButton` with an arrow to the left or right. The direction picks both the icon
 * and the key of the default title. A `title` from the parent replaces that text unless it is null
 * or undefined, so an empty string stays empty.
 */
import { localize } from '@tovu/i18n';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from './IconButton';
import './texts';

const DIRECTIONS = { LEFT: 'LEFT', RIGHT: 'RIGHT' } as const;
const MODES = { SQUARE: 'SQUARE' } as const;
const LOOKS = {
  LEFT: { iconName: 'icon-back-link-arrow', text: 'actions.moveLeft' },
  RIGHT: { iconName: 'icon-link-arrow', text: 'actions.moveRight' },
};

interface SideArrowButtonProps
  extends Pick<IconButtonProps, 'isDisabled' | 'title' | 'onClick' | 'trackingId'> {
  direction: keyof typeof DIRECTIONS;
  mode?: keyof typeof MODES;
  buttonClasses?: ModifiersValue;
}

/** A button for moving an item, or scrolling, sideways. The parent component does so in `onClick`. */
export function SideArrowButton({
  direction,
  mode,
  buttonClasses,
  title,
  ...props
}: SideArrowButtonProps) {
  const look = LOOKS[direction];
  // The types rule out other directions, but an untyped caller can still pass one. Without this
  // check, it would fail on `look.iconName` with a less telling error.
  if (!look) throw new Error('SideArrowButton component must have a valid `direction` property.');
  return (
    <IconButton
      {...props}
      iconName={look.iconName}
      title={title ?? localize(look.text)}
      modifiers={joinClassNames({ 'm-square': mode === MODES.SQUARE }, buttonClasses)}
    />
  );
}
SideArrowButton.DIRECTIONS = DIRECTIONS;
SideArrowButton.MODES = MODES;
