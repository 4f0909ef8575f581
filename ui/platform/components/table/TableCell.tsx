import { classNames } from '../../core/dom/domUtils';
import { getCellContent } from './getCellContent';
import { freezeCell } from './longTable/cellProps';
import type { TableColumn } from './TableColumn';
import { verticalAlignmentClass } from './tableConstants';

interface TableCellProps {
  column: TableColumn;
  /** The record that the row shows. */
  data: object;
  /** Whether the cell stands below the button that collapses its group. */
  hasChevron?: boolean;
  id?: string;
  /** The cell's position in the row, from 1, if its column is frozen. */
  frozenAt?: number;
}

export function TableCell({ column, data, hasChevron, id, frozenAt }: TableCellProps) {
  const content = getCellContent(column, data);
  return (
    <td
      id={id}
      className={classNames(
        'div-table-cell',
        column.isTransformOnMobile && 'tb-desktop',
        column.isWidthByContent && 'fluid-width',
        column.cellClasses,
        hasChevron ? 'tb-chevron' : column.isSortable && 'tb-sortable',
        column.alignment === 'right' && 'to-right',
        verticalAlignmentClass(column.verticalAlignment),
        column.noPaddings && 'm-no-paddings',
        column.isOneLine && 'm-one-line',
      )}
      {...(frozenAt && freezeCell('left', frozenAt, true))}
    >
      <span
        className="div-table-cell-wrapper"
        title={column.isOneLine && typeof content === 'string' ? content : undefined}
      >
        {content}
      </span>
    </td>
  );
}
