import { getFittingSides } from '../../../core/dom/floatingGeometry';
import {
  ALIGNMENTS,
  applyPosition,
  calculatePosition,
  canFit,
  getVisualViewportSize,
  getWindowSize,
  isVerticalPosition,
  type Placement,
  POSITION_MARGIN,
  POSITIONS,
  type Position,
  type PositionPriorities,
} from '../../../core/dom/positionUtils';

/** The additional distance of a popover from its anchor, in px, if no notch points at the anchor. */
const NOTCHLESS_GAP = 2;
/** The room between a popover and the window's sides, in px, so that the shadow isn't cut. */
const SIDE_GAP = 4;
/** A notch nearer than this to the popover's upper edge, in px, has no room for a round corner. */
const EDGE = 12;

export interface PopoverElements {
  /** The popover's whole panel. `wrapper` is the part of the panel that scrolls. */
  content: HTMLElement;
  wrapper: HTMLElement;
  anchor: Element;
  /** The part of the anchor that the popover's notch points at, when that isn't the whole anchor. */
  supporting?: Element | null;
}

export interface PlacementOptions {
  positionPriorities?: PositionPriorities;
  isAlwaysPlaceAtBottom?: boolean;
  isAlignByBorders?: boolean;
  isNotchHidden?: boolean;
}

/** Whether a popover has room beside its anchor in its full size. */
export function fitsBesideAnchor(
  { content, wrapper, anchor }: PopoverElements,
  { isIncludePaddings }: { isIncludePaddings?: boolean },
) {
  const { scrollTop } = wrapper;
  wrapper.style.maxHeight = '';
  const fits = canFit(
    getWindowSize(),
    content.getBoundingClientRect(),
    anchor.getBoundingClientRect(),
    { isIncludePaddings },
  );
  wrapper.scrollTop = scrollTop;
  return fits;
}

/** Places the panel on the best side of its anchor, and keeps it in the window. */
export function placePopover(
  { content, wrapper, anchor, supporting }: PopoverElements,
  { positionPriorities, isAlwaysPlaceAtBottom, isAlignByBorders, isNotchHidden }: PlacementOptions,
) {
  const { scrollTop } = wrapper;
  const viewport = getVisualViewportSize();
  const anchorBox = anchor.getBoundingClientRect();
  const supportingBox = (supporting ?? anchor).getBoundingClientRect();
  wrapper.style.maxHeight = '';
  let size = content.getBoundingClientRect();
  const sides = getFittingSides(viewport, size, anchorBox);
  if (!sides.length || size.height + 2 * POSITION_MARGIN > viewport.height) {
    const room = Math.max(anchorBox.top, viewport.height - anchorBox.bottom);
    limitHeight(wrapper, room - 2 * POSITION_MARGIN);
    size = content.getBoundingClientRect();
  }

  const placement = calculatePosition(
    viewport,
    size,
    {
      main: { elementRect: anchorBox, priorities: positionPriorities },
      supporting: {
        elementRect: supportingBox,
        preferredAlignment: supporting ? ALIGNMENTS.CENTER : ALIGNMENTS.LEFT,
        isAlignByBorders,
      },
    },
    isAlwaysPlaceAtBottom,
  );
  const { position } = placement;
  // Comes before the other changes, as it measures the panel.
  applyPosition(content, isNotchHidden ? moveAway(placement) : placement);
  content.dataset.position = position;
  content.style.zIndex = getLayer(anchor);
  content.style.translate = '';

  // Measures all that the next changes need at once, since the browser lays out the page anew after each change.
  const box = content.getBoundingClientRect();
  const { top, height } = wrapper.getBoundingClientRect();
  const shift = getShiftIntoWindow(box);
  if (shift) content.style.translate = `${shift}px`;
  // A popover below its anchor may grow down to the window's edge. Above, it would cover the anchor.
  const room = getWindowSize().height - top - POSITION_MARGIN;
  if (position !== POSITIONS.TOP) limitHeight(wrapper, room);
  if (scrollTop) wrapper.scrollTop = scrollTop;
  // A popover that is cut off gets a scrollbar, which can make it wider.
  const isCut = position !== POSITIONS.TOP && height > Math.floor(room);
  box.x += shift;
  pointNotches(content, position, {
    box: isCut ? content.getBoundingClientRect() : box,
    target: supportingBox,
  });
}

function limitHeight(wrapper: HTMLElement, height: number) {
  wrapper.style.maxHeight = `${Math.floor(height)}px`;
}

function getShiftIntoWindow({ left, right }: DOMRect) {
  const surplus = right + SIDE_GAP - document.documentElement.clientWidth;
  return Math.max(Math.min(0, -surplus), SIDE_GAP - left);
}

const LAYERS = '.single-popup-wrapper, .popover, .c-global-panel';

/** The `z-index` of the popup, popover or panel that contains the anchor, for what opens at the anchor. */
export function getLayer(anchor: Element) {
  return anchor.closest<HTMLElement>(LAYERS)?.style.zIndex ?? '';
}

function moveAway({ position, coordinates: { top, left } }: Placement): Placement {
  const isBefore = position === POSITIONS.TOP || position === POSITIONS.LEFT;
  const gap = isBefore ? -NOTCHLESS_GAP : NOTCHLESS_GAP;
  const coordinates = isVerticalPosition(position)
    ? { top: top + gap, left }
    : { top, left: left + gap };
  return { position, coordinates };
}

function pointNotches(
  content: HTMLElement,
  position: Position,
  { box, target }: { box: DOMRect; target: DOMRect },
) {
  const isVertical = isVerticalPosition(position);
  const offset = isVertical ? getNotchLeft(box, target) : target.top + target.height / 2 - box.top;
  for (const notch of content.querySelectorAll<HTMLElement>(':scope > [class^="popover_notch"]')) {
    notch.classList.remove(...Object.values(POSITIONS), 'm-edge');
    notch.classList.add(position);
    notch.classList.toggle('m-edge', !isVertical && offset < EDGE);
    notch.style.left = isVertical ? `${offset}px` : '';
    notch.style.top = isVertical ? '' : `${offset}px`;
  }
}

function getNotchLeft(box: DOMRect, target: DOMRect) {
  return box.width > target.width ? target.left + target.width / 2 - box.left : box.width / 2;
}
