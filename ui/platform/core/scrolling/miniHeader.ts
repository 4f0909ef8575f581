/** What is left of the page header when the layout scrolls; the layout fills this in at start. */
export const miniHeader = {
  isVisible: () => false,
  /** In px, together with what the page keeps in sight below it. */
  height: 56,
  /** In px: what stays of the page's own header below it. */
  subHeaderHeight: 45,
};
