import { type KeyboardEvent, type ReactNode, type Ref, useRef } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { endForComponents } from '../../core/react/endForComponents';
import { KEY_CODES } from '../../core/UiConstants';
import { IconButton } from '../buttons/IconButton';
import { OFFSET_MODIFIERS } from '../buttons/iconButtonModifiers';
import { Tooltip, type TooltipHandle } from './tooltips/Tooltip';

export interface PopoverButtonProps {
  /** The button's label, and the title when the content is shown as a popup. */
  label?: ReactNode;
  ariaLabel?: string;
  ariaLabelledBy?: string;
  isUseAriaLabelForTitle?: boolean;
  tooltipText?: string;
  buttonClasses?: string;
  /** The icon before the label. `iconClasses` sets the icon after it, on which the popover centres. */
  iconName?: string;
  iconClasses?: string;
  /** The sides on which the button's padding is offset, to align it with the edge of its container. */
  ignorePaddingsMode?: keyof typeof OFFSET_MODIFIERS;
  disabled?: boolean;
  trackingId?: string;
}

interface OwnProps {
  isOpen: boolean;
  toggle: () => void;
  /** Moves the focus into the content of the open popover. */
  enter: (event: { keyCode: number }) => void;
  buttonRef: Ref<HTMLButtonElement>;
  arrowRef: Ref<HTMLElement>;
}

/** The button that a popover belongs to. */
export function PopoverButton({
  label,
  ariaLabel,
  ariaLabelledBy,
  isUseAriaLabelForTitle = true,
  tooltipText,
  buttonClasses,
  iconName,
  iconClasses,
  ignorePaddingsMode,
  disabled = false,
  trackingId,
  isOpen,
  toggle,
  enter,
  buttonRef,
  arrowRef,
}: PopoverButtonProps & OwnProps) {
  const tooltip = useRef<TooltipHandle>(null);
  const handleKeyDown = (event: KeyboardEvent) => {
    const { TAB, DOWN_ARROW, UP_ARROW } = KEY_CODES;
    const isEntering = event.keyCode === TAB && !event.shiftKey && isOpen;
    if (!isEntering && event.keyCode !== DOWN_ARROW && event.keyCode !== UP_ARROW) return;
    event.stopPropagation();
    event.preventDefault();
    enter(event);
  };

  const isArrow = iconClasses === 'icon-field-dpd';
  const rightIconSize = isArrow ? 'm-smallest' : iconName && !label ? 'm-small' : undefined;
  const button = (
    <IconButton
      aria-haspopup
      aria-expanded={isOpen}
      ariaLabel={ariaLabel || undefined}
      ariaLabelledby={ariaLabelledBy}
      title={(isUseAriaLabelForTitle && !tooltipText && ariaLabel) || undefined}
      modifiers={joinClassNames(
        'm-dropdown-control',
        ignorePaddingsMode && OFFSET_MODIFIERS[ignorePaddingsMode],
        buttonClasses,
      )}
      iconName={iconName}
      rightIcon={{ iconName: iconClasses, modifiers: rightIconSize, iconRef: arrowRef }}
      isDisabled={disabled}
      trackingId={trackingId}
      buttonRef={buttonRef}
      onClick={(event) => {
        // Keeps the click from the button's tooltip, which would otherwise cover the opened popover.
        endForComponents(event);
        tooltip.current?.close();
        // Ignores the second click of a double click, which would close the popover again.
        if (!isOpen || event.detail < 2) toggle();
      }}
      onKeyDown={handleKeyDown}
    >
      {label}
    </IconButton>
  );
  if (!tooltipText) return button;
  return (
    <Tooltip ref={tooltip} text={tooltipText} isTabbable={false} isDisabled={isOpen}>
      {button}
    </Tooltip>
  );
}
