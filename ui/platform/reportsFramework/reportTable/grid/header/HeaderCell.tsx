import { localize } from '@tovu/i18n';
import { type MouseEvent, memo, type RefObject, type TouchEvent, useRef, useState } from 'react';
import { Icon } from '../../../../components/icons/Icon';
import { classNames } from '../../../../core/dom/domUtils';
import { columnAlignment } from '../../../model/columns/columnAlignment';
import { getColumnLabel } from '../../../model/columns/reportColumnUtils';
import { sortLevelNumber } from '../../../model/sortingUtils';
import { isColumnFixedLeft } from '../fixedCells';
import { GridCell } from '../GridCell';
import { createCellId } from '../gridIds';
import type { ColumnDragAndDropApi } from '../gridTypes';
import { ColumnActionsList, type ColumnActionsListProps } from '../menus/ColumnActionsList';
import { type ColumnWidthHandler, HeaderResizer } from './HeaderResizer';
import { type ColumnSorting, describeSorting, HeaderSortButton } from './HeaderSortButton';
import '../texts';

interface HeaderCellProps
  extends ColumnSorting,
    Partial<Pick<ColumnDragAndDropApi, 'onColumnSelect' | 'startDrag'>>,
    Omit<ColumnActionsListProps, 'isOpen' | 'onOpen' | 'onClose' | 'multiSortLevel'> {
  uniqueReportInstanceId: string;
  isFiltered: boolean;
  /** Its menu. */
  isShowActions: boolean;
  resizable: boolean;
  resizerLineRef: RefObject<HTMLDivElement | null>;
  onColumnWidthChange: ColumnWidthHandler;
  isLastFixedLeft: boolean;
  fixedPosition?: number;
  isSelected?: boolean;
}

/** The head of a column: its name, order, menu and edge. */
export const HeaderCell = memo(function HeaderCell({
  uniqueReportInstanceId,
  isFiltered,
  isShowActions,
  resizable,
  resizerLineRef,
  onColumnWidthChange,
  isLastFixedLeft,
  fixedPosition,
  isSelected,
  onColumnSelect,
  startDrag,
  ...props
}: HeaderCellProps) {
  const { column, appliedSorting, onSortItemChange, isColumnSelectable, hasGroups } = props;
  const { name, control } = column;
  const [isOpen, setIsOpen] = useState(false);
  const content = useRef<HTMLDivElement>(null);
  const label = control ? '' : getColumnLabel(column);
  const direction = appliedSorting?.isDescending ? 'descending' : 'ascending';
  const cellId = createCellId(uniqueReportInstanceId, name);
  const isDraggable = Boolean(isColumnSelectable?.(name));
  const drag = (event: MouseEvent | TouchEvent) => startDrag?.(event, name);
  return (
    <GridCell
      variant="header"
      isFixedLeft={isColumnFixedLeft(column, Boolean(hasGroups))}
      isActive={isFiltered}
      columnName={name}
      ariaLabel={getColumnLabel(column)}
      ariaSort={appliedSorting && direction}
      align={columnAlignment(column)}
      selectedColumnNames={isSelected ? [name] : undefined}
      {...{ cellId, fixedPosition, isLastFixedLeft }}
      onClick={(event) => {
        // Its menu and its buttons stand in it, but what they do is their own.
        const isOfButton = (event.target as Element).closest('button, [role=menu]');
        if (!control && !isOfButton) onColumnSelect?.(name, event);
      }}
    >
      <div ref={content} className={classNames('c-header-cell', { 'm-open': isOpen })}>
        <div
          className={classNames('c-header-cell__title', { 'm-draggable': isDraggable })}
          {...(isDraggable && { onMouseDown: drag, onTouchStart: drag })}
        >
          {isFiltered && (
            <Icon
              icon="icon-filter"
              title={localize('core.filters')}
              className="c-header-cell__filter-icon"
            />
          )}
          <span id={`${cellId}_headerCell`} className="c-header-cell__label" title={label}>
            {label}
          </span>
        </div>
        {column.sortable && onSortItemChange && (
          <HeaderSortButton {...props} {...{ isFiltered, onSortItemChange }} />
        )}
        {isShowActions && (
          <ColumnActionsList
            {...props}
            isOpen={isOpen}
            onOpen={() => setIsOpen(true)}
            onClose={() => setIsOpen(false)}
            multiSortLevel={sortLevelNumber(props)}
            unappliedSortingTitle={describeSorting(column, props).hint}
          />
        )}
        {resizable && (
          <HeaderResizer
            {...{ column, onColumnWidthChange }}
            cellRef={content}
            lineRef={resizerLineRef}
          />
        )}
      </div>
    </GridCell>
  );
});
HeaderCell.displayName = 'HeaderCell';
