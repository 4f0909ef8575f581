/** Masks the plain inputs of classic pages that carry "data-mask". */
export const DataMaskListener = {
  start() {
    document.addEventListener('focusin', async ({ target }) => {
      if (!(target instanceof HTMLInputElement) || !target.dataset.mask) return;
      // Most pages have none.
      const { maskMarkedInput } = await import('./markedInputs');
      maskMarkedInput(target);
    });
  },
};
