import { KEY_CODES, MOBILE_BREAKPOINT } from '../UiConstants';

type ClassValue =
  | string
  | number
  | boolean
  | null
  | undefined
  | Record<string, unknown>
  | readonly (string | number | boolean | null | undefined)[];

/** The properties of a key event by which a list moves its focus. React's events have them, too. */
interface ListKeyEvent {
  keyCode: number;
  shiftKey: boolean;
}

/** Joins class names: texts, lists, and records of names with whether each applies. */
export function classNames(...values: ClassValue[]): string {
  const names: unknown[] = [];
  for (const value of values) {
    if (!value || value === true) continue;
    if (Array.isArray(value)) names.push(...value.filter((name) => name && name !== true));
    else if (typeof value === 'object') {
      for (const [name, applies] of Object.entries(value)) if (applies) names.push(name);
    } else names.push(value);
  }
  return names.join(' ');
}

export function createEvent({
  name,
  bubbles = false,
  cancelable = true,
}: {
  name: string;
  bubbles?: boolean;
  cancelable?: boolean;
}) {
  return new Event(name, { bubbles, cancelable });
}

export function dispatchEvent({
  element = document,
  name,
  bubbles,
}: {
  element?: EventTarget;
  name: string;
  bubbles?: boolean;
}) {
  element.dispatchEvent(createEvent({ name, bubbles }));
}

export function getActiveElement(): Element {
  try {
    return document.activeElement ?? document.body;
  } catch (error) {
    console.error(error);
    return document.body;
  }
}

/** Whether arrow keys pressed in the element belong to what the user types or chooses there. */
export function isField(target: EventTarget) {
  return target instanceof Element && target.matches('input, textarea, select, [contenteditable]');
}

export function elementExists(selector: string) {
  return document.querySelector(selector) !== null;
}

export function isMobile() {
  return window.innerWidth < MOBILE_BREAKPOINT;
}

export function inPx(value: number) {
  return `${value}px`;
}

export function setTextCursorPosition(
  input: HTMLInputElement | HTMLTextAreaElement,
  position?: number | null,
) {
  if (position != null) input.setSelectionRange(position, position);
}

export function setTextCursorPositionToTheEnd(input: HTMLInputElement | HTMLTextAreaElement) {
  setTextCursorPosition(input, input.value.length);
}

export function isKeyHandledInList({ keyCode }: { keyCode: number }, areArrowsEnabled = true) {
  const { TAB, HOME, END, DOWN_ARROW, UP_ARROW } = KEY_CODES;
  return (
    [TAB, HOME, END].includes(keyCode) ||
    (areArrowsEnabled && [DOWN_ARROW, UP_ARROW].includes(keyCode))
  );
}

/** The index of the item that a key moves the focus to, if any. After the last item comes the first. */
export function getNextFocusedIndex(
  { keyCode, shiftKey }: ListKeyEvent,
  index: number,
  items: { readonly length: number },
): number | undefined {
  const { TAB, HOME, END, DOWN_ARROW, UP_ARROW } = KEY_CODES;
  const last = items.length - 1;
  if (keyCode === DOWN_ARROW || (keyCode === TAB && !shiftKey)) return index < last ? index + 1 : 0;
  if (keyCode === UP_ARROW || keyCode === TAB) return index > 0 ? index - 1 : last;
  if (keyCode === HOME) return 0;
  if (keyCode === END) return last;
  return undefined;
}

export { findFocusableItems, focusFirstFocusableItemInContainer } from './focusableItems';
