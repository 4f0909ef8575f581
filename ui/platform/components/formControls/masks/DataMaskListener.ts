/** Masks the plain inputs of classic pages that carry "data-mask". */
export const DataMaskListener = {
  start() {
    document.addEventListener('focusin', async ({ target }) => {
      if (!(target instanceof HTMLInputElement) || !target.dataset.mask) return;
      // Loaded on demand, since most pages have no such inputs.
      const { maskMarkedInput } = await import('./markedInputs');
      maskMarkedInput(target);
    });
  },
};
