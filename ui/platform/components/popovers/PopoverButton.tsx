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
  /** Explains the button when it is hovered. */
  tooltipText?: string;
  buttonClasses?: string;
  /** The icon before the label, and the one after it, which the content centres on. */
  iconName?: string;
  iconClasses?: string;
  /** Cancels the button's room at the edge of what it stands in. */
  ignorePaddingsMode?: keyof typeof OFFSET_MODIFIERS;
  disabled?: boolean;
  trackingId?: string;
}

interface OwnProps {
  isOpen: boolean;
  toggle: () => void;
  /** Brings the focus into the open content. */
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
        // The press is for the popover, which its tooltip would cover.
        endForComponents(event);
        tooltip.current?.close();
        // The second press of a double click would close what the first has opened.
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
