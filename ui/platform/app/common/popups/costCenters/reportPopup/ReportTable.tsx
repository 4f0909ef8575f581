/*
 * Shows a report in an `AdvanceTable` whose rows come from `ReportSearchService`. The table's
 * query is joined with the report's columns and address, so the service gets them as one object.
 * The searched column is the component's own state: the table reports a change, and the column
 * returns to it as the highlighted one.
 */
import { useMemo, useState } from 'react';
import {
  AdvanceTable,
  type AdvanceTableProps,
  type AdvanceTableSettings,
} from '../../../../../components/advanceTable/AdvanceTable';
import { type ReportApi, ReportSearchService } from './ReportSearchService';

type TableOptions = Pick<
  AdvanceTableProps,
  'isHasCustomColumnsLabel' | 'isHasReportColumnsFromResponse' | 'isMultiSelection' | 'isSelectable'
>;

export interface ReportTableProps extends TableOptions {
  reportColumns: readonly string[];
  tableSettings: Omit<AdvanceTableSettings, 'highlightColumns'>;
  /** The first one is searched, until the user picks another. */
  searchableColumns: readonly string[];
  reportApi: ReportApi;
}

/** The rows of a report in a popup. */
export function ReportTable({
  reportColumns,
  tableSettings,
  searchableColumns,
  reportApi,
  isHasCustomColumnsLabel = true,
  isHasReportColumnsFromResponse = true,
  ...options
}: ReportTableProps) {
  // The first searchable column is just the initial value, so a later change of
  // `searchableColumns` doesn't reset the user's choice. With an empty list, nothing is
  // highlighted.
  const [searchedColumn, setSearchedColumn] = useState(searchableColumns[0]);
  const highlightColumns = useMemo(
    () => (searchedColumn ? [searchedColumn] : []),
    [searchedColumn],
  );
  // With the columns A, B and C, of which A is searchable, `filterColumnsName` holds B and C.
  return (
    <AdvanceTable
      {...options}
      reportColumns={reportColumns}
      isHasCustomColumnsLabel={isHasCustomColumnsLabel}
      isHasReportColumnsFromResponse={isHasReportColumnsFromResponse}
      isHeaderFixed
      tableSettings={{ ...tableSettings, highlightColumns }}
      filterColumnsName={reportColumns.filter((name) => !searchableColumns.includes(name))}
      onSearchColumnChange={setSearchedColumn}
      onSearch={(query) => ReportSearchService.search({ reportColumns, reportApi, query })}
    />
  );
}
