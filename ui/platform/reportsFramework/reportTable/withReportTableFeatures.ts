import type { AnyComponent } from '../../core/react/wrapper';
import { WithVisibleColumnsLimit } from '../columns/WithVisibleColumnsLimit';
import { withColumnSettings } from '../columns/withColumnSettings';
import { withColumnsSorting } from '../columns/withColumnsSorting';
import { withVisibleAndGroupedColumns } from '../columns/withVisibleAndGroupedColumns';
import { withReportSelectableRows } from './rowSelection/withReportSelectableRows';

/** What both tables of a report can do. The outermost comes first. */
export const withReportTableFeatures =
  () =>
  <Table extends AnyComponent>(table: Table) =>
    withReportSelectableRows()(
      withVisibleAndGroupedColumns()(
        withColumnSettings()(withColumnsSorting()(WithVisibleColumnsLimit()(table))),
      ),
    );
