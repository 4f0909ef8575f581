import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { Icon } from '../../../components/icons/Icon';
import { classNames } from '../../../core/dom/domUtils';
import { columnAlignment } from '../../model/columns/columnAlignment';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { isAppliedFilter } from '../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { RowSelectionMode } from '../../model/reportRecords';
import { findSortingIndex } from '../../model/sortingUtils';
import { createCellId } from '../grid/gridIds';
import { type ColumnSorting, HeaderSortButton } from '../grid/header/HeaderSortButton';
import { HeaderRowSelector } from '../rowSelection/HeaderRowSelector';
import { ExpandCollapseGroupsRowsControl } from './ExpandCollapseGroupsRowsControl';
import type { NarrowColumns } from './narrowColumns';
import type { NarrowTableProps } from './narrowTypes';
import '../grid/texts';
import './texts';

interface HeaderRowProps
  extends Pick<
    NarrowTableProps,
    | ('filters' | 'sorting' | 'pagingSettings' | 'uniqueReportInstanceId' | 'onSortItemChange')
    | ('reportRowSelectionMode' | 'selectAllState' | 'hasSelectedRows' | 'onAllRowsCheck')
  > {
  layout: NarrowColumns;
  hasRowSelectionColumn: boolean;
  hasGroups: boolean;
  /** Without rows, there is nothing to choose or to fold. */
  isEmpty: boolean;
  isDisabled: boolean;
  isAllGroupsCollapsed: boolean;
  isAllRowsExpanded: boolean;
  onToggleAllGroups: () => void;
  onToggleAllRows: () => void;
}

/** The head of the narrow table. */
export const OverflowTableHeaderRow = memo(function HeaderRow(props: HeaderRowProps) {
  const { layout, filters, sorting = [], isEmpty, pagingSettings, reportRowSelectionMode } = props;
  const { uniqueReportInstanceId, isDisabled, onSortItemChange } = props;
  const tiny = { 'm-tiny-mode': layout.isTinyMode };
  return (
    <tr>
      {props.hasRowSelectionColumn && (
        <td
          className={classNames(
            'c-ot-column c-ot-column__rows-select fixed-column overflow-table-checkbox',
            tiny,
            { 'm-wide': reportRowSelectionMode === RowSelectionMode.MULTI_SELECT_ALL_PAGES },
          )}
        >
          {!isEmpty && (
            <HeaderRowSelector
              {...{ reportRowSelectionMode }}
              totalRows={pagingSettings?.totalRows}
              rowsOnCurrentPage={pagingSettings?.rowsOnCurrentPageCount}
              selectAllState={props.selectAllState ?? 'none'}
              hasSelectedRows={Boolean(props.hasSelectedRows)}
              onChange={props.onAllRowsCheck}
            />
          )}
        </td>
      )}
      {layout.hasFoldingColumn && <FoldingCell {...props} />}
      {layout.shownColumns.map((column) => {
        const filter = filters?.[column.name];
        return (
          <OverflowTableHeaderCell
            key={column.name}
            {...{ column, uniqueReportInstanceId, isDisabled, onSortItemChange }}
            isTinyMode={layout.isTinyMode}
            isFiltered={Boolean(filter && isAppliedFilter(filter))}
            appliedSorting={sorting[findSortingIndex(sorting, column)]}
            appliedSortingIndex={findSortingIndex(sorting, column)}
            sortingLength={sorting.length}
          />
        );
      })}
    </tr>
  );
});

/** Folds all groups, all rows, or both in turn. */
function FoldingCell(props: HeaderRowProps) {
  const { layout, hasGroups, isEmpty, isAllGroupsCollapsed, isAllRowsExpanded } = props;
  const { onToggleAllGroups, onToggleAllRows } = props;
  const canOpen = hasGroups ? isAllGroupsCollapsed : !isAllRowsExpanded;
  return (
    <td
      className={classNames(`c-ot-column c-ot-column__${hasGroups ? 'groups' : 'rows'}-expand`, {
        'm-tiny-mode': layout.isTinyMode,
      })}
    >
      {!isEmpty && hasGroups && layout.hasDataRowOverflow && (
        <ExpandCollapseGroupsRowsControl
          {...{ isAllGroupsCollapsed, isAllRowsExpanded, onToggleAllGroups, onToggleAllRows }}
        />
      )}
      {!isEmpty && !(hasGroups && layout.hasDataRowOverflow) && (
        <IconButton
          iconName={canOpen ? 'icon-link-arrow' : 'icon-show'}
          modifiers="m-small-icon"
          ariaLabel={localize(canOpen ? 'reports.expandAll' : 'reports.collapseAll')}
          trackingId="d3703dc4-a8bc-43c2-bb84-57a2260fb33d"
          onClick={hasGroups ? onToggleAllGroups : onToggleAllRows}
        />
      )}
    </td>
  );
}

interface HeaderCellProps
  extends ColumnSorting,
    Pick<HeaderRowProps, 'uniqueReportInstanceId' | 'isDisabled' | 'onSortItemChange'> {
  column: ReportColumn;
  isTinyMode: boolean;
  isFiltered: boolean;
}

/** The name of a column. A press sorts by it, as there is no room for a menu. */
const OverflowTableHeaderCell = memo(function HeaderCell({
  uniqueReportInstanceId,
  isTinyMode,
  ...props
}: HeaderCellProps) {
  const { column, isFiltered, isDisabled, appliedSorting } = props;
  const label = getColumnLabel(column);
  const content = (
    <>
      {isFiltered && (
        <span className="c-ot-column-icon-wrapper m-ot-column-icn-left">
          <Icon icon="icon-filter" title={localize('core.filters')} />
        </span>
      )}
      <span className="c-ot-column__label">{label}</span>
    </>
  );
  const direction = appliedSorting?.isDescending ? 'descending' : 'ascending';
  return (
    <th
      id={createCellId(uniqueReportInstanceId, column.name)}
      scope="col"
      className={classNames(
        `c-ot-column c-ot-column__default m-align-${columnAlignment(column)}`,
        column.headerCellClassName,
        {
          'fixed-column': column.isFixed,
          'm-tiny-mode': isTinyMode,
          'm-disabled': isDisabled,
          'm-active': isFiltered,
        },
      )}
      aria-label={label || undefined}
      aria-sort={appliedSorting && direction}
    >
      <div className="c-ot-wrap">
        {column.sortable ? <HeaderSortButton {...props}>{content}</HeaderSortButton> : content}
      </div>
    </th>
  );
});
