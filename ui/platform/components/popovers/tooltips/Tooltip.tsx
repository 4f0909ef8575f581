import {
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  type RefObject,
  useImperativeHandle,
  useRef,
} from 'react';
import { endForComponents } from '../../../core/react/endForComponents';
import { useLongPress } from '../../../core/react/hooks/useLongPress';
import { Device } from '../../../core/shell/Device';
import { KEY_CODES } from '../../../core/UiConstants';
import { LazyTooltipPopover } from './LazyTooltipPopover';
import type { TooltipPopoverProps } from './TooltipPopover';
import { STYLE } from './tooltipConstants';
import { useTooltip } from './useTooltip';

export interface TooltipHandle {
  close(): void;
}

export interface TooltipProps
  extends Pick<
    TooltipPopoverProps,
    | 'text'
    | 'textTitle'
    | 'popupTitle'
    | 'contentStyle'
    | 'showCloseBtn'
    | 'isRestoreFocusOnCloseAfterScroll'
  > {
  /** What is explained. */
  children?: ReactNode;
  /** What the tooltip stands beside, when not beside its children. */
  relativeToElementRef?: RefObject<Element | null>;
  rootToIgnoreOutsideClickRef?: RefObject<Element | null>;
  /** The Tab key stops here; not needed around a button. */
  isTabbable?: boolean;
  /** On phones a long press opens it, so that a tap is left to the children. */
  isLongPress?: boolean;
  /** Once closed, keys open it again only after the focus has come back to it. */
  isTooltipDismissible?: boolean;
  isDisabled?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  ref?: Ref<TooltipHandle>;
}

/** Explains what it stands around, when that is hovered, pressed or entered. */
export function Tooltip({
  children,
  relativeToElementRef,
  rootToIgnoreOutsideClickRef,
  isTabbable = true,
  isLongPress = false,
  isTooltipDismissible = false,
  isDisabled = false,
  onOpen,
  onClose,
  ref,
  ...textProps
}: TooltipProps) {
  const isDismissed = useRef(false);
  const trigger = useRef<HTMLSpanElement>(null);
  const { isOpen, toggle, close, hoverHandlers, popoverProps } = useTooltip({
    isDisabled,
    onOpen,
    onClose() {
      isDismissed.current = true;
      onClose?.();
    },
  });
  useImperativeHandle(ref, () => ({ close }));

  const handleKeyDown = (event: KeyboardEvent) => {
    const isActivation = [KEY_CODES.ENTER, KEY_CODES.SPACE].includes(event.keyCode);
    // A button in the tooltip needs these keys for itself; its press arrives as a click.
    if (!isActivation || event.target !== event.currentTarget) return;
    if (isTooltipDismissible && isDismissed.current) return;
    event.stopPropagation();
    event.preventDefault();
    toggle();
  };
  const longPress = useLongPress(toggle);
  const triggerHandlers = {
    onFocus() {
      isDismissed.current = false;
    },
    ...(isLongPress && Device.mobile ? longPress : { onClick: toggle }),
    ...(!isLongPress && { onKeyDown: handleKeyDown }),
  };

  const rootHandlers = { onClick: endForComponents, ...(!Device.mobile && hoverHandlers) };

  return (
    <span className="c-tooltip" {...rootHandlers}>
      <span
        ref={trigger}
        className="c-tooltip__content"
        data-test="tooltip-content"
        tabIndex={isTabbable ? 0 : undefined}
        {...triggerHandlers}
      >
        {children}
      </span>
      {isOpen && (
        <LazyTooltipPopover
          {...textProps}
          {...popoverProps}
          relativeTo={relativeToElementRef?.current ?? trigger.current}
          rootToIgnoreOutsideClick={rootToIgnoreOutsideClickRef?.current}
        />
      )}
    </span>
  );
}
Tooltip.STYLE = STYLE;
