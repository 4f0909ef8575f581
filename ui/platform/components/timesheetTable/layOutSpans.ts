import type { Span, TimesheetColumn, TimesheetItem } from './TimesheetColumn';

/** A cell in the row of a timesheet's entry. */
export interface PlacedCell {
  column: TimesheetColumn;
  columnIndex: number;
  rowSpan?: number;
  colSpan?: number;
  /** Renders the cell's content in place of the entry's value. */
  render?: Span['spanRender'];
}

const isException = ({ id }: TimesheetItem) => String(id).includes('exception');
const getRender = ({ spanRender }: Span) => spanRender ?? (() => null);

/** The cells of a day's rows. Some span several rows, or columns for a problem such as a missed punch. */
export function layOutSpans(
  columns: readonly TimesheetColumn[],
  data: readonly TimesheetItem[],
): PlacedCell[][] {
  const rowSpans = columns.map((column) => column.rowSpan?.({ data }) ?? []);
  const colSpans = columns.map(
    (column) => column.colSpan?.({ data, columnCount: columns.length }) ?? [],
  );
  const firstWide = colSpans.findIndex(({ length }) => length > 0);
  /** For each column, the row in which its next cell begins, and the index of that cell. */
  const next = columns.map(() => ({ row: 0, cell: 0 }));

  return data.map((item, row) => {
    let wideCell = 0;
    return columns.flatMap((column, columnIndex): PlacedCell[] => {
      const [tall = [], wide = []] = [rowSpans[columnIndex], colSpans[columnIndex]];
      const place = next[columnIndex] ?? { row: 0, cell: 0 };
      const isInWidePart = isException(item) && columnIndex >= firstWide;
      if (tall.length > 0) {
        if (row !== place.row) return [];
        const cell = tall[Math.min(place.cell, tall.length - 1)] ?? {};
        place.cell += 1;
        place.row += isInWidePart ? 1 : (cell.span ?? 1);
        if (isInWidePart) return [];
        const rowSpan = Math.min(cell.span ?? 1, data.length - row);
        return [{ column, columnIndex, rowSpan, render: getRender(cell) }];
      }
      if (!isInWidePart) return [{ column, columnIndex }];
      const cell = wide[wideCell];
      if (!cell) return [];
      const colSpan = cell.span ?? 1;
      if (firstWide + colSpan === columnIndex) wideCell += 1;
      return [{ column, columnIndex, colSpan, render: getRender(cell) }];
    });
  });
}
