interface ScrollTarget {
  element: HTMLElement;
  /** In px, to leave free above the element. */
  extraSpace?: number;
}

/** Brings an element of the page to the top, below what is stuck there. The layout fills this in at start. */
export const layoutScrolling: { scrollLayoutIntoView(target: ScrollTarget): void } = {
  scrollLayoutIntoView: ({ element }) => element.scrollIntoView({ block: 'start' }),
};
