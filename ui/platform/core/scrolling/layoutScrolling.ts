interface ScrollTarget {
  element: HTMLElement;
  /** The space to leave free above the element, in px. */
  extraSpace?: number;
}

/** Scrolls an element of the page to the top, below sticky elements. The layout sets the real function. */
export const layoutScrolling: { scrollLayoutIntoView(target: ScrollTarget): void } = {
  scrollLayoutIntoView: ({ element }) => element.scrollIntoView({ block: 'start' }),
};
