import type { RefObject } from 'react';
import { KEY_CODES } from '../UiConstants';
import { findFocusableItems, getActiveElement } from './domUtils';

/** The part of a key event that moves the focus. React's events have it, too. */
interface KeyEvent {
  keyCode: number;
  preventDefault(): void;
  stopPropagation(): void;
}

interface RovingFocusOptions {
  event: KeyEvent;
  ref: RefObject<Element | null>;
  /** Elements whose contents the arrow keys skip. */
  excludedELements?: readonly (Element | RefObject<Element | null> | null | undefined)[];
  onFocus?: () => void;
}

const { LEFT_ARROW, RIGHT_ARROW, HOME, END } = KEY_CODES;

/** Moves the focus in a row of elements with the arrow keys, and returns the new position. */
export function rovingFocusKeyDown({
  event,
  ref,
  excludedELements = [],
  onFocus,
}: RovingFocusOptions) {
  if (![LEFT_ARROW, RIGHT_ARROW, HOME, END].includes(event.keyCode) || !ref.current) {
    return undefined;
  }
  event.stopPropagation();
  event.preventDefault();
  const excluded = excludedELements.map((entry) =>
    entry instanceof Element ? entry : entry?.current,
  );
  const items = findFocusableItems(ref.current, { includeNegativeTabIndex: true }).filter(
    (item) => !excluded.some((element) => element?.contains(item)),
  );
  const position = items.indexOf(getActiveElement() as HTMLElement);
  return moveRovingFocus(event, position, items, onFocus);
}

export function moveRovingFocus(
  { keyCode }: Pick<KeyEvent, 'keyCode'>,
  position: number,
  items: readonly HTMLElement[],
  onFocus?: () => void,
) {
  const next = getNextPosition(keyCode, position, items.length - 1);
  items[next]?.focus();
  onFocus?.();
  return next;
}

function getNextPosition(keyCode: number, position: number, last: number) {
  if (keyCode === RIGHT_ARROW) return position < last ? position + 1 : 0;
  if (keyCode === LEFT_ARROW) return position > 0 ? position - 1 : last;
  if (keyCode === HOME) return 0;
  return keyCode === END ? last : position;
}
