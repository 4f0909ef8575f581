/*
 * Hands a table the result of splitting its columns by its groups. The result is kept while both
 * arrays stay the same objects, so a caller that builds either anew on each render has them split
 * each time.
 */
import { useMemo } from 'react';
import { pureWrapper } from '../../components/wrappers/pureWrapper';
import type { ReportGroup } from '../../services/reports/reportViewRecords';
import { splitVisibleAndGroupedColumns } from '../model/columns/reportColumnUtils';
import type { ReportColumn } from '../model/reportRecords';

interface GroupedTable {
  columns?: readonly ReportColumn[];
  groups?: readonly ReportGroup[] | null;
}

/** Parts the columns of a table from those that head its groups. */
export const withVisibleAndGroupedColumns = () =>
  pureWrapper('withVisibleAndGroupedColumns', ({ columns, groups }: GroupedTable) =>
    useMemo(() => splitVisibleAndGroupedColumns(columns, groups), [columns, groups]),
  );
