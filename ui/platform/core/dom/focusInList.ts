import { getActiveElement } from './domUtils';

interface KeyEvent {
  preventDefault(): void;
  stopPropagation(): void;
}

/** Moves the focus to the next item, from the last to the first. */
export function focusNextInList(event: KeyEvent, items: readonly HTMLElement[]) {
  const index = findFocused(items);
  take(event);
  items[(index + 1) % items.length]?.focus();
}

/** Moves the focus to the item before, from the first to the last. */
export function focusPrevInList(event: KeyEvent, items: readonly HTMLElement[]) {
  const index = findFocused(items);
  if (index < 0) return;
  take(event);
  items.at(index - 1)?.focus();
}

function findFocused(items: readonly HTMLElement[]) {
  return items.indexOf(getActiveElement() as HTMLElement);
}

function take(event: KeyEvent) {
  event.stopPropagation();
  event.preventDefault();
}
