/*
 * Renders the button that opens a split button's menu, and the menu itself in a popover placed
 * relative to that button. Whether the menu is open is known only here; the looks that use this
 * component supply just classes, ids and entries.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ignoreWhileBusy } from '../buttons/ignoreWhileBusy';
import { Icon } from '../icons/Icon';
import { ActionsList } from '../popovers/menus/ActionsList';
import { SimplePopover } from '../popovers/panel/SimplePopover';
import { NewBrandingOff } from '../theming/themeSurfaces';

interface SplitButtonMenuProps {
  /**
   * Used three times: as the tooltip, as the accessible name of the button, which shows only an
   * icon, and as the name of the menu.
   */
  title: string;
  className: string;
  trackingId?: string;
  isDisabled?: boolean;
  isBusy?: boolean;
  children?: ReactNode;
}

/** The small half of a split button, and the menu that it opens. */
export function SplitButtonMenu({
  title,
  className,
  trackingId,
  isDisabled,
  isBusy,
  children,
}: SplitButtonMenuProps) {
  // Still null during the first render, which does no harm as the menu starts closed. The render
  // that opens it finds the button here.
  const toggle = useRef<HTMLButtonElement>(null);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <button
        ref={toggle}
        type="button"
        className={className}
        title={title}
        aria-label={title}
        aria-haspopup
        aria-expanded={isOpen}
        disabled={isDisabled}
        aria-busy={isBusy}
        onClickCapture={ignoreWhileBusy}
        data-tracking-id={trackingId}
        onClick={() => setIsOpen(!isOpen)}
      >
        <Icon icon="icon-field-dpd" />
      </button>
      <NewBrandingOff>
        <SimplePopover
          isOpen={isOpen}
          relativeTo={toggle.current}
          isScrollLargeContent
          onClose={() => setIsOpen(false)}
        >
          <ActionsList ariaLabel={title}>{children}</ActionsList>
        </SimplePopover>
      </NewBrandingOff>
    </>
  );
}
