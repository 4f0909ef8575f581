/** The gap, in px, between floating content and the window's edges. */
export const POSITION_MARGIN = 10;

export const POSITIONS = { TOP: 'top', BOTTOM: 'bottom', LEFT: 'left', RIGHT: 'right' } as const;
export type Position = (typeof POSITIONS)[keyof typeof POSITIONS];

export const ALIGNMENTS = { LEFT: 'left', CENTER: 'center', RIGHT: 'right' } as const;
export type Alignment = (typeof ALIGNMENTS)[keyof typeof ALIGNMENTS];

export interface Size {
  width: number;
  height: number;
}

/** A box in the window's coordinates, as `getBoundingClientRect` returns it. */
export interface Rectangle extends Size {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

/** The sides of the anchor with room for the content. Of sides with equal priority, the first is used. */
export function getFittingSides(container: Size, content: Size, anchor: Rectangle): Position[] {
  const height = content.height + POSITION_MARGIN;
  const width = content.width + POSITION_MARGIN;
  const sides: [Position, boolean][] = [
    [POSITIONS.BOTTOM, container.height - anchor.bottom > height],
    [POSITIONS.TOP, anchor.top > height],
    [POSITIONS.RIGHT, container.width - anchor.right > width],
    [POSITIONS.LEFT, anchor.left > width],
  ];
  return sides.filter(([, fits]) => fits).map(([side]) => side);
}

/** How far to move content that begins at `start` so that it keeps its distance from the edges. */
export function getHorizontalCorrection(start: number, { width }: Size, container: Size) {
  if (start < 0) return POSITION_MARGIN - start;
  return Math.min(0, container.width - start - width - POSITION_MARGIN);
}

export function getVerticalCorrection(start: number, { height }: Size, container: Size) {
  return Math.min(0, container.height - start - height - POSITION_MARGIN);
}
