import { type Alignable, alignHorizontally, alignVertically } from './floatingAlignment';
import {
  getFittingSides,
  POSITION_MARGIN,
  POSITIONS,
  type Position,
  type Rectangle,
  type Size,
} from './floatingGeometry';

export { getDropdownPosition, getDropdownPositionWithOffset } from './dropdownPosition';
export type { Alignable } from './floatingAlignment';
export {
  ALIGNMENTS,
  type Alignment,
  POSITION_MARGIN,
  POSITIONS,
  type Position,
  type Rectangle,
  type Size,
} from './floatingGeometry';

/** With `isAlwaysAtBottom`, content is placed below its anchor if there is more room than this, in px. */
const ALWAYS_BOTTOM_ROOM = 150;

export type PositionPriorities = Record<Position, number>;
const PRIORITIES: PositionPriorities = { bottom: 4, top: 3, right: 2, left: 1 };

export interface Placement {
  position: Position;
  /** The popover's distance from the document's upper left corner, in px, including what is scrolled. */
  coordinates: { top: number; left: number };
}

/** Places a popover on the best side of the element `main`, aligned with the element `supporting`. */
export function calculatePosition(
  container: Size,
  content: Size,
  {
    main: { elementRect: anchor, priorities = PRIORITIES },
    supporting,
  }: {
    main: { elementRect: Rectangle; priorities?: PositionPriorities };
    supporting: Alignable;
  },
  isAlwaysAtBottom = false,
): Placement {
  const isRoomBelow = container.height - anchor.bottom > ALWAYS_BOTTOM_ROOM;
  const [best = POSITIONS.BOTTOM] = getFittingSides(container, content, anchor).sort(
    (one, other) => priorities[other] - priorities[one],
  );
  const position = isAlwaysAtBottom && isRoomBelow ? POSITIONS.BOTTOM : best;

  const { top, left } = isVerticalPosition(position)
    ? {
        top: position === POSITIONS.TOP ? anchor.top - content.height : anchor.bottom,
        left: alignHorizontally(container, content, anchor, supporting),
      }
    : {
        top: alignVertically(container, content, anchor, supporting),
        left: position === POSITIONS.LEFT ? anchor.left - content.width : anchor.right,
      };
  return { position, coordinates: { top: top + window.scrollY, left: left + window.scrollX } };
}

/** Whether there is a side of the anchor with room for the content. */
export function canFit(
  container: Size,
  content: Size,
  anchor: Rectangle,
  { isIncludePaddings = true } = {},
) {
  const padding = isIncludePaddings ? POSITION_MARGIN : 0;
  return (
    container.height >= content.height + padding &&
    container.width >= content.width + padding &&
    getFittingSides(container, content, anchor).length > 0
  );
}

/** Moves the element to its coordinates, or pins it to the window's right edge when it would reach that. */
export function applyPosition(
  element: HTMLElement,
  { coordinates }: Pick<Placement, 'coordinates'>,
) {
  const { top, left } = coordinates;
  const isAtEdge = left + element.offsetWidth >= window.innerWidth;
  element.style.top = `${top}px`;
  element.style.left = isAtEdge ? '' : `${left}px`;
  element.style.right = isAtEdge ? '0px' : '';
}

export function isVerticalPosition(position: Position) {
  return position === POSITIONS.TOP || position === POSITIONS.BOTTOM;
}

export function getWindowSize(): Size {
  return { width: window.innerWidth, height: window.innerHeight };
}

/** The window's size without the on-screen keyboard, in the px of element boxes even when zoomed in. */
export function getVisualViewportSize(): Size {
  const { visualViewport } = window;
  if (!visualViewport) return getWindowSize();
  const { width, height, scale } = visualViewport;
  return { width: width * scale, height: height * scale };
}
