/*
 * Builds a second table row that lists the row's values for the layout's folded columns. Each of
 * those columns is looked up by key in the row's cells for the value and in the layout's heads for
 * the label, and both go through the same drawing function.
 */
import type { HTMLAttributes } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { fillRow } from '../../table/longTable/cellProps';
import type { BaseTableRow } from './TableParts';
import { drawContent } from './TCell';
import type { TableLayout } from './tableLayout';

interface FoldedCellsProps {
  layout: TableLayout;
  row: BaseTableRow;
  rowProps: HTMLAttributes<HTMLElement>;
  pressProps?: HTMLAttributes<HTMLElement>;
}

/** What a phone has no room for in a row: it stands under it, each value with the head of its column. */
export function FoldedCells({ layout, row, rowProps, pressProps }: FoldedCellsProps) {
  const { foldedColumns, heads } = layout;
  const lines = foldedColumns.flatMap(({ key }) => {
    const name = String(key);
    // Columns without a cell in this row are dropped. With folded columns `a` and `b` and a cell
    // only for `b`, one line remains, and a missing head just leaves its label empty.
    const cell = row.cells[name];
    return cell ? [{ name, label: heads?.[name]?.content, content: cell.content }] : [];
  });
  // Without this, a row with no folded values would get an empty list below it.
  if (lines.length === 0) return null;
  return (
    <tr {...rowProps} {...pressProps} className={classNames(rowProps.className, 'm-details')}>
      <td className="c-base-table__cell c-mobile-table__td" {...fillRow()}>
        <div className="c-base-table__item c-mobile-table__cell-box">
          <ul className="c-mobile-table__list">
            {lines.map(({ name, label, content }) => (
              <li key={name}>
                <div className="c-mobile-table__item-label">{drawContent(label)}</div>
                <div className="c-mobile-table__item-value">{drawContent(content)}</div>
              </li>
            ))}
          </ul>
        </div>
      </td>
    </tr>
  );
}
