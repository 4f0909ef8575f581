export interface StickyElement {
  element: HTMLElement;
  /** What moves within the element; without it, the element does. */
  subSelector?: string;
  /** In px, below what else is stuck. */
  extraHeight?: number;
  /** Makes it no higher than the room that the window has for it. */
  isAdjustHeight?: boolean;
}

/**
 * Keeps an element in sight while the layout scrolls, where a style rule can't, and returns what ends
 * that. The layout fills this in at start.
 */
export const stickyElements: { makeSticky(sticky: StickyElement): () => void } = {
  makeSticky: () => () => {},
};
