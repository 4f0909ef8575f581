/*
 * Renders one level of a menu as a `MenuList`: a back button if there is one, then the items. An
 * item with a component and no children is created as that component, and other items become
 * buttons that lead to another level. The view keeps no state; it reports presses through
 * `onGoForward` and `onGoBackward`, and its parent decides which level comes next.
 */
import { createElement, type MouseEvent, type RefObject } from 'react';
import { Button } from '../../buttons/Button';
import type { ButtonAttributes } from '../../buttons/ButtonProps';
import { MenuList } from './MenuList';
import type { MenuItem } from './menuLevels';

interface MenuViewProps {
  ariaLabel?: string;
  menuItems: readonly MenuItem[];
  hasGoBackButton: boolean;
  backButtonLabel?: string;
  onGoForward: (event: MouseEvent, key: string) => void;
  onGoBackward: (event: MouseEvent) => void;
  /**
   * Left out for a level that is sliding away, so that the parent's ref stays with the level that
   * arrives.
   */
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
      // The item's own `key` names a level and was taken out of `props`, so it can't replace the
      // index as React key. It is passed on as `data-menu`, by which the parent opens the level on
      // Right and finds the entry again on the way back.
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

const NAV_BUTTON_TYPE = { FORWARD: 'FORWARD', BACKWARD: 'BACKWARD' } as const;

/**
 * `setMenuRoles` recognizes these item classes and keeps such buttons out of a choice, so both
 * places must change together.
 */
const LOOKS = {
  FORWARD: { itemClass: 'menu-item-forward', icon: 'icon-link-arrow forward-icon' },
  BACKWARD: { itemClass: 'menu-item-backward', icon: 'icon-back-link-arrow backward-icon' },
};

interface NavButtonProps {
  type: keyof typeof NAV_BUTTON_TYPE;
  label?: string;
  subLabel?: string;
  onClick: (event: MouseEvent) => void;
  attributes?: ButtonAttributes;
  disabled?: boolean;
  trackingId?: string;
}

/** The entry of a menu that leads to another level. */
const NavButton = ({
  type,
  label,
  subLabel,
  onClick,
  attributes,
  disabled,
  trackingId,
}: NavButtonProps) => (
  <Button
    noPresetStyles
    className={LOOKS[type].itemClass}
    attrs={attributes}
    disabled={disabled}
    trackingId={trackingId}
    onClick={onClick}
  >
    <i className={LOOKS[type].icon} aria-hidden="true" />
    <span>{label}</span>
    {subLabel && <span className="menu-item-sub-label">{subLabel}</span>}
  </Button>
);
