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
  /** The content that the tooltip explains. */
  children?: ReactNode;
  /** The element beside which the tooltip is shown. By default, the children. */
  relativeToElementRef?: RefObject<Element | null>;
  rootToIgnoreOutsideClickRef?: RefObject<Element | null>;
  /** Whether the tooltip's children are a tab stop. Not needed around a button. */
  isTabbable?: boolean;
  /** Whether a long press opens the tooltip on phones, so that a tap is left to the children. */
  isLongPress?: boolean;
  /** Whether keys can open a closed tooltip again only after the children have lost and regained the focus. */
  isTooltipDismissible?: boolean;
  isDisabled?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  ref?: Ref<TooltipHandle>;
}

/** Explains its children when they are hovered or clicked, or when the user presses Enter or Space. */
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
    // Ignores keys on a button in the children, since its click then opens the tooltip.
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
