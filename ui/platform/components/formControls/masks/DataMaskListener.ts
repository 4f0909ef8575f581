import { KEYBOARD_CLOSE_EVENT, KEYBOARD_OPEN_EVENT } from '../../../core/UiConstants';

/** Masks the plain inputs of classic pages that carry "data-mask". */
export const DataMaskListener = {
  start() {
    let isKeyboardOpen = false;
    document.addEventListener(KEYBOARD_OPEN_EVENT, () => {
      isKeyboardOpen = true;
    });
    document.addEventListener(KEYBOARD_CLOSE_EVENT, () => {
      isKeyboardOpen = false;
    });
    document.addEventListener('focusin', async ({ target }) => {
      if (!(target instanceof HTMLInputElement) || !target.dataset.mask) return;
      // Most pages have none.
      const { maskMarkedInput } = await import('./markedInputs');
      maskMarkedInput(target, () => isKeyboardOpen);
    });
  },
};
