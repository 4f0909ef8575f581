/*
 * Draws one cell for a column, with its classes and frozen position derived from the column's
 * settings. Rows for days and totals pass `isOfGroup`, which drops the fixed width and vertical
 * alignment that entry cells get.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { freezeCell } from '../table/longTable/cellProps';
import type { TimesheetColumn } from './TimesheetColumn';

interface TimesheetCellProps {
  column: TimesheetColumn;
  columnIndex: number;
  /** Whether the cell is in a row for a whole day or for totals, and not for a single entry of a day. */
  isOfGroup?: boolean;
  isMobile?: boolean;
  rowSpan?: number;
  colSpan?: number;
  children?: ReactNode;
}

export function TimesheetCell({
  column,
  columnIndex,
  isOfGroup = false,
  isMobile = false,
  rowSpan,
  colSpan,
  children,
}: TimesheetCellProps) {
  const { alignment, isFixed, isMobileColumn, verticalAlignment = 'middle' } = column;
  // A cell of a day or totals row follows the layout in use, while an entry's cell follows its
  // column's own flag, whatever `isMobile` says.
  const isPhoneCell = isOfGroup ? isMobile : isMobileColumn;
  // The first cell of a group row counts as a control even if its column has none, since a day's
  // header puts the expand button there.
  const hasControl = column.isCellWithControl || (isOfGroup && columnIndex === 0);
  return (
    <td
      className={classNames(
        isFixed && 'c-table__fixed-cell',
        isFixed && !isOfGroup && 'm-col-width-34',
        isPhoneCell ? 'c-table__mobile-view' : 'c-table__desktop-view',
        hasControl && 'c-table__control',
        alignment && !(isOfGroup && alignment === 'left') && `m-align-${alignment}`,
        !isOfGroup && `m-vertical-align-${verticalAlignment}`,
        column.cellClasses,
      )}
      {...(isFixed && !isMobile && freezeCell('left', columnIndex + 1))}
      rowSpan={rowSpan}
      colSpan={colSpan}
    >
      <div
        className={classNames(
          'c-table__cell-wrapper',
          isOfGroup && columnIndex === 0 && 'c-table__day-row',
        )}
      >
        {children}
      </div>
    </td>
  );
}
