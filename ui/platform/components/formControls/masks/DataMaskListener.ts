/** Masks the plain inputs of classic pages that carry "data-mask". */
export const DataMaskListener = {
  start() {
    document.addEventListener('focusin', async ({ target }) => {
      if (!(target instanceof HTMLInputElement) || !target.dataset.mask) return;
      // Loads the code of the masks on demand, since most pages have no inputs with "data-mask".
      const { maskMarkedInput } = await import('./markedInputs');
      maskMarkedInput(target);
    });
  },
};
