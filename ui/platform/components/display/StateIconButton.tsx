import { joinClassNames } from '../../core/react/classNames';
import { IconButton, type IconButtonProps } from '../buttons/IconButton';

interface StateIconButtonProps
  extends Pick<
    IconButtonProps,
    'name' | 'iconName' | 'isDisabled' | 'onClick' | 'onKeyDown' | 'attrs' | 'title' | 'trackingId'
  > {
  /** A word beside the icon, for places in which that alone isn't understood. */
  label?: string;
  /** Shown when above 0. */
  counter?: number;
  unread?: boolean;
  /** One more modifier. */
  modifiers?: string;
}

/** An icon to press that shows how many things wait behind it, and whether some are unread. */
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
