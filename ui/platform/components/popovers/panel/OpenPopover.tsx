import {
  FloatingPopover,
  type FloatingPopoverOwnerProps,
  type FloatingPopoverProps,
  type OpenPopoverProps,
} from './FloatingPopover';
import { PopoverAsPopup, type PopoverPopupProps } from './PopoverAsPopup';

export interface PopoverViewProps extends FloatingPopoverProps, PopoverPopupProps {}

/** An open popover: beside its anchor, or in a popup when there was no room. */
export function OpenPopover({
  isPopup,
  getDefaultAnchor,
  onNoRoom,
  ...props
}: PopoverViewProps & OpenPopoverProps & FloatingPopoverOwnerProps & { isPopup: boolean }) {
  if (isPopup) return <PopoverAsPopup {...props} />;
  return <FloatingPopover {...props} getDefaultAnchor={getDefaultAnchor} onNoRoom={onNoRoom} />;
}
