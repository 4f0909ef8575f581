import { POSITION_MARGIN, type Size } from './floatingGeometry';

/** Where a list opens: under its field, or over it when only there is room. */
export function getDropdownPosition(windowSize: Size, dropdown: Element, anchor: Element) {
  return place(windowSize, dropdown, anchor, 0);
}

/** The position of a list that may overlap its field a little, and how far it would leave the window. */
export function getDropdownPositionWithOffset(
  windowSize: Size,
  dropdown: Element,
  anchor: Element,
) {
  const overflow =
    anchor.getBoundingClientRect().left +
    dropdown.getBoundingClientRect().width -
    window.innerWidth;
  return { ...place(windowSize, dropdown, anchor, 20), leftOffset: Math.max(0, overflow) };
}

function place({ height }: Size, dropdown: Element, anchor: Element, overlap: number) {
  const field = anchor.getBoundingClientRect();
  const list = dropdown.getBoundingClientRect();
  const roomBelow = height - field.bottom - POSITION_MARGIN;
  const roomAbove = field.top - POSITION_MARGIN;
  const fitsBelow = roomBelow > list.height;
  const fitsAbove = roomAbove > list.height;

  const isOpenBottom = fitsBelow || (!fitsAbove && roomBelow >= roomAbove);
  const availableHeight = Math.max(roomBelow, roomAbove);
  const top = isOpenBottom
    ? field.bottom
    : field.top - Math.min(availableHeight, list.height - overlap);
  return {
    isOpenBottom,
    top: top + window.scrollY,
    availableHeight,
    hasEnoughSpace: fitsBelow || fitsAbove,
  };
}
