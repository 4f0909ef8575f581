/*
 * Keeps the Tab key inside a popup's dialog and passes Escape on to a listener. Between subscribe
 * and unSubscribe, a handler on the popup wraps the focus at both ends of the dialog, while
 * handlers on the window remember the last focused place and pick up a Tab that reaches the body
 * after the focus was lost. Without an element that has a dialog role, Tab is left to the browser.
 */
import { findFocusableItems } from '../../../core/dom/domUtils';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { KEY_CODES } from '../../../core/UiConstants';
import { openLayer } from './layers';

/** The keys of one popup: Escape, and Tab, which stays in its dialog. */
export class PopupKeyboardEvents {
  private closeLayer?: () => void;
  /** The last position of the focus, if it was in the popup. A range outlasts a removed element. */
  private lastPlace?: Range;
  private handleEsc = () => {};

  constructor(private readonly element: HTMLElement) {}

  onEsc(listener: () => void) {
    this.handleEsc = listener;
  }

  subscribe() {
    if (this.closeLayer) return;
    this.element.addEventListener('keydown', this.handleKey);
    window.addEventListener('focusin', this.followFocus);
    window.addEventListener('mousedown', this.followFocus);
    window.addEventListener('keydown', this.handleLostKey);
    this.closeLayer = openLayer({
      element: this.element,
      // Reads the field when the key is pressed, so a listener that is set after subscribing
      // counts too.
      onEscape: () => this.handleEsc(),
      isForOwnKeysOnly: true,
    });
  }

  unSubscribe() {
    this.element.removeEventListener('keydown', this.handleKey);
    window.removeEventListener('focusin', this.followFocus);
    window.removeEventListener('mousedown', this.followFocus);
    window.removeEventListener('keydown', this.handleLostKey);
    this.lastPlace = undefined;
    this.closeLayer?.();
    this.closeLayer = undefined;
  }

  private handleKey = (event: KeyboardEvent) => {
    if (getKeyCode(event) !== KEY_CODES.TAB) return;
    const dialog = this.findDialog();
    if (!dialog) return;
    const stops = listTabStops(dialog);
    // With the stops A, B and C, Tab on C leads to A. Shift swaps the ends, so that A leads to C.
    const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
    if (event.target !== dialog && !isSameStop(event.target, last)) return;
    event.preventDefault();
    first?.focus();
  };

  private followFocus = ({ target }: Event) => {
    // A press or focus outside the popup forgets the place, so that a later Tab on the page isn't
    // drawn back into the dialog.
    this.lastPlace = undefined;
    if (!(target instanceof Element) || !this.element.contains(target)) return;
    this.lastPlace = document.createRange();
    this.lastPlace.selectNode(target);
  };

  /** Moves the focus on within the dialog if it was lost with a disabled or removed button. */
  private handleLostKey = (event: KeyboardEvent) => {
    const isLost = event.target === document.body && !event.defaultPrevented;
    const dialog = this.findDialog();
    if (!isLost || getKeyCode(event) !== KEY_CODES.TAB || !this.lastPlace || !dialog) return;
    const place = this.lastPlace;
    const stops = listTabStops(dialog);
    // comparePoint gives -1 for a stop before the remembered place and 1 for one after it. If no
    // stop lies further on, the focus wraps to the other end.
    const next = event.shiftKey
      ? (stops.findLast((stop) => place.comparePoint(stop, 0) < 0) ?? stops.at(-1))
      : (stops.find((stop) => place.comparePoint(stop, 0) > 0) ?? stops[0]);
    event.preventDefault();
    next?.focus();
  };

  private findDialog() {
    return this.element.querySelector<HTMLElement>('[role="dialog"], [role="alertdialog"]');
  }
}

/** In a group of radio buttons, the Tab key only reaches the selected one. */
function listTabStops(dialog: HTMLElement) {
  const items = findFocusableItems(dialog);
  // If no button of a group is selected, all of them stay in the list.
  const isChosenElsewhere = (item: HTMLElement) =>
    items.some((other) => other !== item && isSameStop(other, item) && other.matches(':checked'));
  return items.filter((item) => !isChosenElsewhere(item));
}

function isSameStop(item: EventTarget | null, other?: HTMLElement) {
  if (item === other) return true;
  const [a, b] = [item, other].map((element) => element instanceof HTMLInputElement && element);
  if (!a || !b || a.type !== 'radio' || b.type !== 'radio') return false;
  // Radio buttons without a name form no group, and one name in two forms makes two groups.
  return a.name !== '' && a.name === b.name && a.form === b.form;
}
