/** The elements' outer widths in px, margins included; what isn't shown is left out. */
export function measureButtonWidths(elements: ReadonlyMap<string, Element>) {
  const widths = new Map<string, number>();
  for (const [key, element] of elements) {
    const width = getOuterWidth(element);
    if (width > 0) widths.set(key, width);
  }
  return widths;
}

/** Returns the width with margins. An animation that scales the surrounding dialog doesn't change it. */
export function getOuterWidth(element: Element | null | undefined) {
  if (!element) return 0;
  const { width, marginLeft, marginRight } = getComputedStyle(element);
  const inner = Number.parseFloat(width);
  return inner > 0 ? inner + Number.parseFloat(marginLeft) + Number.parseFloat(marginRight) : 0;
}
