/*
 * Draws a menu row with an icon, a label and an optional second text. `type` only picks the row's
 * class and icon; the press, the disabled state and the tracking are handed to `Button`, so the
 * change of level is up to the owner's `onClick`.
 */
import type { MouseEvent } from 'react';
import { Button } from '../../buttons/Button';
import type { ButtonAttributes } from '../../buttons/ButtonProps';

export const NAV_BUTTON_TYPE = { FORWARD: 'FORWARD', BACKWARD: 'BACKWARD' } as const;

/**
 * Needs an entry for each key of `NAV_BUTTON_TYPE`, since `LOOKS[type]` is read without a
 * fallback.
 */
const LOOKS = {
  FORWARD: { itemClass: 'menu-item-forward', icon: 'icon-link-arrow forward-icon' },
  BACKWARD: { itemClass: 'menu-item-backward', icon: 'icon-back-link-arrow backward-icon' },
};

interface NavButtonProps {
  type: keyof typeof NAV_BUTTON_TYPE;
  label?: string;
  /**
   * Left out of the row when empty, while the label's span is rendered even without a label.
   */
  subLabel?: string;
  onClick: (event: MouseEvent) => void;
  attributes?: ButtonAttributes;
  disabled?: boolean;
  trackingId?: string;
}

/** The entry of a menu that leads to another level. */
export const NavButton = ({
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
