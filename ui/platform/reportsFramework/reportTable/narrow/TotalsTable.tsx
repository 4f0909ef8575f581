/*
 * Turns a report's totals into rows and columns through `totalsTableTransformer` and hands them to
 * `SimpleTable`, with the `id` that the transformer sets as the key of a row.
 */
import { useMemo } from 'react';
import { SimpleTable } from '../../../components/table/SimpleTable';
import type { ReportColumn, ReportTotalsRow } from '../../model/reportRecords';
import { totalsTableTransformer } from './totalsTableTransformer';

export interface TotalsTableProps {
  columns: readonly ReportColumn[];
  totals: readonly ReportTotalsRow[];
}

/** The totals of a report, with a row for each column. */
export function TotalsTable({ columns, totals }: TotalsTableProps) {
  // A list changed in place would keep the old rows, as both are compared by identity.
  const table = useMemo(
    () => totalsTableTransformer.transformToTableData(columns, totals),
    [columns, totals],
  );
  return <SimpleTable rowKey="id" columns={table.columns} data={table.rows} />;
}
