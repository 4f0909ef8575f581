import { type Ref, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { endForComponents } from '../../core/react/endForComponents';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { PORTAL_IDS } from '../../core/UiConstants';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { isPopupVisible } from '../popups/stack/openPopups';
import { clearFocusMarkers, markFocus } from '../popups/stack/PopupFocus';
import { PopoverButton, type PopoverButtonProps } from './PopoverButton';
import { type PopoverHandle, SimplePopover, type SimplePopoverProps } from './panel/SimplePopover';
import './Popover.css';

type PanelProps = Omit<
  SimplePopoverProps,
  'ref' | 'className' | 'supportingRelativeTo' | 'role' | 'ariaLabelledList'
>;

export interface PopoverProps extends PopoverButtonProps, Omit<PanelProps, 'label'> {
  buttonRef?: Ref<HTMLButtonElement>;
  /** Classes of the element around the popover's button. */
  dropdownClasses?: string;
  className?: string;
  /** Whether the popover is aligned with its button's edge, not centred on the button's arrow. */
  isAlignedWithButton?: boolean;
  ref?: Ref<PopoverHandle>;
}

/** A button that opens a panel of content beside it. */
export function Popover({
  label,
  ariaLabel,
  ariaLabelledBy,
  isUseAriaLabelForTitle,
  tooltipText,
  buttonClasses,
  iconName,
  iconClasses,
  ignorePaddingsMode,
  disabled,
  trackingId,
  buttonRef,
  dropdownClasses,
  className,
  isAlignedWithButton = false,
  isOpen: wantedIsOpen = false,
  onOpen,
  onClose,
  relativeTo,
  ref,
  ...panelProps
}: PopoverProps) {
  const [isOpen, setIsOpen] = useFollowedValue(wantedIsOpen);
  const [button, setButton] = useSharedRef(buttonRef);
  const [panel, setPanel] = useSharedRef(ref);
  const arrow = useRef<HTMLElement>(null);
  // Whether the panel is mounted, which happens late, since a table may have many popovers.
  const hasPanel = useRef(false);
  hasPanel.current ||= isOpen || Boolean(ref);

  const open = () => {
    if (isOpen) return;
    setIsOpen(true);
    onOpen?.();
  };
  const close = () => {
    if (!isOpen) return;
    setIsOpen(false);
    onClose?.();
  };
  const toggle = () => {
    if (isOpen) {
      close();
      return;
    }
    // Lets the focus return to the button, also from a popup that the content opens.
    button.current?.focus();
    const popups = isPopupVisible() ? `#${PORTAL_IDS.POPUP_PORTAL}` : undefined;
    // In a side panel, removes only the marks inside it: the panel needs the one outside when it closes.
    clearFocusMarkers(button.current?.closest('.c-global-panel') ?? popups);
    markFocus();
    open();
  };

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: only stops clicks from bubbling.
    // biome-ignore lint/a11y/noStaticElementInteractions: only stops clicks from bubbling.
    <div
      className={classNames(
        'portal-dropdown',
        dropdownClasses,
        label ? 'labelled' : '',
        useColorModeModifier(),
        className,
      )}
      onClick={endForComponents}
    >
      <PopoverButton
        label={label}
        ariaLabel={ariaLabel}
        ariaLabelledBy={ariaLabelledBy}
        isUseAriaLabelForTitle={isUseAriaLabelForTitle}
        tooltipText={tooltipText}
        buttonClasses={buttonClasses}
        iconName={iconName}
        iconClasses={iconClasses}
        ignorePaddingsMode={ignorePaddingsMode}
        disabled={disabled}
        trackingId={trackingId}
        isOpen={isOpen}
        toggle={toggle}
        enter={(event) => panel.current?.focusContent(event)}
        buttonRef={setButton}
        arrowRef={arrow}
      />
      {hasPanel.current && (
        <SimplePopover
          {...panelProps}
          ref={setPanel}
          label={label || ariaLabel}
          isOpen={isOpen}
          onOpen={open}
          onClose={close}
          relativeTo={relativeTo ?? button.current}
          supportingRelativeTo={isAlignedWithButton ? undefined : arrow.current}
        />
      )}
    </div>
  );
}
