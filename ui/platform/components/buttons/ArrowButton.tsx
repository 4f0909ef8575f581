/*
 * Looks up the icon and text for a direction and passes them to an `IconButton`. The exported
 * component is memoized and carries `DIRECTIONS`, so that callers can write
 * `ArrowButton.DIRECTIONS.UP`.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from './IconButton';
import './texts';

const DIRECTIONS = { UP: 'UP', DOWN: 'DOWN' } as const;
const LOOKS = {
  UP: { iconName: 'icon-field-up', text: 'actions.moveUp' },
  DOWN: { iconName: 'icon-field-dpd', text: 'actions.moveDown' },
};

interface ArrowButtonProps
  extends Pick<IconButtonProps, 'isDisabled' | 'title' | 'attrs' | 'onClick'> {
  direction: keyof typeof DIRECTIONS;
  buttonClasses?: ModifiersValue;
}

/** A button for moving an item of a list up or down. The parent component moves it in `onClick`. */
function MoveButton({ direction, title, buttonClasses, ...props }: ArrowButtonProps) {
  const look = LOOKS[direction];
  // Types don't hold at run time, so a wrong direction stops here with a clear message, before
  // `look.text` is read.
  if (!look) throw new Error('ArrowButton component must have a valid `direction` property.');
  const text = localize(look.text);
  return (
    <IconButton
      {...props}
      iconName={look.iconName}
      ariaLabel={text}
      title={title ?? text}
      modifiers={buttonClasses}
    />
  );
}
// React's tools then show the exported name.
MoveButton.displayName = 'ArrowButton';

export const ArrowButton = Object.assign(memo(MoveButton), { DIRECTIONS });
