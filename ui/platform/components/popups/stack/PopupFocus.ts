import { findFocusableItems, getActiveElement } from '../../../core/dom/domUtils';
import { findFocusableBeside } from '../../../core/dom/findFocusableBeside';
import { focusWithoutScroll } from '../../../core/scrolling/focusWithoutScroll';
import { Device } from '../../../core/shell/Device';

/** Marks what gets the focus back when what lies above it has gone. */
const MARKER = 'data-last-focused';

let markCount = 0;

/** Remembers what holds the focus on the page, and returns the function that forgets it. */
export function markFocus() {
  const mark = String(++markCount);
  getActiveElement().setAttribute(MARKER, mark);
  return () => document.querySelector(`[${MARKER}="${mark}"]`)?.removeAttribute(MARKER);
}

/** Whether the focus is still where it was marked, or nowhere: nobody has gone on elsewhere. */
export function isFocusWaiting() {
  const holder = getActiveElement();
  return holder === document.body || holder.hasAttribute(MARKER);
}

/** Forgets what was remembered inside a container, or on the whole page. */
export function clearFocusMarkers(container?: string | Element | null) {
  const place = typeof container === 'string' ? document.querySelector(container) : container;
  for (const element of (place ?? document).querySelectorAll(`[${MARKER}]`)) {
    element.removeAttribute(MARKER);
  }
}

/** Gives the focus back to what was remembered last and is still there. */
export function restoreMarkedFocus() {
  const element = findNewestMarked(document);
  element?.removeAttribute(MARKER);
  // After a save its button is often off.
  focusWithoutScroll(element?.matches(':disabled') ? findFocusableBeside(element) : element);
}

/** Lets another element get the focus back in place of what is about to leave the page. */
export function passFocusMark(leaving: Element, heir?: Element | null) {
  const selector = `[${MARKER}]`;
  const marked = leaving.matches(selector) ? leaving : leaving.querySelector(selector);
  const mark = marked?.getAttribute(MARKER);
  if (mark) heir?.setAttribute(MARKER, mark);
}

/** What was marked before may be gone or out of date: a menu marks its button, and the menu's entry opens a popup. */
function findNewestMarked(container: ParentNode) {
  // A popup that is sliding away is still there, but takes no focus.
  const marked = [...container.querySelectorAll<HTMLElement>(`[${MARKER}]:not([inert] *)`)];
  const getMark = (element: HTMLElement) => Number(element.getAttribute(MARKER));
  return marked.sort((a, b) => getMark(b) - getMark(a))[0];
}

/** The place on the page from which the popovers around an element were opened, or the element itself. */
function findPopoverOpener(element: Element): Element {
  const popover = element.closest<HTMLElement>('[data-popover-id]');
  const place = document.querySelector(`[data-popover-trigger-id="${popover?.dataset.popoverId}"]`);
  return place ? findPopoverOpener(place) : element;
}

/** Where the focus is, and was, in one popup. */
export class PopupFocus {
  /** The popup's own marker, so that popups don't take one another's. */
  private readonly marker: string;
  /** Something else held the focus when it was marked last. */
  wasOutside = false;

  constructor(private readonly popupId: string) {
    this.marker = `${MARKER}${popupId.replace(/[^\w-]/g, '_')}`;
  }

  addFocusReturnMarker() {
    this.findMarked()?.removeAttribute(this.marker);
    const isInside = this.holdsFocus();
    if (isInside) getActiveElement().setAttribute(this.marker, '');
    this.wasOutside = !isInside && getActiveElement() !== document.body;
  }

  /** Back to where it was in the popup, at first to the first place that takes it. */
  initFocus() {
    const popup = this.getPopup();
    if (!popup) return;
    const marked = this.findMarked() ?? findNewestMarked(popup);
    if (marked) {
      marked.removeAttribute(this.marker);
      this.restoreFocus(marked);
      return;
    }
    // A form may have put it into its first field.
    if (popup.contains(document.activeElement) && document.activeElement !== popup) return;
    // Content that is still loading takes no focus yet. Keys must reach the popup all the same.
    popup.tabIndex = -1;
    (findFocusableItems(popup)[0] ?? popup).focus();
  }

  /** Doesn't bring up the on-screen keyboard. */
  restoreFocus(element: HTMLElement) {
    const isKeyboardKept =
      Device.mobile && element instanceof HTMLInputElement && !element.readOnly;
    if (isKeyboardKept) {
      element.readOnly = true;
      setTimeout(() => {
        element.readOnly = false;
      });
    }
    element.focus();
  }

  holdsFocus() {
    return this.holds(getActiveElement());
  }

  /** Also in a menu that was opened from it. */
  holds(element: Element) {
    return Boolean(this.getPopup()?.contains(findPopoverOpener(element)));
  }

  private getPopup() {
    return document.getElementById(this.popupId);
  }

  private findMarked() {
    return document.querySelector<HTMLElement>(`[${this.marker}]`);
  }
}
