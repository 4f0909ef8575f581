import type { KeyboardEvent } from 'react';
import { getKeyCode } from '../../../core/dom/getKeyCode';
import { KEY_CODES } from '../../../core/UiConstants';

interface SearchKeys {
  /** For Enter. */
  search: () => void;
  /** For Escape. */
  reset?: () => void;
  /** The suggestions, which the arrows lead through. */
  list: { handleKeyDown: (event: KeyboardEvent) => void };
}

/** The key handlers of a search field. */
export const getSearchKeyHandlers = ({ search, reset, list }: SearchKeys) => ({
  onKeyDown(event: KeyboardEvent<HTMLInputElement>) {
    // The browser would empty the field by itself, and a popup around it would close.
    const isEmpty = event.currentTarget.value === '';
    if (getKeyCode(event) === KEY_CODES.ESCAPE && !isEmpty) event.preventDefault();
    list.handleKeyDown(event);
  },
  onKeyPress(event: KeyboardEvent) {
    if (getKeyCode(event) === KEY_CODES.ENTER) take(event, search);
  },
  onKeyUp(event: KeyboardEvent) {
    if (getKeyCode(event) === KEY_CODES.ESCAPE) take(event, reset);
  },
});

/** A key that the field has used means nothing to what is around it. */
function take(event: KeyboardEvent, action?: () => void) {
  event.preventDefault();
  event.stopPropagation();
  action?.();
}
