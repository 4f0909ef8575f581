import type { KeyboardEvent } from 'react';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { KEY_CODES } from '../../../core/UiConstants';

interface SearchKeys {
  /** For Enter. */
  search: () => void;
  /** For Escape: what the field's clear button does. Without it the text stays. */
  clear?: () => void;
  /** The suggestions, which the arrows lead through. */
  list: { isOpen?: boolean; handleKeyDown: (event: KeyboardEvent) => void };
}

/** The key handlers of a search field. */
export const getSearchKeyHandlers = ({ search, clear, list }: SearchKeys) => ({
  onKeyDown(event: KeyboardEvent<HTMLInputElement>) {
    const hasText = event.currentTarget.value !== '';
    // An open list closes first. From an empty field the key closes what is around it.
    if (getKeyCode(event) === KEY_CODES.ESCAPE && hasText && !list.isOpen) {
      event.preventDefault();
      clear?.();
    } else {
      list.handleKeyDown(event);
    }
  },
  onKeyPress(event: KeyboardEvent) {
    if (getKeyCode(event) !== KEY_CODES.ENTER) return;
    event.preventDefault();
    event.stopPropagation();
    search();
  },
  onKeyUp(event: KeyboardEvent) {
    if (getKeyCode(event) === KEY_CODES.ESCAPE) event.stopPropagation();
  },
});
