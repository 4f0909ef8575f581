import { readNumber } from '../model/values';
import type { PlacedLine } from './drawGraphics';
import type { Layout } from './layout';

/**
 * The position of a plot line's label, as inline styles: above a horizontal line, to the right of a vertical
 * one, or on the opposite side if the label would leave the plot. A label that gets smaller stays beside its
 * line.
 */
export function placeLabel(
  { axis, line, x1, y1, x2 }: PlacedLine,
  { plot, width, height }: Pick<Layout, 'plot' | 'width' | 'height'>,
  { offsetWidth, offsetHeight }: Pick<HTMLElement, 'offsetWidth' | 'offsetHeight'>,
) {
  const x = readNumber(line.label?.x) ?? 0;
  const y = readNumber(line.label?.y) ?? 0;
  const isUpright = x1 === x2;
  const isAtEnd = isUpright
    ? x1 + offsetWidth > plot.left + plot.width
    : axis.options.opposite === true;
  const isBelow = isUpright || y1 - offsetHeight < plot.top;
  return {
    left: isAtEnd ? 'auto' : `${x1 + x}px`,
    right: isAtEnd ? `${width - x2 - x}px` : 'auto',
    top: isBelow ? `${y1 + y}px` : 'auto',
    bottom: isBelow ? 'auto' : `${height - y1 - y}px`,
  };
}
