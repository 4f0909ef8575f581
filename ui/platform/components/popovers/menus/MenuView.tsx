import { createElement, type MouseEvent, type RefObject } from 'react';
import { MenuList } from './MenuList';
import type { MenuItem } from './menuLevels';
import { NavButton } from './NavButton';

interface MenuViewProps {
  ariaLabel?: string;
  menuItems: readonly MenuItem[];
  hasGoBackButton: boolean;
  backButtonLabel?: string;
  onGoForward: (event: MouseEvent, key: string) => void;
  onGoBackward: (event: MouseEvent) => void;
  menuViewRef?: RefObject<HTMLUListElement | null>;
  menuViewClassName?: string;
}

/** One level of a menu. */
export const MenuView = ({
  ariaLabel,
  menuItems,
  hasGoBackButton,
  backButtonLabel,
  onGoForward,
  onGoBackward,
  menuViewRef,
  menuViewClassName,
}: MenuViewProps) => (
  <MenuList listRef={menuViewRef} listClasses={menuViewClassName} aria-label={ariaLabel}>
    {hasGoBackButton && (
      <NavButton type="BACKWARD" label={backButtonLabel} onClick={onGoBackward} />
    )}
    {menuItems.map(({ component, props: { key, ...props }, children }, index) => {
      if (component && !children?.length) return createElement(component, { key: index, ...props });
      const { label, subLabel, disabled, trackingId } = props;
      return (
        <NavButton
          key={index}
          type="FORWARD"
          label={label}
          subLabel={subLabel}
          disabled={disabled}
          trackingId={trackingId}
          attributes={{ 'data-menu': key }}
          onClick={(event) => onGoForward(event, String(key))}
        />
      );
    })}
  </MenuList>
);
