/**
 * Holds the wording of the layout's action label, grouped under `actions`.
 */
export const texts = {
  actions: { backToTop: 'Back to top' },
};
