import { getActiveElement } from './domUtils';

interface KeyEvent {
  preventDefault(): void;
  stopPropagation(): void;
}

/** Focuses the next item of a list; after the last item comes the first one. */
export function focusNextInList(event: KeyEvent, items: readonly HTMLElement[]) {
  const index = findFocused(items);
  take(event);
  items[(index + 1) % items.length]?.focus();
}

/** Focuses the previous item of a list; before the first item comes the last one. */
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
