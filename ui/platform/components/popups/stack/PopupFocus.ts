import { findFocusableItems, getActiveElement } from '../../../core/dom/domUtils';
import { findFocusableBeside } from '../../../core/dom/findFocusableBeside';
import { focusWithoutScroll } from '../../../core/scrolling/focusWithoutScroll';
import { Device } from '../../../core/shell/Device';

/** Marks the element that gets the focus back when the popup, panel or popover above it closes. */
const MARKER = 'data-last-focused';

let markCount = 0;

/** Marks the focused element as the one that gets the focus back. Returns a function that undoes this. */
export function markFocus() {
  const mark = String(++markCount);
  getActiveElement().setAttribute(MARKER, mark);
  return () => document.querySelector(`[${MARKER}="${mark}"]`)?.removeAttribute(MARKER);
}

/** Whether a panel that has just loaded may take the focus, as the user hasn't moved it elsewhere. */
export function isFocusWaiting() {
  const holder = getActiveElement();
  return holder === document.body || holder.hasAttribute(MARKER);
}

/** Removes the marks of elements that would get the focus back, in a container or on the whole page. */
export function clearFocusMarkers(container?: string | Element | null) {
  const place = typeof container === 'string' ? document.querySelector(container) : container;
  for (const element of (place ?? document).querySelectorAll(`[${MARKER}]`)) {
    element.removeAttribute(MARKER);
  }
}

/** Returns the focus to the element that was marked last and is still on the page. */
export function restoreMarkedFocus() {
  const element = findNewestMarked(document);
  element?.removeAttribute(MARKER);
  // If the element is disabled, as a save button is after saving, focuses one beside it.
  focusWithoutScroll(element?.matches(':disabled') ? findFocusableBeside(element) : element);
}

/** Lets another element get the focus back instead of one that is about to leave the page. */
export function passFocusMark(leaving: Element, heir?: Element | null) {
  const selector = `[${MARKER}]`;
  const marked = leaving.matches(selector) ? leaving : leaving.querySelector(selector);
  const mark = marked?.getAttribute(MARKER);
  if (mark) heir?.setAttribute(MARKER, mark);
}

/** The element that was marked last to get the focus back. Earlier marks may be out of date. */
function findNewestMarked(container: ParentNode) {
  // Skips popups that are sliding away, since they take no focus.
  const marked = [...container.querySelectorAll<HTMLElement>(`[${MARKER}]:not([inert] *)`)];
  const getMark = (element: HTMLElement) => Number(element.getAttribute(MARKER));
  return marked.sort((a, b) => getMark(b) - getMark(a))[0];
}

/** The element that opened the popovers around an element, or the element itself. */
function findPopoverOpener(element: Element): Element {
  const popover = element.closest<HTMLElement>('[data-popover-id]');
  const place = document.querySelector(`[data-popover-trigger-id="${popover?.dataset.popoverId}"]`);
  return place ? findPopoverOpener(place) : element;
}

/** Sets the focus in one popup, and remembers where it was. */
export class PopupFocus {
  /** The attribute that marks which element in this popup gets the focus back. Each popup has its own. */
  private readonly marker: string;
  /** Whether an element outside the popup had the focus when the next popup opened. */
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

  /** Returns the focus to where it was in the popup, or sets it to the first element that takes it. */
  initFocus() {
    const popup = this.getPopup();
    if (!popup) return;
    const marked = this.findMarked() ?? findNewestMarked(popup);
    if (marked) {
      marked.removeAttribute(this.marker);
      this.restoreFocus(marked);
      return;
    }
    // Leaves the focus in a form that has already focused its first field.
    if (popup.contains(document.activeElement) && document.activeElement !== popup) return;
    // Makes the popup focusable, so that it receives keys while its content is still loading.
    popup.tabIndex = -1;
    (findFocusableItems(popup)[0] ?? popup).focus();
  }

  /** Focuses an element without opening the on-screen keyboard. */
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

  /** Whether an element is in the popup, or in a menu that was opened from it. */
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
