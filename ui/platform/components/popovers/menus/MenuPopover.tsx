import type { Ref } from 'react';
import { Popover, type PopoverProps } from '../Popover';
import type { PopoverHandle } from '../panel/SimplePopover';
import { MenuPopoverContent } from './MenuPopoverContent';
import type { MenuItems } from './menuLevels';

export interface MenuPopoverProps extends Omit<PopoverProps, 'children' | 'ref'> {
  menuItems: MenuItems;
  isCapitalizeItems?: boolean;
  /** Whether nothing is rendered if `menuItems` is an empty list. A function counts as not empty. */
  hideIfEmpty?: boolean;
  innerRef?: Ref<PopoverHandle>;
}

/** A button that opens a menu, whose items can lead to further levels of the menu. */
export function MenuPopover({
  menuItems,
  isCapitalizeItems = true,
  hideIfEmpty = false,
  innerRef,
  ariaLabel,
  ...popoverProps
}: MenuPopoverProps) {
  if (hideIfEmpty && typeof menuItems !== 'function' && !menuItems.length) return null;
  return (
    <Popover isAlignedWithButton {...popoverProps} ariaLabel={ariaLabel} ref={innerRef}>
      <MenuPopoverContent
        menuItems={menuItems}
        isCapitalizeItems={isCapitalizeItems}
        ariaLabel={ariaLabel}
      />
    </Popover>
  );
}
