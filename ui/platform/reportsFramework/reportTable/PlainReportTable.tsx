/*
 * Draws a report with the general `Table` and `Pagination` components and translates between them
 * and the report. Columns and rows are turned into the form the table takes, with cells drawn by
 * the report's converters. In the other direction, the table gives the full list of chosen keys,
 * which is compared with the rows and passed on as additions and removals. The selection itself is
 * kept in the rows' data and not here.
 */
import { useMemo } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { Pagination } from '../../components/pagination/Pagination';
import { Table } from '../../components/table/Table';
import type { TableColumn } from '../../components/table/TableColumn';
import { COLUMN_ALIGNMENT } from '../../components/table/tableConstants';
import type { ReportDataTableProps } from '../api/ReportDataTableProps';
import { getColumnLabel, splitVisibleAndGroupedColumns } from '../model/columns/reportColumnUtils';
import { type ReportDataRow, RowSelectionMode } from '../model/reportRecords';
import { collectSelectableKeyValuesForARow } from '../model/selection/rowSelection';
import { AllRowsMenu } from './rowSelection/AllRowsMenu';
import './PlainReportTable.css';

const isSelected = (row: ReportDataRow) => Boolean(row.__rowSelectionParams?.isSelected);

/** The rows of a report, a page at a time. */
export function PlainReportTable(props: ReportDataTableProps) {
  const { data, pagingSettings, sorting, reportRowSelectionMode, hasRowSelectionColumn } = props;
  const { isLoading, isLoadingPrevented, gridTableTopRef, dataTableScrollableRef } = props;
  const { onPaginationChange, onSortChange, onSelectedRowsAddOrRemove, settings } = props;
  const columns = useTableColumns(props);
  // The table disables rows by their `isFixed`, so those that can't be selected get it. They are
  // copied, since the data belongs to the report and mustn't be changed here.
  const rows = useMemo(() => data.map((row) => ({ ...row, isFixed: !isSelectable(row) })), [data]);
  // Read from the data on each change of it, so the boxes follow the report and not the last
  // click.
  const selectedRows = useMemo(() => data.filter(isSelected).map(getKey), [data]);

  const isMulti = reportRowSelectionMode !== RowSelectionMode.SINGLE_SELECT;

  // Finds what differs between the chosen keys and the rows' own marks. If rows 1 and 2 are
  // selected and the table gives 2 and 3, row 1 is removed first and row 3 added after it.
  const select = (keys: readonly unknown[]) => {
    // Keys are compared as strings, so 7 and `7` count as the same key.
    const wanted = new Set(keys.map(String));
    const isChanged = (row: ReportDataRow) => isSelected(row) !== wanted.has(String(getKey(row)));
    // Only rows of the present page are looked at, so nothing is reported for other pages. Rows
    // that can't be selected are passed over, even if their key is in the list.
    const changed = data.filter((row) => isSelectable(row) && isChanged(row));
    // One that takes the place of another is all there is to say.
    for (const isAdd of isMulti || wanted.size === 0 ? [false, true] : [true]) {
      // For a removal this keeps the changed rows that are selected, for an addition those that
      // aren't. In single mode an empty choice must go through the removal too, or the last row
      // could never be cleared.
      const selectedRowsDelta = changed
        .filter((row) => isSelected(row) !== isAdd)
        .flatMap((row) => collectSelectableKeyValuesForARow({ row, data }));
      // A pass that finds no rows makes no call, so a choice that changes nothing stays silent.
      if (selectedRowsDelta.length) onSelectedRowsAddOrRemove({ isAdd, selectedRowsDelta });
    }
  };
  // Stands after the hooks, because React needs the same hooks to run on each render.
  if (isLoadingPrevented) return null;
  return (
    <div
      ref={(element) => {
        dataTableScrollableRef.current = element;
        if (gridTableTopRef) gridTableTopRef.current = element;
      }}
      className="c-plain-report-table"
      aria-busy={isLoading || undefined}
    >
      {pagingSettings && (
        <Pagination
          {...pagingSettings}
          rowsOnPageOptions={pagingSettings.rowOptions}
          onChange={({ pageNumber, rowsOnPage }) =>
            onPaginationChange({ pageNumber, rowsOnPage: rowsOnPage ?? pagingSettings.rowsOnPage })
          }
        />
      )}
      {isLoading && !props.isLoadingVisuallyHidden && <Spinner />}
      <Table
        // It decides with its first drawing whether rows can be chosen.
        key={String(Boolean(hasRowSelectionColumn))}
        columns={columns}
        data={rows}
        rowKey={settings.rowKeyProp}
        rowDisabledKey="isFixed"
        sorting={sorting}
        onSortChange={onSortChange}
        isSelectableRows={isMulti && hasRowSelectionColumn}
        isSingleRowRadioSelectable
        selectedRows={selectedRows}
        onRowSelectionChange={hasRowSelectionColumn ? select : undefined}
        isNoDataMessageVisible={!isLoading}
        allRowsControl={
          reportRowSelectionMode === RowSelectionMode.MULTI_SELECT_ALL_PAGES && (
            <AllRowsMenu
              selectAllState={props.selectAllState ?? 'none'}
              rowsOnCurrentPage={data.length}
              totalRows={pagingSettings?.totalRows}
              hasSelectedRows={Boolean(props.hasSelectedRows)}
              onChange={(selectAllState) => props.onSelectAllStateChange({ selectAllState })}
            />
          )
        }
      />
    </div>
  );
}

const getKey = ({ rowKey }: ReportDataRow) => rowKey;
/**
 * The head of a group can't be selected, even if it has parameters for it, and a row without
 * parameters can't either.
 */
const isSelectable = ({ _groupInfo, __rowSelectionParams: params }: ReportDataRow) =>
  !_groupInfo && Boolean(params?.isRowSelectionEnabled);

/**
 * The columns are built again only if one of the listed values changes. Anything else that
 * `cellRender` comes to use has to be added to that list, or cells would be drawn with old values.
 */
function useTableColumns(props: ReportDataTableProps) {
  const { columns, groups, checkboxColumnsNames, reportContext, isCompactView } = props;
  const { convertersFactoryInstance: findConverter, isRenderMobileVersion } = props;
  return useMemo(() => {
    const { visibleColumns } = splitVisibleAndGroupedColumns(columns, groups);
    // Columns that the report is grouped by are already gone here; those for checkboxes are
    // dropped now, as the table draws its own.
    const shown = visibleColumns.filter(({ name }) => !checkboxColumnsNames.includes(name));
    // On phones there is room for one, which says whose row it is.
    const head = shown.find((column) => column.server_data_type !== 'image') ?? shown[0];
    // If all columns are images, the first one is the head. With no columns at all it is
    // undefined, which does no harm, as there is nothing to map.
    return shown.map((column, place): TableColumn<ReportDataRow> => {
      const { name, control, sortable, format } = column;
      return {
        ...{ name, label: getColumnLabel(column), isSortable: sortable },
        isWidthByContent: control,
        isTransformOnMobile: column !== head,
        alignment:
          (format?.alignment ?? column.alignment) === COLUMN_ALIGNMENT.RIGHT
            ? COLUMN_ALIGNMENT.RIGHT
            : undefined,
        cellRender({ data: row }) {
          // The head of a group has its name in the first column and leaves the other cells empty.
          if (row._groupInfo) return place === 0 ? <b>{row._groupInfo.name}</b> : null;
          const value = row[name] as Parameters<typeof findConverter>[0];
          // The converter is chosen by the value of each cell and not by its column, so a link and
          // a plain text can stand in the same column.
          const converter = findConverter(value);
          return converter.render(value, reportContext, row, isRenderMobileVersion, isCompactView);
        },
      };
    });
  }, [
    columns,
    groups,
    checkboxColumnsNames,
    reportContext,
    isCompactView,
    findConverter,
    isRenderMobileVersion,
  ]);
}
