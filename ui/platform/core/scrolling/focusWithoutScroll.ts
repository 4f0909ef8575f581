import { Device } from '../shell/Device';
import { getScrollParent } from './getScrollParent';

let isFocusing = false;

/** Whether an element is just getting the focus from `focusWithoutScroll`, so that nothing may scroll. */
export const isFocusedWithoutScroll = () => isFocusing;

/** Focuses an element without scrolling to it. */
export function focusWithoutScroll(element: unknown) {
  if (!(element instanceof HTMLElement)) return;
  const focus = () => {
    isFocusing = true;
    element.focus({ preventScroll: true });
    isFocusing = false;
  };
  if (!Device.safari && !(Device.hybrid && Device.ios)) {
    focus();
    return;
  }

  const scrollParent = getScrollParent(element);
  if (scrollParent === document.body || scrollParent === element) {
    focus();
    return;
  }
  // Remembers the position, since Safari scrolls in spite of `preventScroll`, one frame later.
  const { scrollTop } = scrollParent;
  requestAnimationFrame(() => {
    focus();
    requestAnimationFrame(() => {
      scrollParent.scrollTop = scrollTop;
    });
  });
}
