import { localize } from '@tovu/i18n';
import { IconButton, type IconButtonProps } from './IconButton';
import { OFFSET_MODIFIERS } from './iconButtonModifiers';
import './texts';

interface AddButtonProps
  extends Pick<IconButtonProps, 'onClick' | 'isDisabled' | 'buttonRef' | 'trackingId' | 'attrs'> {
  label?: string;
  /** Lets the button stand at the very edge on that side. */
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
