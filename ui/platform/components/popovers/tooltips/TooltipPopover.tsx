import { $theme } from '@tovu/runtime';
import { type ReactNode, type Ref, type RefObject, useEffect } from 'react';
import { classNames, dispatchEvent } from '../../../core/dom/domUtils';
import { WindowResizeService } from '../../../core/dom/WindowResizeService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import { POPUP_OPEN_EVENT, PORTAL_IDS, TOOLTIP_OPEN_EVENT } from '../../../core/UiConstants';
import { isDarkColor } from '../../../runtime/theme/colorUtils';
import { PopupWrapper } from '../../popups/PopupWrapper';
import { useCurrentTheme } from '../../theming/useCurrentTheme';
import { type PopoverHandle, SimplePopover } from '../panel/SimplePopover';
import { TooltipPopoverContent } from './TooltipPopoverContent';
import {
  MESSAGE_POSITION_PRIORITIES,
  STYLE,
  TOOLTIP_ARIA_IDS,
  TOOLTIP_POSITION_PRIORITIES,
  type TooltipStyle,
} from './tooltipConstants';
import './TooltipPopover.css';

export interface TooltipPopoverProps {
  text: ReactNode;
  textTitle?: string;
  /** The title of the tooltip when it is shown as a popup. By default, this is `textTitle`. */
  popupTitle?: string;
  isOpen: boolean;
  onClose: () => void;
  /** Called when the tooltip should open again, after a short resize has closed it. */
  onReopen?: () => void;
  relativeTo?: Element | null;
  rootToIgnoreOutsideClick?: Element | null;
  contentStyle?: TooltipStyle;
  showCloseBtn?: boolean;
  isRestoreFocusOnCloseAfterScroll?: boolean;
  /** Leaves the focus where it is when the tooltip opens. */
  isFocusKept?: boolean;
  className?: string;
  isNotchHidden?: boolean;
  ref?: Ref<PopoverHandle>;
}

/** The panel of a tooltip, rendered while the tooltip is open. */
export function TooltipPopover({
  text,
  textTitle,
  popupTitle = textTitle,
  relativeTo,
  contentStyle = STYLE.DEFAULT,
  showCloseBtn,
  isFocusKept,
  onReopen,
  ref,
  ...popoverProps
}: TooltipPopoverProps) {
  const [popover, setPopover] = useSharedRef(ref);
  useOtherOpenings(popover);
  useReopenAfterResize(onReopen);

  // The theme inside a popover has no colours, so a tooltip there uses those of the page's theme.
  const { secondaryColor = $theme.get().main?.secondaryColor } = useCurrentTheme().main ?? {};
  const isDefault = contentStyle === STYLE.DEFAULT;
  const isMessage = contentStyle === STYLE.ERROR || contentStyle === STYLE.WARNING;
  return (
    <SimplePopover
      {...popoverProps}
      ref={setPopover}
      portalId={PORTAL_IDS.TOOLTIP_PORTAL}
      positionPriorities={isMessage ? MESSAGE_POSITION_PRIORITIES : TOOLTIP_POSITION_PRIORITIES}
      relativeTo={relativeTo}
      supportingRelativeTo={relativeTo}
      isIncludePaddings={false}
      isAlignByBorders={false}
      popoverClasses={classNames('c-tooltip-popover', {
        [`m-style-${contentStyle}`]: !isDefault,
        'm-cm-dark': isDefault && isDarkColor(secondaryColor),
      })}
      role="dialog"
      ariaLabelledList={classNames(textTitle && TOOLTIP_ARIA_IDS.TITLE, TOOLTIP_ARIA_IDS.TEXT)}
      renderPopupView={() => <TooltipPopoverPopupView text={text} title={popupTitle} />}
    >
      <TooltipPopoverContent
        text={text}
        textTitle={textTitle}
        showCloseBtn={showCloseBtn}
        isFocusKept={isFocusKept}
      />
    </SimplePopover>
  );
}
TooltipPopover.STYLE = STYLE;

/** A resize has ended if no further event follows within this time, in ms. */
const RESIZE_END = 100;

/** Closes the tooltip when another tooltip or a popup opens, unless the popup is the tooltip's own. */
function useOtherOpenings(popover: RefObject<PopoverHandle | null>) {
  useEffect(() => {
    const handleOpening = () => {
      if (!popover.current?.isOpenedAsPopup()) popover.current?.close();
    };
    dispatchEvent({ name: TOOLTIP_OPEN_EVENT });
    document.addEventListener(POPUP_OPEN_EVENT, handleOpening);
    document.addEventListener(TOOLTIP_OPEN_EVENT, handleOpening);
    return () => {
      document.removeEventListener(POPUP_OPEN_EVENT, handleOpening);
      document.removeEventListener(TOOLTIP_OPEN_EVENT, handleOpening);
    };
  }, [popover]);
}

/**
 * Resizing the window closes popovers. If the resize has ended before that, as when a phone is turned, the
 * tooltip opens again at its new position.
 */
function useReopenAfterResize(onReopen?: () => void) {
  const reopen = useEvent(() => onReopen?.());
  useEffect(() => {
    let isClosed = false;
    let wasOpen = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const finish = () => {
      timer = undefined;
      if (!isClosed) return;
      WindowResizeService.unsubscribe(handleResize);
      if (wasOpen) reopen();
    };
    const handleResize = () => {
      wasOpen = !isClosed;
      clearTimeout(timer);
      timer = setTimeout(finish, RESIZE_END);
    };
    WindowResizeService.subscribe(handleResize);
    return () => {
      isClosed = true;
      if (!timer) WindowResizeService.unsubscribe(handleResize);
    };
  }, [reopen]);
}

interface TooltipPopoverPopupViewProps {
  text: ReactNode;
  title?: string;
  /** Closes the popup, which sets this prop itself. */
  close?: () => void;
}

/** The popup that holds an explanation when there is no room beside what it explains. */
const TooltipPopoverPopupView = ({ text, title, close }: TooltipPopoverPopupViewProps) => (
  <PopupWrapper
    width={PopupWrapper.WIDTH.SMALL}
    labelledby={title ? undefined : TOOLTIP_ARIA_IDS.TEXT}
    onClose={() => close?.()}
  >
    <PopupWrapper.Header title={title} />
    <PopupWrapper.Body>
      <div id={TOOLTIP_ARIA_IDS.TEXT}>{text}</div>
    </PopupWrapper.Body>
  </PopupWrapper>
);
