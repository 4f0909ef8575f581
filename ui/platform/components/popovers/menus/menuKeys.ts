import type { KeyboardEvent } from 'react';
import {
  findFocusableItems,
  getActiveElement,
  getNextFocusedIndex,
  isKeyHandledInList,
} from '../../../core/dom/domUtils';
import { foldCase } from '../../../core/text/stringUtils';
import { KEY_CODES } from '../../../core/UiConstants';
import { focusEdge } from '../panel/focusEdge';

interface MenuKeyOptions {
  isArrowKeyEnabled?: boolean;
  /** Whether the menu is shown in a popup, which handles the Tab key itself. */
  isPopupView?: boolean;
}

/** Moves the focus in a menu by keys. A letter moves it to the next action that begins with the letter. */
export function moveFocusInMenu(
  event: KeyboardEvent,
  menu: Element,
  { isArrowKeyEnabled = true, isPopupView = false }: MenuKeyOptions = {},
) {
  const isMove =
    isKeyHandledInList(event, isArrowKeyEnabled) &&
    !(isPopupView && event.keyCode === KEY_CODES.TAB);
  if (!isMove && !isLetter(event)) return;
  const items = findFocusableItems(menu);
  const index = items.indexOf(getActiveElement() as HTMLElement);
  const next = isMove
    ? items[getNextFocusedIndex(event, index, items) ?? index]
    : [...items.slice(index + 1), ...items.slice(0, index)].find((item) => startsWith(item, event));
  if (!isMove && !next) return;
  event.stopPropagation();
  event.preventDefault();
  next?.focus();
}

export function focusMenuEdge(menu: Element | null, event?: { keyCode: number }) {
  if (menu) focusEdge(findFocusableItems(menu), event);
}

function isLetter({ key, target, ctrlKey, metaKey, altKey }: KeyboardEvent) {
  return key.length === 1 && key !== ' ' && !isTextField(target) && !ctrlKey && !metaKey && !altKey;
}

export function isTextField(target: EventTarget) {
  return target instanceof Element && target.matches('input, textarea, [contenteditable]');
}

const startsWith = ({ textContent }: HTMLElement, { key }: KeyboardEvent) =>
  foldCase(textContent.trim()).startsWith(foldCase(key));
