/*
 * Turns one cell of the grid plan into a column header and sorts out what a press on it means. A
 * press first passes isOnHead, so that buttons, the resize edge and menus keep their own
 * behaviour. A plain click then goes to the column selection and possibly on to sorting, while a
 * press that starts a drag is handed to the column moves. Clicks on the header and on its sort
 * button both end in sortByColumn, but under different conditions.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, memo, type RefObject, type TouchEvent, useRef, useState } from 'react';
import { Icon } from '../../../../components/icons/Icon';
import { classNames } from '../../../../core/dom/domUtils';
import { useOwnedReport, useReport } from '../../../api/useReport';
import { sortByColumn } from '../../../columns/columnOperations';
import { getColumnLabel } from '../../../model/columns/reportColumnUtils';
import { isAppliedFilter } from '../../../model/filters/reportFilterUtils';
import { reportToggles } from '../../../model/reportToggles';
import { nextSortItem } from '../../../model/sortingUtils';
import type { ColumnMoves } from '../../dragging/useColumnMoves';
import { GridCell } from '../GridCell';
import { ColumnActionsList } from '../menus/ColumnActionsList';
import type { CellPlan } from '../rows/useCellPlans';
import type { GridPlan } from '../useGridPlan';
import { HeaderResizer } from './HeaderResizer';
import { getColumnSorting, HeaderSortButton } from './HeaderSortButton';
import '../texts';
import './HeaderCell.css';

interface HeaderCellProps {
  cell: CellPlan;
  plan: GridPlan;
  moves?: ColumnMoves;
  isDisabled: boolean;
  /**
   * A boolean instead of the list of names: when the selection changes elsewhere, this prop stays
   * equal, and memo can skip the header.
   */
  isSelected: boolean;
  resizerLineRef: RefObject<HTMLDivElement | null>;
}

/** The header of a column: its name, sorting, menu and resize handle. */
export const HeaderCell = memo(function HeaderCell({
  cell: { column, headId, align, indent, isFixedLeft, isLastFixedLeft, fixedPosition },
  plan,
  moves,
  isDisabled,
  isSelected,
  resizerLineRef,
}: HeaderCellProps) {
  const { name, control, sortable } = column;
  const report = useOwnedReport();
  // An entry in the filters isn't enough, since it may exist without being applied.
  const isFiltered = useReport(({ filters }) => {
    const filter = filters[name];
    return Boolean(filter && isAppliedFilter(filter));
  });
  // Held here and not in the menu, because the header's own look depends on it too.
  const [isOpen, setIsOpen] = useState(false);
  const content = useRef<HTMLDivElement>(null);
  // Columns of controls show no text, but the cell still gets the column's label for assistive
  // technology.
  const label = control ? '' : getColumnLabel(column);
  const sorting = getColumnSorting(plan.sorting, column);
  // Reads "ascending" for an unsorted column as well, so it is passed on as ariaSort only together
  // with an applied sorting.
  const direction = sorting.appliedSorting?.isDescending ? 'descending' : 'ascending';
  // Without moves this is false, and the mouse and touch handlers aren't attached at all.
  const isDraggable = Boolean(moves?.isColumnSelectable(name));
  const drag = (event: MouseEvent | TouchEvent) => {
    if (isOnHead(event)) moves?.startDrag(event, name);
  };
  const onClick = (event: MouseEvent) => {
    if (control || !isOnHead(event)) return;
    // Selection comes before the sorting checks, so a click that doesn't sort, such as one with
    // Ctrl or Shift held, still reaches it.
    moves?.onColumnSelect(name, event);
    const isSelecting = event.ctrlKey || event.metaKey || event.shiftKey;
    // An accidental click doesn't replace several sort levels. Only the sort button does.
    if (!sortable || isDisabled || isSelecting || sorting.sortingLength > 1) return;
    // At most one sort level exists here. If the report is sorted by A and the user clicks B, B
    // has no applied sorting yet, and isMultiSort: false asks for B alone. With A and B both
    // sorted, the length is 2 and the click has already returned.
    const newSortItem = nextSortItem({ column, ...sorting });
    sortByColumn(report, { newSortItem, column, isMultiSort: false });
  };
  // This button and the menu are placed in an array in either order, hence their keys.
  const sortButton = sortable && (
    <HeaderSortButton
      key="sort"
      column={column}
      isDisabled={isDisabled}
      isFiltered={isFiltered}
      {...sorting}
      onSortItemChange={(change) => sortByColumn(report, change)}
    />
  );
  const menu = !control && (
    <ColumnActionsList
      key="menu"
      column={column}
      plan={plan}
      moves={moves}
      isDisabled={isDisabled}
      isOpen={isOpen}
      onOpen={() => setIsOpen(true)}
      onClose={() => setIsOpen(false)}
    />
  );
  // In columns of figures, buttons precede the name, so that the focus moves in the visible order.
  const isBefore = align === 'right';
  return (
    <GridCell
      variant="header"
      isActive={isFiltered}
      columnName={name}
      ariaLabel={getColumnLabel(column)}
      ariaSort={sorting.appliedSorting && direction}
      selectedColumnNames={isSelected ? [name] : undefined}
      cellId={headId}
      align={align}
      indent={indent}
      isFixedLeft={isFixedLeft}
      isLastFixedLeft={isLastFixedLeft}
      fixedPosition={fixedPosition}
      onClick={onClick}
    >
      <div
        ref={content}
        className={classNames('c-header-cell', {
          'm-calm': !control && reportToggles.isModern(),
          'm-open': isOpen,
          'm-draggable': isDraggable,
        })}
        data-breaking-head=""
        {...(isDraggable && { onMouseDown: drag, onTouchStart: drag })}
      >
        {isBefore && <div className="c-header-cell__tools">{[menu, sortButton]}</div>}
        <div className="c-header-cell__title">
          {isFiltered && (
            <Icon
              icon="icon-filter"
              title={localize('core.filters')}
              className="c-header-cell__filter-icon"
            />
          )}
          <span id={`${headId}_headerCell`} className="c-header-cell__label" title={label}>
            {label}
          </span>
        </div>
        {!isBefore && <div className="c-header-cell__tools">{[sortButton, menu]}</div>}
        {!control && <HeaderResizer column={column} cellRef={content} lineRef={resizerLineRef} />}
      </div>
    </GridCell>
  );
});
HeaderCell.displayName = 'HeaderCell';

/**
 * Whether the user presses the header itself, which sorts, selects or drags the column. The header's buttons,
 * its edge and its open menu have functions of their own.
 */
function isOnHead({ currentTarget, target }: MouseEvent | TouchEvent) {
  // React also passes on events from portals, whose elements lie outside this cell in the DOM, so
  // contains is needed besides the check for buttons. The closest call covers an icon within a
  // button too.
  const element = target as Element;
  return currentTarget.contains(element) && !element.closest('button, .c-header-resizer');
}
