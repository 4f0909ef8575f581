export interface StickyElement {
  element: HTMLElement;
  /** The CSS selector of what stays visible while the page scrolls; by default, the whole element. */
  subSelector?: string;
  /** The extra distance to other sticky elements above, in px. */
  extraHeight?: number;
  /** Whether to limit the element's height to the space that the window has for it. */
  isAdjustHeight?: boolean;
}

/**
 * Keeps an element visible while the layout scrolls, where `position: sticky` can't. Returns a function that
 * ends that. The layout sets the real function at start.
 */
export const stickyElements: { makeSticky(sticky: StickyElement): () => void } = {
  makeSticky: () => () => {},
};
