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
  /** Classes of the root element. */
  dropdownClasses?: string;
  className?: string;
  /** Stands flush with the button, and not centred on its arrow. */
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
  // A table has one in each row, and few are ever opened. Owners that refer to the panel may open it themselves.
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
    // So that the focus also finds its way back here from a popup that the content opens.
    button.current?.focus();
    const popups = isPopupVisible() ? `#${PORTAL_IDS.POPUP_PORTAL}` : undefined;
    // The panel beside the page still has to give the focus back to what opened it.
    clearFocusMarkers(button.current?.closest('.c-global-panel') ?? popups);
    markFocus();
    open();
  };

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: it only keeps presses to itself.
    // biome-ignore lint/a11y/noStaticElementInteractions: the same.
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
