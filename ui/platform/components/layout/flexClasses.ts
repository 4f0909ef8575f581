/*
 * Translates the layout options of a grid into CSS class names. Callers think in a main and a
 * cross axis, while the classes name physical sides, so the direction decides which axis is
 * horizontal. Options that have no matching class give undefined instead of a broken name. Mobile
 * classes differ from desktop ones by their prefix.
 */
import { createContext } from 'react';

export const DIRECTIONS = { ROW: 'row', COLUMN: 'column' } as const;
export const AXES = { MAIN: 'main', CROSS: 'cross' } as const;
export const ALIGN = {
  START: 'start',
  MIDDLE: 'middle',
  END: 'end',
  SPACE_BETWEEN: 'space-between',
} as const;
/**
 * `as const` keeps the sizes as literals, so `Spacing` accepts just these numbers.
 */
export const SPACING = {
  SIZES: [0, 5, 8, 10, 15, 16, 20],
  CLASS_PARTS: {
    M_H_SPACE: 'm-h-space',
    M_MOB_H_SPACE: 'm-mob-h-space',
    M_V_SPACE: 'm-v-space',
    M_MOB_V_SPACE: 'm-mob-v-space',
  },
} as const;

export type Direction = (typeof DIRECTIONS)[keyof typeof DIRECTIONS];
export type Align = (typeof ALIGN)[keyof typeof ALIGN];
export type Spacing = (typeof SPACING.SIZES)[number];
type Breakpoint = 'desktop' | 'mobile';

/** The direction of the nearest grid. */
export const FlexDirectionContext = createContext<Direction>(DIRECTIONS.ROW);

/**
 * Neither table has an entry for "space-between", so looking it up gives undefined.
 */
const ACROSS: Record<string, string> = { start: 'left', middle: 'center', end: 'right' };
const DOWN: Record<string, string> = { start: 'top', middle: 'middle', end: 'bottom' };

/** The class that aligns a grid's children: "m-left-top", or "m-between-top" if they are spread. */
export function getAlignmentClass(
  direction: Direction,
  breakpoint: Breakpoint,
  { main, cross }: { main: Align; cross: Align },
) {
  const isRow = direction === DIRECTIONS.ROW;
  const mainWord = (isRow ? ACROSS : DOWN)[main];
  const crossWord = (isRow ? DOWN : ACROSS)[cross];
  const prefix = getPrefix(breakpoint);
  // A direction that isn't known at run time would otherwise be treated as a column. Spreading
  // across the cross axis has no class either.
  if (!crossWord || !Object.values(DIRECTIONS).includes(direction)) return undefined;
  // Has to come before the check of `mainWord`, which is undefined for spread children.
  if (main === ALIGN.SPACE_BETWEEN) return `${prefix}between-${crossWord}`;
  if (!mainWord) return undefined;
  // The horizontal word comes first in both directions. A column with main "start" and cross "end"
  // gives "top" and "right", hence "m-right-top".
  return prefix + (isRow ? `${mainWord}-${crossWord}` : `${crossWord}-${mainWord}`);
}

/** The class that aligns a single item across the grid's direction, such as "m-middle". */
export function getItemAlignmentClass(breakpoint: Breakpoint, align?: Align) {
  // Uses the vertical words whatever the grid's direction is, so "start" becomes "m-top".
  const word = align && DOWN[align];
  return word && getPrefix(breakpoint) + word;
}

/** The class for a space: "m-h-space-10" if it is horizontal, "m-v-space-10" if it is vertical. */
export function getSpacingClass(
  direction: Direction,
  axis: (typeof AXES)[keyof typeof AXES],
  size?: Spacing,
  breakpoint: Breakpoint = 'desktop',
) {
  // A size of 0 needs no class, just like a missing one.
  if (!size) return undefined;
  // True for a row's main axis and a column's cross axis. A row's cross axis compares true with
  // false and is vertical.
  const isHorizontal = (direction === DIRECTIONS.ROW) === (axis === AXES.MAIN);
  const { M_H_SPACE, M_MOB_H_SPACE, M_V_SPACE, M_MOB_V_SPACE } = SPACING.CLASS_PARTS;
  const [desktop, mobile] = isHorizontal ? [M_H_SPACE, M_MOB_H_SPACE] : [M_V_SPACE, M_MOB_V_SPACE];
  return `${breakpoint === 'mobile' ? mobile : desktop}-${size}`;
}

const getPrefix = (breakpoint: Breakpoint) => (breakpoint === 'mobile' ? 'm-mob-' : 'm-');
