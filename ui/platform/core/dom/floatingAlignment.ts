import {
  ALIGNMENTS,
  type Alignment,
  getHorizontalCorrection,
  getVerticalCorrection,
  POSITION_MARGIN,
  type Rectangle,
  type Size,
} from './floatingGeometry';

/** The element that a popover lines up with, which can be another one than its anchor. */
export interface Alignable {
  elementRect: Rectangle;
  preferredAlignment?: Alignment;
  /** Prevents a popover from being centred if it would then begin to the left of its anchor. */
  isAlignByBorders?: boolean;
}

interface Start {
  start: number;
  correction: number;
  isCentred?: boolean;
}

/** Where a popover above or below its anchor begins, in px from the window's left edge. */
export function alignHorizontally(
  container: Size,
  content: Size,
  main: Rectangle,
  {
    elementRect: supporting,
    preferredAlignment: preferred = ALIGNMENTS.LEFT,
    isAlignByBorders = true,
  }: Alignable,
): number {
  const correct = (start: number) => getHorizontalCorrection(start, content, container);
  const left = { start: main.left, correction: correct(main.left) };
  const rightStart = main.right - content.width;
  const right = { start: rightStart, correction: correct(rightStart) };
  // Centres content in the window if it doesn't fit there when aligned with either side of its anchor.
  if (right.correction > 0 && left.correction < 0) return (container.width - content.width) / 2;

  let chosen: Start = preferred === ALIGNMENTS.RIGHT ? { ...right, correction: 0 } : left;
  if (preferred === ALIGNMENTS.RIGHT && right.correction > 0 && isNearEdge(left.correction)) {
    chosen = { ...left, correction: 0 };
  }
  if (
    left.correction !== 0 &&
    (isNearEdge(right.correction) || right.correction <= left.correction)
  ) {
    chosen = isNearEdge(right.correction) ? { ...right, correction: 0 } : right;
  }
  if (preferred === ALIGNMENTS.CENTER) {
    const start = supporting.left + supporting.width / 2 - content.width / 2;
    if (!isAlignByBorders || start > main.left) {
      chosen = { start, correction: correct(start), isCentred: true };
    }
  }

  const begin = chosen.start + chosen.correction;
  const isBeforeSupporting = begin < supporting.left && begin + content.width < supporting.right;
  return chosen.isCentred && isBeforeSupporting ? rightStart : begin;
}

/** Whether content is only slightly too near the window's edge, so that it doesn't have to move. */
function isNearEdge(correction: number) {
  return correction <= 0 && correction >= -POSITION_MARGIN;
}

/** Where a popover beside its anchor begins, in px from the window's upper edge. */
export function alignVertically(
  container: Size,
  content: Size,
  main: Rectangle,
  { elementRect: supporting, preferredAlignment }: Alignable,
): number {
  const centred = supporting.top + supporting.height / 2 - content.height / 2;
  const start = preferredAlignment === ALIGNMENTS.CENTER && centred > 0 ? centred : main.top;
  const top = start + getVerticalCorrection(start, content, container);
  return top > 0 ? top : POSITION_MARGIN;
}
