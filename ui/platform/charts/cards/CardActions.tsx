import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { MenuPopover, type MenuPopoverProps } from '../../components/popovers/menus/MenuPopover';
import type { MenuItem } from '../../components/popovers/menus/menuLevels';
import { ResizePanel } from '../../components/sections/ResizePanel';
import './CardActions.css';

interface CardActionsProps
  extends Pick<
      MenuPopoverProps,
      'ariaLabel' | 'disabled' | 'isUseAriaLabelForTitle' | 'trackingId'
    >,
    Pick<ComponentProps<typeof ResizePanel>, 'buttonsConfig' | 'isWidthResizeDisabled'> {
  /** Returns the items of the card's menu. `adjustSize` opens the panel for resizing the card. */
  listItems: (adjustSize: () => void) => readonly MenuItem[];
}

/** The menu of a card with a chart or pivot table, and the panel in which the user resizes the card. */
export function CardActions({
  listItems,
  buttonsConfig,
  isWidthResizeDisabled,
  disabled,
  ...menuProps
}: CardActionsProps) {
  const root = useRef<HTMLDivElement>(null);
  const opener = useRef<HTMLButtonElement>(null);
  const [isResizing, setIsResizing] = useState(false);
  useEffect(() => {
    // Scrolls to the panel for resizing, which may open below the visible part of a list of cards.
    if (isResizing) root.current?.lastElementChild?.scrollIntoView({ block: 'nearest' });
  }, [isResizing]);
  const menuItems = listItems(() => setIsResizing(true));
  return (
    <div ref={root} className="c-chart-card-menu">
      <MenuPopover
        {...menuProps}
        buttonRef={opener}
        iconClasses="icon-more-actions"
        disabled={disabled || !menuItems.length}
        menuItems={menuItems}
      />
      <ResizePanel
        isOpened={isResizing}
        openerRef={opener}
        isWidthResizeDisabled={isWidthResizeDisabled}
        buttonsConfig={buttonsConfig}
        onClose={() => setIsResizing(false)}
      />
    </div>
  );
}
