import { Device } from '../shell/Device';
import { getScrollParent } from './getScrollParent';

/** Focuses an element without scrolling to it. */
export function focusWithoutScroll(element: unknown) {
  if (!(element instanceof HTMLElement)) return;
  const focus = () => element.focus({ preventScroll: true });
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
