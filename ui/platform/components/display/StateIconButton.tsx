import { joinClassNames } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';

interface StateIconButtonProps
  extends Pick<
    IconButtonProps,
    'name' | 'iconName' | 'isDisabled' | 'onClick' | 'onKeyDown' | 'attrs' | 'title' | 'trackingId'
  > {
  /** Text beside the icon, for places where the icon alone isn't clear. */
  label?: string;
  /** The number of items that the button leads to. Visible if it is greater than 0. */
  counter?: number;
  unread?: boolean;
  modifiers?: string;
}

/** An icon button that shows a number of items, and whether some of them are unread. */
export function StateIconButton({
  label,
  counter = 0,
  unread,
  modifiers,
  ...props
}: StateIconButtonProps) {
  const count = counter > 0 && <span data-test="count">{counter}</span>;
  return (
    <IconButton
      {...props}
      modifiers={joinClassNames('m-state', unread ? 'm-unread' : '', modifiers)}
    >
      {label ? (
        <>
          {label} {count}
        </>
      ) : (
        count
      )}
    </IconButton>
  );
}
