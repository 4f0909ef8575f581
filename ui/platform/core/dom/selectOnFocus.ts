import { Device } from '../shell/Device';
import { getActiveElement } from './domUtils';

/**
 * A ref for text fields: selects the whole text whenever the field is focused, so that typing replaces it. A
 * second click sets the caret.
 */
export function selectOnFocus(field: Element | null) {
  if (Device.mobile || !(field instanceof HTMLInputElement)) return undefined;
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
      // If the user has only switched to another window, the field is still the active element.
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
