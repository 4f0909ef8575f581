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
    const items = findFocusableItems(dialog);
    const [first, last] = event.shiftKey ? [items.at(-1), items[0]] : [items[0], items.at(-1)];
    if (event.target !== dialog && event.target !== last) return;
    event.preventDefault();
    first?.focus();
  };
}
