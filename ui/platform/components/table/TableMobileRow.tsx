/*
 * Renders one table row whose single wide cell lists the folded columns of a record. The values
 * are computed first, empty ones are dropped, and the rest is split so that header lines come
 * before labelled ones. `TableRow` places it below the main row, or uses it alone if no column is
 * left for that row.
 */
import type { HTMLAttributes, ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { getCellContent } from './getCellContent';
import { fillRow } from './longTable/cellProps';
import { hasSelectionCell, type TableSetup } from './TableSetup';

interface TableMobileRowProps {
  setup: TableSetup;
  row: object;
  textKey: string;
  isSelected: boolean;
  hasCustomContent: boolean;
  /**
   * Prefix of the id by which the checkbox or radio button finds its label. The first cell of the
   * main row has the same id, so the cell here takes it only if there is no main row.
   */
  id: string;
  pressProps?: HTMLAttributes<HTMLElement>;
  /** The cell with the checkbox or radio button, if this is the record's only row. */
  children: ReactNode;
}

/** The values for which a phone has no room in the row, each with its label. */
export function TableMobileRow({
  setup,
  row,
  textKey,
  isSelected,
  hasCustomContent,
  id,
  pressProps,
  children,
}: TableMobileRowProps) {
  const { columns, foldedColumns, selection } = setup;
  // Contents are computed once, before filtering, because a column's own renderer may also return
  // nothing. The number 0 is kept as a real value, while an empty text, `false` or `undefined`
  // removes the line.
  const lines = foldedColumns
    .map((column) => ({ ...column, content: getCellContent(column, row) }))
    // A label without a value isn't shown.
    .filter(({ content }) => Boolean(content) || content === 0);
  const heads = lines.filter(({ isHeaderOnMobile }) => isHeaderOnMobile);
  const others = lines.filter(({ isHeaderOnMobile }) => !isHeaderOnMobile);
  // Without columns this is the record's only row, so it has to stay even if it has no lines.
  // Otherwise the record and its selection control would vanish.
  if (lines.length === 0 && columns.length > 0) return null;
  return (
    <tr
      className={classNames('div-table-row div-table-row-details', {
        'm-has-custom-content': hasCustomContent,
        'm-has-checkbox': hasSelectionCell(setup),
        'tb-selected': isSelected && selection !== 'none',
      })}
      data-row-key={textKey}
      {...pressProps}
    >
      {children}
      <td
        className="div-table-cell"
        id={columns.length === 0 ? `${id}-0` : undefined}
        {...fillRow(columns.length === 0 && hasSelectionCell(setup) ? 2 : 1)}
      >
        <ul>
          {heads.map(({ name, overflowLineClasses, content }) => (
            <li key={name} className={classNames(overflowLineClasses, 'm-mobile-header')}>
              <div className="value">{content}</div>
            </li>
          ))}
          {others.map(({ name, label, overflowLineClasses, content }) => (
            <li key={name} className={overflowLineClasses}>
              {label && <div className="label">{label}</div>}
              <div className="value">{content}</div>
            </li>
          ))}
        </ul>
      </td>
    </tr>
  );
}
