import { findFocusableItems } from '../../../core/dom/domUtils';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { KEY_CODES } from '../../../core/UiConstants';
import { openLayer } from './layers';

/** The keys of one popup: Escape, and Tab, which stays in its dialog. */
export class PopupKeyboardEvents {
  private closeLayer?: () => void;
  private handleEsc = () => {};

  constructor(private readonly element: HTMLElement) {}

  onEsc(listener: () => void) {
    this.handleEsc = listener;
  }

  subscribe() {
    if (this.closeLayer) return;
    this.element.addEventListener('keydown', this.handleKey);
    this.closeLayer = openLayer({
      element: this.element,
      onEscape: () => this.handleEsc(),
      isForOwnKeysOnly: true,
    });
  }

  unSubscribe() {
    this.element.removeEventListener('keydown', this.handleKey);
    this.closeLayer?.();
    this.closeLayer = undefined;
  }

  private handleKey = (event: KeyboardEvent) => {
    if (getKeyCode(event) !== KEY_CODES.TAB) return;
    const dialog = this.element.querySelector<HTMLElement>('[role="dialog"]');
    if (!dialog) return;
    const stops = listTabStops(dialog);
    const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
    if (event.target !== dialog && !isSameStop(event.target, last)) return;
    event.preventDefault();
    first?.focus();
  };
}

/** Of radio buttons that belong together the browser stops at the chosen one alone. */
function listTabStops(dialog: HTMLElement) {
  const items = findFocusableItems(dialog);
  const isChosenElsewhere = (item: HTMLElement) =>
    items.some((other) => other !== item && isSameStop(other, item) && other.matches(':checked'));
  return items.filter((item) => !isChosenElsewhere(item));
}

function isSameStop(item: EventTarget | null, other?: HTMLElement) {
  if (item === other) return true;
  const [a, b] = [item, other].map((element) => element instanceof HTMLInputElement && element);
  if (!a || !b || a.type !== 'radio' || b.type !== 'radio') return false;
  return a.name !== '' && a.name === b.name && a.form === b.form;
}
