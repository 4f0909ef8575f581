import { type RefObject, useEffect } from 'react';
import { OutsideClickService } from '../../../core/dom/OutsideClickService';
import { WindowBlurService } from '../../../core/dom/WindowBlurService';
import { WindowResizeService } from '../../../core/dom/WindowResizeService';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { PORTAL_IDS } from '../../../core/UiConstants';

/** Resize events come in bursts. The popover closes this long after the first one, in ms. */
const RESIZE_DELAY = 50;

export interface PageClosingOptions {
  relativeTo?: Element | null;
  rootToIgnoreOutsideClick?: Element | null;
  isRestoreFocusOnCloseAfterScroll?: boolean;
  isRestoreFocusOnCloseAfterWindowBlur?: boolean;
  /** Whether the popover stays open if only the window's height changes, as with an on-screen keyboard. */
  isIgnoredClosePopupWhenHideKeyboard?: boolean;
  /** Whether the popover stays open if something scrolls that doesn't move its anchor `relativeTo`. */
  isOpenWhileOthersScroll?: boolean;
}

/** Closes a popover when the page is clicked, scrolled or resized, or, in a frame, loses the focus. */
export function usePageClosing(
  contentRef: RefObject<HTMLElement | null>,
  close: (restoreFocus?: boolean) => void,
  {
    relativeTo,
    rootToIgnoreOutsideClick,
    isRestoreFocusOnCloseAfterScroll = true,
    isRestoreFocusOnCloseAfterWindowBlur = true,
    isIgnoredClosePopupWhenHideKeyboard = false,
    isOpenWhileOthersScroll = false,
  }: PageClosingOptions,
) {
  const isInside = (target: EventTarget | null) =>
    contentRef.current !== null && isInPopover(target, contentRef.current);

  const handlePress = useEvent(({ target }: MouseEvent) => {
    const isIgnored = [relativeTo, rootToIgnoreOutsideClick].some((element) =>
      element?.contains(target as Node),
    );
    // Closes after the click has been handled, since a button that toggles the popover must find it open.
    if (!isIgnored && !isInside(target)) setTimeout(close);
  });
  const handleScroll = useEvent(({ target }: Event) => {
    // Ignores scrolling in the popover's own field, whose text can scroll while the user types.
    const isOwnField = target === relativeTo && target instanceof HTMLInputElement;
    if (isOwnField || isInside(target) || isAbovePopovers(target)) return;
    if (isOpenWhileOthersScroll && relativeTo && !(target as Node).contains(relativeTo)) return;
    close(isRestoreFocusOnCloseAfterScroll);
  });
  const handleBlur = useEvent(() => {
    if (window !== window.top) close(isRestoreFocusOnCloseAfterWindowBlur);
  });

  useEffect(() => {
    const content = contentRef.current;
    if (!content) return undefined;
    let width = window.innerWidth;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const handleResize = () => {
      const isSameWidth = width === window.innerWidth;
      width = window.innerWidth;
      // Whether the user needs the on-screen keyboard, which changes the window's height, in the popover.
      const hasFields = content.querySelector('input, textarea') !== null;
      if (isSameWidth && (hasFields || isIgnoredClosePopupWhenHideKeyboard)) return;
      timer ??= setTimeout(close, RESIZE_DELAY, true);
    };
    // Listens from the next frame on, since earlier scrolling is still reported in the current one.
    const frame = requestAnimationFrame(() =>
      document.body.addEventListener('scroll', handleScroll, { capture: true }),
    );
    OutsideClickService.subscribe(content, handlePress);
    WindowResizeService.subscribe(handleResize);
    WindowBlurService.subscribe(handleBlur);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
      document.body.removeEventListener('scroll', handleScroll, { capture: true });
      OutsideClickService.unsubscribe(content);
      WindowResizeService.unsubscribe(handleResize);
      WindowBlurService.unsubscribe(handleBlur);
    };
  }, [
    contentRef,
    close,
    handlePress,
    handleScroll,
    handleBlur,
    isIgnoredClosePopupWhenHideKeyboard,
  ]);
}

/** Elements above popovers that may belong to a popover: the drop-down lists of fields, and toasts. */
const ABOVE = `#${PORTAL_IDS.CONTROL_PORTAL}, #${PORTAL_IDS.TOAST_PORTAL}`;

/** Whether an element lies in the popover, or in another one that was opened from inside it. */
function isInPopover(target: EventTarget | null, content: Element) {
  if (!(target instanceof Element)) return false;
  let popover = closestPopover(target);
  while (popover && popover !== content) {
    const { popoverId } = popover.dataset;
    const placeholder = document.querySelector(`[data-popover-trigger-id="${popoverId}"]`);
    popover = placeholder && closestPopover(placeholder);
  }
  return popover === content;
}

function isAbovePopovers(target: EventTarget | null) {
  return target instanceof Element && target.closest(ABOVE) !== null;
}

function closestPopover(element: Element) {
  return element.closest<HTMLElement>('[data-component="simplePopover"]');
}
