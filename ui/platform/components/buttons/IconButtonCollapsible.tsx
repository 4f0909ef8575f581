import type { ReactNode } from 'react';
import { IconButton, type IconButtonProps } from './IconButton';
import type { IconSpecification } from './iconButtonIconProps';
import { isPushButton } from './withNoPresetStylesChildren';

interface IconButtonCollapsibleProps
  extends Pick<IconButtonProps, 'onClick' | 'trackingId' | 'aria-busy'> {
  title?: ReactNode;
  count?: number;
  unread?: boolean;
  icon?: IconSpecification;
  disabled?: boolean;
}

/** An icon button as a menu entry: the icon with its name and a number, such as "Notes (3)". */
export const IconButtonCollapsible = ({
  title,
  count,
  unread = false,
  icon,
  disabled,
  ...props
}: IconButtonCollapsibleProps) => (
  <IconButton
    {...props}
    iconName={icon}
    isDisabled={disabled}
    modifiers={{ 'btn-iconed': true, 'm-marked': unread }}
  >
    {count && typeof title === 'string' ? `${title} (${count})` : title}
  </IconButton>
);

/** Converts a push button with an icon to a menu entry. Other elements stay as they are. */
IconButtonCollapsible.convert = (element: ReactNode) => {
  if (!isPushButton(element) || !element.props.iconClasses) return element;
  const { label, children, iconClasses, onClick, disabled, trackingId } = element.props;
  const isBusy = element.props['aria-busy'];
  return (
    <IconButtonCollapsible
      key={element.key ?? undefined}
      // biome-ignore lint/complexity/noUselessFragments: as a fragment, the label is capitalized in every menu.
      title={<>{label || children}</>}
      icon={iconClasses}
      onClick={onClick}
      disabled={disabled}
      trackingId={trackingId}
      aria-busy={isBusy}
    />
  );
};
