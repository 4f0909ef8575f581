/** The small page header that is visible while the layout is scrolled. The layout sets the real values. */
export const miniHeader = {
  isVisible: () => false,
  /** The mini header's height in px, including what the page keeps visible below the mini header. */
  height: 56,
  /** The height in px of the part of the page's own header that stays visible below the mini header. */
  subHeaderHeight: 45,
};
