import type { RowSection } from './useRowSections';

/** A column span that covers a whole row, however many columns there are. */
export const FULL_ROW_COLSPAN = 100;

/** For a cell from the named column, counted from 1, to the end of the row. */
export const fillRow = (from = 1) => ({
  'data-full-row': '',
  colSpan: FULL_ROW_COLSPAN,
  style: { gridColumn: `${from} / -1` },
});

/** For a cell over several columns. */
export const spanColumns = (count: number) => ({
  colSpan: count,
  style: { gridColumn: `span ${count}` },
});

/**
 * For a cell of a frozen column; the columns are counted from 1, from the left. The one next to those that
 * scroll is at the edge.
 */
export const freezeCell = (side: 'left' | 'right', column: number, isAtEdge?: boolean) => ({
  [`data-${side}-frozen-column`]: column,
  'data-frozen-edge': isAtEdge || undefined,
  style: { [side]: `var(--${side}-of-column-${column})` },
});

/** For the `tbody` of a section, which keeps the room of the rows that have yet to come. */
export const sectionProps = ({ rows, size }: RowSection<unknown>) => ({
  'data-drawn': rows.length,
  'data-arriving': rows.length < size || undefined,
  style: { '--rows': size },
});
