import type { KeyboardEvent } from 'react';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { KEY_CODES } from '../../../core/UiConstants';

interface SearchKeys {
  /** Called when the user presses Enter in the search field. */
  search: () => void;
  /** Clears the search field on Escape, like its clear button. Without `clear`, the text stays. */
  clear?: () => void;
  /** The list of suggestions, in which the arrow keys move. */
  list: { isOpen?: boolean; handleKeyDown: (event: KeyboardEvent) => void };
}

/** The key handlers of a search field. */
export const getSearchKeyHandlers = ({ search, clear, list }: SearchKeys) => ({
  onKeyDown(event: KeyboardEvent<HTMLInputElement>) {
    const hasText = event.currentTarget.value !== '';
    // Escape clears the text only if no suggestions are open. In an empty field, it can close a popup.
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
