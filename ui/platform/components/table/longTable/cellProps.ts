import type { RowSection } from './useRowSections';

/** A column span that covers a whole row, however many columns there are. */
export const FULL_ROW_COLSPAN = 100;

/** Props for a cell from the given column, counted from 1, to the end of the row. */
export const fillRow = (from = 1) => ({
  'data-full-row': '',
  colSpan: FULL_ROW_COLSPAN,
  style: { gridColumn: `${from} / -1` },
});

/** Props for a cell that spans several columns. */
export const spanColumns = (count: number) => ({
  colSpan: count,
  style: { gridColumn: `span ${count}` },
});

/**
 * Props for a cell of a frozen column. Columns are counted from 1, from the left. `isAtEdge` marks the column
 * next to those that scroll.
 */
export const freezeCell = (side: 'left' | 'right', column: number, isAtEdge?: boolean) => ({
  [`data-${side}-frozen-column`]: column,
  'data-frozen-edge': isAtEdge || undefined,
  style: { [side]: `var(--${side}-of-column-${column})` },
});

/** Props for the `tbody` of a section, which reserves room for rows that aren't rendered yet. */
export const sectionProps = ({ rows, size }: RowSection<unknown>) => ({
  'data-arriving': rows.length < size || undefined,
  style: { '--rows': size },
});
