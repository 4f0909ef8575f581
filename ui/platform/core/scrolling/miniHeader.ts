/** The client's small header, visible while a page is scrolled down. The layout sets the real values. */
export const miniHeader = {
  isVisible: () => false,
  /** The height in px of the client's small header, and of the page's own bar below it if there is one. */
  height: 56,
  /** The height in px of the bar with the page's actions that stays visible below the small header. */
  subHeaderHeight: 45,
};
