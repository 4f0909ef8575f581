/** The elements' outer widths in px, margins included; what isn't shown is left out. */
export function measureButtonWidths(elements: ReadonlyMap<string, Element>) {
  const widths = new Map<string, number>();
  for (const [key, element] of elements) {
    const width = getOuterWidth(element);
    if (width > 0) widths.set(key, width);
  }
  return widths;
}

/** Taken from the style, which a dialog that is just growing into view doesn't change. */
export function getOuterWidth(element: Element | null | undefined) {
  if (!element) return 0;
  const { width, marginLeft, marginRight } = getComputedStyle(element);
  const inner = Number.parseFloat(width);
  return inner > 0 ? inner + Number.parseFloat(marginLeft) + Number.parseFloat(marginRight) : 0;
}
