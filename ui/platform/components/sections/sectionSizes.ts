import { RESIZE_ACTION } from '../LibraryConstants';

export type ResizeAction = keyof typeof RESIZE_ACTION;

export interface SectionSize {
  /** The section's height in units of `ROW_HEIGHT_UNIT`. By default, it is as high as its content. */
  h?: number;
  /** The section's width in columns. */
  w?: number;
}

/** The buttons that change a section's size, by action. */
export type ResizeButtonsConfig = Readonly<
  Partial<Record<ResizeAction, { onClick: () => void; isDisabled?: boolean; title?: string }>>
>;

interface Sized {
  size?: SectionSize;
}

export const RESIZE_UNITS = {
  HEIGHT: { STEP: 1, MIN: 2, MAX: 20 },
  WIDTH: { STEP: 1, MIN: 1, MAX: 3 },
};
const { HEIGHT, WIDTH } = RESIZE_UNITS;

/** The px per stored unit of a section's height. `ROW_PADDING` is added once to the whole height. */
const ROW_HEIGHT_UNIT = 50;
const ROW_PADDING = 15;
const toPixels = (units: number) => units * ROW_HEIGHT_UNIT + ROW_PADDING;
const toUnits = (pixels: number) => Math.ceil((pixels - ROW_PADDING) / ROW_HEIGHT_UNIT);

export const WIDTH_MODIFIERS = { WIDTH_33: 'm-width-33', WIDTH_66: 'm-width-66' } as const;

const getWidth = ({ size }: Sized) => size?.w ?? WIDTH.MIN;
const getTallest = (group: readonly Sized[]) =>
  Math.max(1, ...group.map(({ size }) => size?.h ?? 1));

/** Divides the sections into rows, in their order. */
export function groupSectionsIntoRows<Section extends Sized>(
  sections: readonly Section[],
  numOfColumns: number,
) {
  const rows: Section[][] = [];
  let room = 0;
  for (const section of sections) {
    const width = getWidth(section);
    if (rows.length && width <= room) {
      rows.at(-1)?.push(section);
      room -= width;
    } else {
      rows.push([section]);
      room = numOfColumns - width;
    }
  }
  return rows;
}

/** The width class of a section, needed only where two sections share three columns unevenly. */
export function getWidthModifiers({
  w = WIDTH.MIN,
  numOfColumns,
  itemsWidthArr,
}: {
  w?: number;
  numOfColumns: number;
  itemsWidthArr: readonly (number | undefined)[];
}) {
  const isUneven = new Set(itemsWidthArr.map((width = WIDTH.MIN) => width)).size > 1;
  if (numOfColumns !== 3 || itemsWidthArr.length !== 2 || !isUneven) return undefined;
  return w > 1 ? WIDTH_MODIFIERS.WIDTH_66 : WIDTH_MODIFIERS.WIDTH_33;
}

/** Returns the height in px, or `undefined` for a section that is as high as its content. */
export function getSectionHeight({ size, isExpanded }: Sized & { isExpanded: boolean }) {
  return isExpanded && size?.h ? toPixels(size.h) : undefined;
}

/** Gives all sections of a row the largest height that is set for any of them. */
export function syncRowHeights<Section extends Sized>(group: readonly Section[]) {
  const h = getTallest(group);
  if (h === 1) return group;
  return group.map((section) =>
    section.size?.h === h ? section : { ...section, size: { h, w: getWidth(section) } },
  );
}

/** The possible changes to the size of an expanded section that is `height` px high. */
export function getAllowedResizeActions({
  size,
  height,
  hasOtherSectionsOnSameRow,
}: Sized & { height: number; hasOtherSectionsOnSameRow: boolean }) {
  const { h, w = WIDTH.MIN } = size ?? {};
  const isAllowed: Record<ResizeAction, boolean> = {
    WIDTH_GROW: hasOtherSectionsOnSameRow && w < WIDTH.MAX,
    WIDTH_SHRINK: w > WIDTH.MIN,
    HEIGHT_GROW: height < toPixels(HEIGHT.MAX) && (h ?? 0) < HEIGHT.MAX,
    HEIGHT_SHRINK: height > toPixels(HEIGHT.MIN) && (h ?? HEIGHT.MAX) > HEIGHT.MIN,
  };
  return Object.values(RESIZE_ACTION).filter((action) => isAllowed[action]);
}

/** The buttons for a section of the given size. They call `onChangeSize` with the new size. */
export function buildResizeButtonsConfig({
  size,
  onChangeSize,
  measureHeight,
  allowedActions = [],
}: Sized & {
  onChangeSize: (size: SectionSize) => void;
  /** Returns the section's height in px. */
  measureHeight: () => number | undefined;
  allowedActions?: readonly ResizeAction[];
}): ResizeButtonsConfig {
  const { h, w = WIDTH.MIN } = size ?? {};
  const changeWidth = (step: number) =>
    onChangeSize({ ...size, w: clamp(w + step, WIDTH.MIN, WIDTH.MAX) });
  const changeHeight = (step: number) => {
    const height = measureHeight();
    if (!h && !height) {
      console.error(
        'Unable to measure actual section height. Will take the default minimum height.',
      );
    }
    const current = h ?? (height ? toUnits(height) : undefined);
    const wanted = current === undefined ? HEIGHT.MIN : current + step;
    onChangeSize({ ...size, h: clamp(wanted, HEIGHT.MIN, HEIGHT.MAX) });
  };
  const clicks: Record<ResizeAction, () => void> = {
    WIDTH_GROW: () => changeWidth(WIDTH.STEP),
    WIDTH_SHRINK: () => changeWidth(-WIDTH.STEP),
    HEIGHT_GROW: () => changeHeight(HEIGHT.STEP),
    HEIGHT_SHRINK: () => changeHeight(-HEIGHT.STEP),
  };
  return Object.fromEntries(
    Object.values(RESIZE_ACTION).map((action) => [
      action,
      { onClick: clicks[action], isDisabled: !allowedActions.includes(action) },
    ]),
  );
}

const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

/**
 * The sizes that change in a row when the user resizes one section. If the section becomes lower than the
 * highest one, all others get its height, too.
 */
export function changeSectionSize({
  row,
  index,
  newSize,
}: {
  /** The sections with their stored sizes. */
  row: readonly (Sized & { index: number })[];
  index: number;
  newSize: SectionSize;
}) {
  const isLower = (newSize.h ?? 1) < getTallest(row);
  return row.flatMap((section) => {
    if (section.index === index) return { index, newSize };
    const others = { index: section.index, newSize: { w: getWidth(section), h: newSize.h } };
    return isLower ? others : [];
  });
}
