/*
 * Turns a table's totals on their side for the side panel: each column that has totals becomes a
 * row, with its label, page total and table total as fields. `getTotalsCellContent` fills these
 * fields and also serves the totals rows of wide screens, so both show the same content.
 */
import type { ReactNode } from 'react';
import type { TableColumn } from '../TableColumn';

export type TotalsRenderName = 'pageTotalsCellRender' | 'tableTotalsCellRender';

export interface TotalsCell {
  column: TableColumn;
  /** The rows that the table shows. */
  data: readonly object[];
  cellRenderName: TotalsRenderName;
}

/**
 * Gives `undefined` for a column without this renderer, so a column may have just one of the two
 * totals.
 */
export const getTotalsCellContent = ({ column, data, cellRenderName }: TotalsCell): ReactNode =>
  column[cellRenderName]?.({ data });

/**
 * Each `name` has to equal a field of the rows built below. `satisfies` checks the shape but keeps
 * the exact keys for destructuring.
 */
export const TOTALS_SIDE_PANEL_COLUMNS = {
  column_label: { name: 'column_label', isHeaderOnMobile: true, isTransformOnMobile: true },
  page_total: { name: 'page_total', isTransformOnMobile: true },
  table_total: { name: 'table_total', isTransformOnMobile: true },
} satisfies Record<string, TableColumn>;

export interface TotalsOptions {
  data: readonly object[];
  columns: readonly TableColumn[];
  hasPageTotals?: boolean;
  pageTotalsLabel?: string;
  tableTotalsLabel?: string;
}

/** The totals as a table of their own: a row for each column that has any. */
export function buildTotalsSidePanelTable({
  data,
  columns,
  hasPageTotals = true,
  pageTotalsLabel,
  tableTotalsLabel,
}: TotalsOptions) {
  const { column_label, page_total, table_total } = TOTALS_SIDE_PANEL_COLUMNS;
  const summedUp = columns.filter(
    ({ pageTotalsCellRender, tableTotalsCellRender }) =>
      pageTotalsCellRender || tableTotalsCellRender,
  );
  // The `id` counts the columns with totals, not all columns: if just the first and third of three
  // have any, their ids are 0 and 1. The column definitions are copied to add labels, which leaves
  // the shared constants unchanged.
  return {
    data: summedUp.map((column, id) => ({
      id,
      column_label: column.label,
      page_total: getTotalsCellContent({ column, data, cellRenderName: 'pageTotalsCellRender' }),
      table_total: getTotalsCellContent({ column, data, cellRenderName: 'tableTotalsCellRender' }),
    })),
    columns: [
      column_label,
      ...(hasPageTotals ? [{ ...page_total, label: pageTotalsLabel }] : []),
      { ...table_total, label: tableTotalsLabel },
    ],
  };
}
