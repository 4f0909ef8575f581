import { getActiveElement } from './domUtils';

/**
 * Selects the whole text of a field whenever it is focused, so that typing replaces it. A second click sets the
 * caret. Returns the cleanup.
 */
export function selectOnFocus(field: HTMLInputElement) {
  /** Whether the field wasn't focused before the latest click. */
  let isFresh = false;
  /** Whether the window has lost the focus while the field had it. */
  let isAway = false;
  const select = () => {
    // Keeps a part that the user has selected with the mouse.
    if (field.selectionStart === field.selectionEnd) field.select();
  };
  const listeners = {
    mousedown: () => {
      isFresh = getActiveElement() !== field;
    },
    focus: () => isAway || select(),
    blur: () => {
      isAway = getActiveElement() === field;
    },
    // Selects the text again, since the browser has set the caret where the user clicked.
    click: () => isFresh && select(),
  };
  for (const [name, listener] of Object.entries(listeners)) field.addEventListener(name, listener);
  return () => {
    for (const [name, listener] of Object.entries(listeners)) {
      field.removeEventListener(name, listener);
    }
  };
}
