/** What is left of the page header when the layout scrolls; the layout fills this in at start. */
export const miniHeader = {
  isVisible: () => false,
  /** In px. */
  height: 56,
  /** In px: what stays of the page's own header below it. */
  subHeaderHeight: 45,
};
