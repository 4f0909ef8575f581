import { localize } from '@tovu/i18n';
import { memo, type RefObject } from 'react';
import { isAppliedFilter } from '../../../model/filters/reportFilterUtils';
import { reportToggles } from '../../../model/reportToggles';
import { findSortingIndex } from '../../../model/sortingUtils';
import { HeaderRowSelector } from '../../rowSelection/HeaderRowSelector';
import type { GridFilters } from '../filterRow/useGridFilters';
import { getFixedCellPosition, isColumnFixedLeft } from '../fixedCells';
import { GridCell } from '../GridCell';
import { createCellId } from '../gridIds';
import type { GridProps } from '../gridTypes';
import {
  HeaderRowActionsMenu,
  type HeaderRowActionsMenuProps,
} from '../menus/HeaderRowActionsMenu';
import { GroupHeaderCell } from './GroupHeaderCell';
import { HeaderCell } from './HeaderCell';
import { useNextHead } from './useNextHead';
import '../texts';

export type HeaderRowProps = Pick<
  GridProps,
  | ('columns' | 'visibleColumns' | 'groupedColumns' | 'groups' | 'sorting' | 'filters')
  | ('settings' | 'uniqueReportInstanceId' | 'isGroupingAllowed' | 'showCustomSettings')
  | ('reportRowSelectionMode' | 'selectAllState' | 'hasSelectedRows' | 'pagingSettings')
  | ('hasRowSelectionColumn' | 'hasWideRowSelectionColumn' | 'onAllRowsCheck' | 'actionsColumn')
  | (
      | 'onSortItemChange'
      | 'onShowSettings'
      | 'onEditCustomColumn'
      | 'onGroupBy'
      | 'onHideColumn'
      | 'onUngroup'
    )
  | ('onToggleFreezeColumn' | 'isFreezeLimitReached' | 'onAddFrozenColumnsLimitMessage')
  | ('selectedColumnNames' | 'isColumnSelectable' | 'canMoveColumn' | 'moveColumn')
  | ('onColumnSelect' | 'startDrag' | 'onColumnChangeFailure')
  | ('onColumnOperationAnnounce' | 'onColumnWidthChange')
> &
  HeaderRowActionsMenuProps & {
    hasGroups: boolean;
    isGroupColumnFixed: boolean;
    lastFixedLeftColumnIndex?: number;
    isAllGroupsArrowCollapsed: boolean;
    gridFilters: GridFilters;
    onToggleAllGroupsExpand: () => void;
    resizerLineRef: RefObject<HTMLDivElement | null>;
  };

/** The head of the grid. */
export const HeaderRow = memo(function HeaderRow(props: HeaderRowProps) {
  const { hasRowSelectionColumn, hasGroups, isGroupColumnFixed, actionsColumn } = props;
  const { lastFixedLeftColumnIndex, groups, groupedColumns } = props;
  const { columns, isDisabled, isGroupingAllowed, resizerLineRef } = props;
  const { uniqueReportInstanceId, onColumnWidthChange, onUngroup } = props;
  const hasMenu = reportToggles.hasPinnedDrops();
  return (
    <tr className="c-grid-row m-header" {...useNextHead()}>
      {hasRowSelectionColumn && <SelectionHead {...props} />}
      {hasGroups && (
        <GroupHeaderCell
          {...{ uniqueReportInstanceId, columns, isDisabled, isGroupingAllowed }}
          {...{ isGroupColumnFixed, resizerLineRef, onColumnWidthChange, onUngroup }}
          groups={groups ?? []}
          isCollapsed={props.isAllGroupsArrowCollapsed}
          fixedPosition={Number(hasRowSelectionColumn ?? 0)}
          isLastFixedLeft={isGroupCellLastFixed({
            ...{ lastFixedLeftColumnIndex, isGroupColumnFixed, groupedColumns },
          })}
          onToggleAllGroupsExpand={props.onToggleAllGroupsExpand}
        />
      )}
      {listHeaderCells(props)}
      <GridCell
        variant="header"
        cellId={actionsColumn && createCellId(uniqueReportInstanceId, actionsColumn.name)}
        isControl
        isActions={Boolean(actionsColumn)}
        isFixedRight
        isLastFixedRight
        verticalAlign="center"
        {...(hasMenu && { columnName: localize('reports.actionsColumnName') })}
      >
        {hasMenu && <HeaderRowActionsMenu {...props} />}
      </GridCell>
    </tr>
  );
});
HeaderRow.displayName = 'HeaderRow';

function SelectionHead(props: HeaderRowProps) {
  const { hasGroups, lastFixedLeftColumnIndex, pagingSettings } = props;
  return (
    <GridCell
      variant="header"
      isControl
      hasWideControl={props.hasWideRowSelectionColumn}
      isFixedLeft
      isLastFixedLeft={lastFixedLeftColumnIndex === undefined && !hasGroups}
      align="center"
      verticalAlign="center"
    >
      <HeaderRowSelector
        reportRowSelectionMode={props.reportRowSelectionMode}
        totalRows={pagingSettings?.totalRows}
        rowsOnCurrentPage={pagingSettings?.rowsOnCurrentPageCount ?? 0}
        selectAllState={props.selectAllState ?? 'none'}
        hasSelectedRows={Boolean(props.hasSelectedRows)}
        onChange={props.onAllRowsCheck}
      />
    </GridCell>
  );
}

function listHeaderCells(props: HeaderRowProps) {
  const { visibleColumns, sorting = [], filters, hasGroups, selectedColumnNames } = props;
  const { hasRowSelectionColumn, lastFixedLeftColumnIndex } = props;
  const shared = {
    uniqueReportInstanceId: props.uniqueReportInstanceId,
    isDisabled: props.isDisabled,
    isGroupingAllowed: props.isGroupingAllowed,
    showCustomSettings: props.showCustomSettings,
    isFreezeLimitReached: props.isFreezeLimitReached,
    isColumnSelectable: props.isColumnSelectable,
    canMoveColumn: props.canMoveColumn,
    moveColumn: props.moveColumn,
    gridFilters: props.gridFilters,
    onColumnSelect: props.onColumnSelect,
    startDrag: props.startDrag,
    onColumnChangeFailure: props.onColumnChangeFailure,
    onAnnounce: props.onColumnOperationAnnounce,
    onSortItemChange: props.onSortItemChange,
    onGroupBy: props.onGroupBy,
    onHide: props.onHideColumn,
    onToggleFreeze: props.onToggleFreezeColumn,
    onAddFrozenColumnsLimitMessage: props.onAddFrozenColumnsLimitMessage,
    onShowSettings: props.onShowSettings,
    onEditCustomColumn: props.onEditCustomColumn,
    onColumnWidthChange: props.onColumnWidthChange,
    resizerLineRef: props.resizerLineRef,
    ...{ visibleColumns, hasGroups, hasRowSelectionColumn },
  };
  return visibleColumns.map((column, index) => {
    const { name, control } = column;
    const filter = filters?.[name];
    const appliedSortingIndex = findSortingIndex(sorting, column);
    return (
      <HeaderCell
        key={`${name}_headerCell`}
        {...shared}
        {...{ column, appliedSortingIndex }}
        appliedSorting={sorting[appliedSortingIndex]}
        sortingLength={sorting.length}
        isFiltered={Boolean(filter && isAppliedFilter(filter))}
        isSelected={selectedColumnNames?.includes(name)}
        isShowActions={!control && props.settings?.showColumnActions === true}
        resizable={!control}
        {...getFixedCellPosition({
          ...{ index, lastFixedLeftColumnIndex, hasRowSelectionColumn, hasGroups },
          isFixedLeft: isColumnFixedLeft(column, hasGroups),
        })}
      />
    );
  });
}

/** Whether the fixed columns end with that of the groups. */
export const isGroupCellLastFixed = ({
  lastFixedLeftColumnIndex,
  isGroupColumnFixed,
  groupedColumns,
}: Pick<HeaderRowProps, 'lastFixedLeftColumnIndex' | 'isGroupColumnFixed' | 'groupedColumns'>) =>
  lastFixedLeftColumnIndex === undefined
    ? isGroupColumnFixed && !groupedColumns.some(({ isFixed }) => isFixed)
    : lastFixedLeftColumnIndex === 0;
