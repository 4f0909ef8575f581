import { joinClassNames } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';

interface StateIconButtonProps
  extends Pick<
    IconButtonProps,
    'name' | 'iconName' | 'isDisabled' | 'onClick' | 'onKeyDown' | 'attrs' | 'title' | 'trackingId'
  > {
  /** Shown when above 0. */
  counter?: number;
  unread?: boolean;
  /** One more modifier. */
  modifiers?: string;
}

/** An icon to press that shows how many things wait behind it, and whether some are unread. */
export function StateIconButton({
  counter = 0,
  unread,
  modifiers,
  ...props
}: StateIconButtonProps) {
  return (
    <IconButton
      {...props}
      modifiers={joinClassNames('m-state', unread ? 'm-unread' : '', modifiers)}
    >
      {counter > 0 && <span data-test="count">{counter}</span>}
    </IconButton>
  );
}
