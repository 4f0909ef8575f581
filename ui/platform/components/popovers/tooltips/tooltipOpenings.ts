import { type RefObject, useEffect } from 'react';
import { dispatchEvent } from '../../../core/dom/domUtils';
import { WindowResizeService } from '../../../core/dom/WindowResizeService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { POPUP_OPEN_EVENT, TOOLTIP_OPEN_EVENT } from '../../../core/UiConstants';
import type { PopoverHandle } from '../panel/SimplePopover';

/** The pause after the last resize event, in ms, that ends a resize. */
const RESIZE_END = 100;

/** One tooltip is open at a time, and none under a popup other than its own. */
export function useOtherOpenings(popover: RefObject<PopoverHandle | null>) {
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
 * A resize closes what floats. If it was over before that, as when a phone is turned, the tooltip
 * comes back at its new place.
 */
export function useReopenAfterResize(onReopen?: () => void) {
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
