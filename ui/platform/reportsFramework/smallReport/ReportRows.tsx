/*
 * Shows one loaded view as a table that can be searched, sorted, paged and chosen from. A request
 * of the table is merged with the view into an execution, the answer to that is turned into rows,
 * and rows and view together give the columns. The selection is worked out from the rows of the
 * page and the owner's `selectedRows`. The same context object goes to the owner through a ref and
 * to the columns, so both can refresh the report or read what is chosen.
 */
import { useImperativeHandle, useMemo, useState } from 'react';
import { SearchedTableFrame } from '../../components/advanceTable/SearchedTableFrame';
import type { SearchedColumn } from '../../components/advanceTable/searchedColumn';
import { TableSearchBar } from '../../components/advanceTable/TableSearchBar';
import type {
  ReportBasedLookupEntryProps,
  ReportContext,
} from '../../components/lookupsReportBased/common/reportContract';
import { type PagedSearchReply, usePagedSearch } from '../../components/table/usePagedSearch';
import { TableWithSearchHighlighting } from '../../components/table/withSearchHighlighting';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { AllRowsMenu } from '../reportTable/rowSelection/AllRowsMenu';
import { buildExecution, getFirstPage } from './buildExecution';
import { createRowSelection } from './createRowSelection';
import { readRows } from './readReport';
import { buildColumns, createConverters, listSearchable } from './reportColumns';
import {
  type ReportAnswer,
  type ReportOrder,
  ReportRequests,
  type ReportView,
} from './reportRequests';
import { useReportMessages } from './useReportMessages';
import { useReportSelection } from './useReportSelection';

interface ReportRowsProps extends ReportBasedLookupEntryProps {
  reportKey: string;
  view: ReportView;
}

type ReportReply = PagedSearchReply & { answer: ReportAnswer };

/** The rows of a view that has been loaded. */
export function ReportRows({ reportKey, view, ...props }: ReportRowsProps) {
  const { reportParams, reportContextRef } = props;
  // Read once, at mount: later changes of these props have no effect. In return `rowKeys` and
  // `converters` stay the same objects, so the memos below don't recompute rows and columns at
  // each render. Leave to select all pages implies a choice of many rows.
  const [{ isMulti, isAllAllowed, rowKeys, converters }] = useState(() => ({
    isAllAllowed: Boolean(props.isSelectAllPagesAllowed),
    isMulti: Boolean(props.isMultiSelect || props.isSelectAllPagesAllowed),
    rowKeys: props.reportRowSelectionSettings ?? {},
    converters: createConverters(props.externalDataCellConverters),
  }));
  const searchOptions = useMemo(() => listSearchable(view), [view]);
  const highlightColumns = useMemo(() => searchOptions.map(({ value }) => value), [searchOptions]);

  const search = usePagedSearch<ReportReply, SearchedColumn>(
    async (request) => {
      // A view without page settings gives an execution without a page, and then no pagination is
      // read from the answer either.
      const execution = buildExecution(view, request, reportParams);
      const answer = await ReportRequests.loadRows(reportKey, execution);
      return { answer, pagination: execution.page && readPage(answer) };
    },
    { pagination: getFirstPage(view.settings) },
  );
  const { reply, request, searchedBy, totalRows } = search;
  const answer = reply?.answer;
  const rows = useMemo(() => (answer ? readRows(answer, rowKeys) : []), [answer, rowKeys]);
  const selection = useReportSelection({
    selectedRows: props.selectedRows,
    pageRows: rows,
    onChange: props.onChangeSelectedRows,
  });

  const { messages, actions } = useReportMessages(props);
  const refreshReport = useEvent(() => search.refresh());
  const clearSelection = useEvent(() => selection.chooseAll('none'));
  // Built when somebody asks, not at each render, from the selection as it is then.
  const getRowSelection = useEvent(() =>
    createRowSelection({
      ...selection,
      // Called only when all rows are chosen. The execution carries the current search as a
      // filter, so the keys are asked for with the same conditions as the rows.
      loadKeySet: () =>
        ReportRequests.loadKeySet(reportKey, buildExecution(view, request, reportParams)),
    }),
  );
  // Has to keep its identity between renders, since the columns are rebuilt whenever it changes.
  const context = useMemo<ReportContext>(
    () => ({ ...actions, refreshReport, clearSelection, getRowSelection }),
    [actions, refreshReport, clearSelection, getRowSelection],
  );
  useImperativeHandle(reportContextRef, () => context, [context]);

  const columns = useMemo(
    () => buildColumns({ view, answer, rows, converters, context }),
    [view, answer, rows, converters, context],
  );
  return (
    <SearchedTableFrame
      {...{ search, messages }}
      pageEnd={{
        isLastPage: answer?.meta?.is_last_page,
        rowsOnCurrentPageCount: rows.length,
      }}
      rowsOnPageOptions={view.settings.page?.row_options}
      searchBar={
        searchOptions.length > 0 && <TableSearchBar {...{ search }} options={searchOptions} />
      }
    >
      <TableWithSearchHighlighting
        columns={columns}
        data={rows}
        rowKey="key"
        rowDisabledKey="isFixed"
        highlightQuery={searchedBy}
        highlightColumns={highlightColumns}
        sorting={request.sorting ?? view.settings.orders?.map(toSortItem)}
        onSortChange={(sorting) => search.search({ sorting })}
        isSelectableRows={isMulti}
        isSingleRowRadioSelectable
        selectedRows={selection.selectedKeys}
        // Where nobody hears of a choice, there is none.
        onRowSelectionChange={
          isMulti || props.onChangeSelectedRows ? selection.chooseKeys : undefined
        }
        allRowsControl={
          isAllAllowed && (
            <AllRowsMenu
              selectAllState={selection.selectAllState}
              rowsOnCurrentPage={rows.length}
              totalRows={totalRows}
              hasSelectedRows={selection.chosen.length > 0}
              onChange={selection.chooseAll}
            />
          )
        }
      />
    </SearchedTableFrame>
  );
}

/**
 * The answer counts pages from 0 and the table from 1, so `current_page` 0 becomes page 1;
 * `buildExecution` subtracts the 1 again. A missing page number or size is left out of the result,
 * while `totalRows` is present even if it is undefined.
 */
function readPage({ meta }: ReportAnswer): PagedSearchReply['pagination'] {
  const { current_page, rows_on_page, total_rows } = meta ?? {};
  return {
    ...(current_page !== undefined && { pageNumber: current_page + 1 }),
    ...(rows_on_page !== undefined && { rowsOnPage: rows_on_page }),
    totalRows: total_rows,
  };
}

/**
 * The reverse of `toOrder` in `buildExecution`. It lets the table's head show the view's own order
 * until the user sorts.
 */
const toSortItem = ({ field_name, is_descending }: ReportOrder) => ({
  name: field_name,
  isDescending: is_descending,
});
