import { localize } from '@tovu/i18n';
import { useIsCompact } from '../density/useDensity';
import { IconButton, type IconButtonProps } from './IconButton';
import './texts';

interface EyeIconButtonProps
  extends Pick<IconButtonProps, 'onClick' | 'onBlur' | 'ariaLabel' | 'trackingId'> {
  isCanMask?: boolean;
  /** Whether the sensitive value that the button shows and masks is masked now. */
  isMaskIconToggle?: boolean;
  isInsideFormControl?: boolean;
}

/** A button for showing and masking a sensitive value. The parent component does so in `onClick`. */
export function EyeIconButton({
  isCanMask = false,
  isMaskIconToggle = true,
  isInsideFormControl = false,
  ariaLabel,
  ...props
}: EyeIconButtonProps) {
  const iconSize = useIsCompact() ? 'm-small-icon' : 'm-big-icon';
  return (
    <IconButton
      {...props}
      iconName={isMaskIconToggle ? 'icon-unread' : 'icon-eye'}
      ariaLabel={ariaLabel ?? localize(isMaskIconToggle ? 'core.icons.mask' : 'core.icons.show')}
      aria-pressed={!isMaskIconToggle}
      isDisabled={!isCanMask}
      modifiers={isInsideFormControl ? ['m-compact', iconSize] : 'm-small-items'}
    />
  );
}
