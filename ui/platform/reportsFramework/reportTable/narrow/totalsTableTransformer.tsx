/*
 * Turns a report's totals on their side: a report column with a total becomes a row, and a kind of
 * total becomes a column. `tellTotalsApart` supplies the kinds with their names and labels, and
 * then the rows are built. `filled` carries over which kinds had a value, so that kinds without
 * one get no column.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import type { TableColumn } from '../../../components/table/TableColumn';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import type { ReportColumn, ReportTotalsRow } from '../../model/reportRecords';
import { TotalValue, toText } from '../grid/rows/GroupTotalCell';
import { tellTotalsApart } from '../tellTotalsApart';
import './texts';

type TotalsTableRow = Record<string, ReactNode> & { id: string };

/** Converts the totals of a report to a table with a row for each column that has any. */
export const totalsTableTransformer = {
  transformToTableData(
    reportColumns: readonly ReportColumn[],
    totalsRows: readonly ReportTotalsRow[],
  ) {
    const totals = tellTotalsApart(totalsRows);
    const filled = new Set<string>();
    const rows = reportColumns.flatMap((column): TotalsTableRow[] => {
      const values = totals.flatMap(({ totalsName, data }): [string, ReactNode][] => {
        const total = data[column.name];
        // A total whose value has no text counts as absent: it yields no cell and doesn't keep the
        // column of its kind.
        if (!total || !toText(total.value)) return [];
        filled.add(totalsName);
        return [[totalsName, <TotalValue key={totalsName} {...total} />]];
      });
      if (values.length === 0) return [];
      const { name } = column;
      // `id` and `name` come last, so they win over a kind of total with the same name.
      return [{ ...Object.fromEntries(values), id: name, name: getColumnLabel(column) }];
    });
    // Has to follow the rows, since building them fills `filled`. Before that, the filter would
    // drop the columns of all totals.
    const columns: TableColumn[] = [
      {
        name: 'name',
        label: localize('core.name'),
        isHeaderOnMobile: true,
        isTransformOnMobile: true,
      },
      ...totals
        .filter(({ totalsName }) => filled.has(totalsName))
        .map(({ totalsName: name, label }) => ({
          name,
          label,
          isHeaderOnMobile: false,
          isTransformOnMobile: true,
        })),
    ];
    return { rows, columns };
  },
};
