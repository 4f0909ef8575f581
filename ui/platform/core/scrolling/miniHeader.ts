/** What is left of the page header when the layout scrolls; the layout fills this in at start. */
export const miniHeader = {
  isVisible: () => false,
  /** In px. */
  height: 56,
};
