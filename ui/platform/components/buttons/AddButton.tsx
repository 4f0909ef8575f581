import { localize } from '@tovu/i18n';
import { IconButton, type IconButtonProps } from './IconButton';
import { OFFSET_MODIFIERS } from './iconButtonModifiers';
import './texts';

interface AddButtonProps
  extends Pick<IconButtonProps, 'onClick' | 'isDisabled' | 'buttonRef' | 'trackingId' | 'attrs'> {
  label?: string;
  /** The side on which the button has no padding, so that it aligns with the edge of its container. */
  ignorePaddingsMode?: keyof typeof OFFSET_MODIFIERS;
}

export const AddButton = ({
  label = localize('actions.add'),
  ignorePaddingsMode,
  attrs,
  ...props
}: AddButtonProps) => (
  <IconButton
    {...props}
    iconName="icon-plus"
    modifiers={['m-small-icon', ignorePaddingsMode ? OFFSET_MODIFIERS[ignorePaddingsMode] : '']}
    attrs={{ title: label, ...attrs }}
  >
    {label}
  </IconButton>
);
