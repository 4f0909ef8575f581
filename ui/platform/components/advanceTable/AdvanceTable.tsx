import { type ReactNode, useMemo, useState } from 'react';
import type { TableProps } from '../table/Table';
import { readField, type TableColumn } from '../table/TableColumn';
import { usePagedSearch } from '../table/usePagedSearch';
import { TableWithSearchHighlighting } from '../table/withSearchHighlighting';
import { nameColumns, type ReportPage, type ReportPageRequest, toTableRows } from './reportPage';
import { SearchedTableFrame } from './SearchedTableFrame';
import { buildLikeFilter, type SearchedColumn } from './searchedColumn';
import { TableSearchBar } from './TableSearchBar';

export interface AdvanceTableSettings
  extends Pick<
    TableProps,
    | 'rowKey'
    | 'sorting'
    | 'isShowPageTotals'
    | 'tableTotalsLabel'
    | 'pageTotalsLabel'
    | 'noDataMessage'
  > {
  columns: readonly TableColumn[];
  /** Names of the columns in which the search text is highlighted. */
  highlightColumns: readonly string[];
}

export interface AdvanceTableProps
  extends Pick<TableProps, 'isHeaderFixed' | 'hasInternalPaddingsMobile' | 'renderCustomRow'> {
  tableSettings: AdvanceTableSettings;
  onSearch: (request: ReportPageRequest) => PromiseLike<ReportPage>;
  /** The names of the report's columns in the order of each row's values. */
  reportColumns: readonly string[];
  /** The columns that can't be searched. */
  filterColumnsName: readonly string[];
  /** Whether each response names its columns. Columns of the table that it lacks are hidden then. */
  isHasReportColumnsFromResponse?: boolean;
  /** Whether the columns keep their own labels instead of those of the report. */
  isHasCustomColumnsLabel?: boolean;
  defaultSearch?: string;
  /** Whether the table has a search field. */
  search?: boolean;
  isSearchSelectHidden?: boolean;
  toolbar?: ReactNode;
  isSelectable?: boolean;
  isMultiSelection?: boolean;
  /** Receives the keys of the page's selected rows, and these rows. */
  onSelect?: (keys: unknown[], rows: object[]) => void;
  onSearchColumnChange?: (name: string) => void;
  contentClasses?: string;
}

const FIRST_PAGE = { pageNumber: 1, rowsOnPage: 10 };

/** A report's rows in pages, which can be sorted, and searched by one column. */
export function AdvanceTable({
  tableSettings,
  onSearch,
  reportColumns,
  filterColumnsName,
  isHasReportColumnsFromResponse = false,
  isHasCustomColumnsLabel = false,
  defaultSearch,
  search: hasSearch = true,
  isSearchSelectHidden = false,
  toolbar,
  isSelectable,
  isMultiSelection,
  onSelect,
  onSearchColumnChange,
  contentClasses,
  isHeaderFixed = false,
  hasInternalPaddingsMobile = true,
  renderCustomRow,
}: AdvanceTableProps) {
  const { columns: givenColumns, sorting: _firstSorting, ...look } = tableSettings;
  const [ownColumns] = useState(givenColumns);
  const isSearchable = ({ name }: TableColumn) => !filterColumnsName.includes(name);
  const search = usePagedSearch<ReportPage, SearchedColumn>(
    ({ sorting, pagination, ...asked }) =>
      onSearch({ q: buildLikeFilter(asked), sorting, pagination }),
    {
      q: defaultSearch,
      column: ownColumns.find(isSearchable)?.name,
      sorting: tableSettings.sorting,
      pagination: FIRST_PAGE,
    },
  );
  const { reply, request, searchedBy } = search;

  const columns = useMemo(() => {
    if (!reply) return ownColumns;
    const isThere = ({ name }: TableColumn) => reply.columns.some((column) => column.name === name);
    const shown = isHasReportColumnsFromResponse ? ownColumns.filter(isThere) : ownColumns;
    return isHasCustomColumnsLabel ? shown : nameColumns(shown, reply.columns);
  }, [reply, ownColumns, isHasReportColumnsFromResponse, isHasCustomColumnsLabel]);
  const rows = useMemo(() => {
    if (!reply) return [];
    const sent = reply.columns.map(({ name }) => name);
    return toTableRows(reply.data, isHasReportColumnsFromResponse ? sent : reportColumns);
  }, [reply, reportColumns, isHasReportColumnsFromResponse]);

  // Stores the selected rows with their response, so that the next response clears the selection.
  const [selection, setSelection] = useState<{ reply?: ReportPage; keys: unknown[] }>({ keys: [] });
  const select = (keys: unknown[]) => {
    setSelection({ reply, keys });
    const texts = new Set(keys.map(String));
    const isChosen = (row: object) => texts.has(String(readField(row, look.rowKey)));
    onSelect?.(keys, rows.filter(isChosen));
  };

  const options = columns
    .filter(isSearchable)
    .map(({ name, label }) => ({ label: label ?? name, value: name }));
  return (
    <SearchedTableFrame
      search={search}
      className={isHeaderFixed ? 'm-fixed-header' : undefined}
      bodyClasses={contentClasses}
      toolbar={toolbar}
      searchBar={
        hasSearch && (
          <TableSearchBar
            search={search}
            options={options}
            isSelectHidden={isSearchSelectHidden}
            onColumnChange={onSearchColumnChange}
          />
        )
      }
    >
      <TableWithSearchHighlighting
        {...look}
        columns={columns}
        isHeaderFixed={isHeaderFixed}
        hasInternalPaddingsMobile={hasInternalPaddingsMobile}
        renderCustomRow={renderCustomRow}
        data={rows}
        highlightQuery={searchedBy}
        sorting={request.sorting}
        onSortChange={(sorting) => search.search({ sorting })}
        isSelectableRows={isMultiSelection}
        selectedRows={selection.reply === reply ? selection.keys : NONE}
        onRowSelectionChange={isSelectable ? select : undefined}
        tableClasses="div-table-no-padding"
      />
    </SearchedTableFrame>
  );
}
const NONE: readonly never[] = [];
