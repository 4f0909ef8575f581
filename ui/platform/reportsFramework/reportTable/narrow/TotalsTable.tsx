import { useMemo } from 'react';
import { SimpleTable } from '../../../components/table/SimpleTable';
import type { ReportColumn, ReportTotalsRow } from '../../model/reportRecords';
import { totalsTableTransformer } from './totalsTableTransformer';

export interface TotalsTableProps {
  columns: readonly ReportColumn[];
  totals: readonly ReportTotalsRow[];
}

/** What the columns of a report sum up to, a row for each of them. */
export function TotalsTable({ columns, totals }: TotalsTableProps) {
  const table = useMemo(
    () => totalsTableTransformer.transformToTableData(columns, totals),
    [columns, totals],
  );
  return <SimpleTable rowKey="id" columns={table.columns} data={table.rows} />;
}
