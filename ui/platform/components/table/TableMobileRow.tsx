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
  id: string;
  pressProps?: HTMLAttributes<HTMLElement>;
  /** What stands in front, when this is the record's only row. */
  children: ReactNode;
}

/** What a phone has no room for beside the other columns, each value with its label. */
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
  const heads = foldedColumns.filter(({ isHeaderOnMobile }) => isHeaderOnMobile);
  const others = foldedColumns.filter(({ isHeaderOnMobile }) => !isHeaderOnMobile);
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
          {heads.map((column) => (
            <li
              key={column.name}
              className={classNames(column.overflowLineClasses, 'm-mobile-header')}
            >
              <div className="value">{getCellContent(column, row)}</div>
            </li>
          ))}
          {others.map((column) => (
            <li key={column.name} className={column.overflowLineClasses}>
              {column.label && <div className="label">{column.label}</div>}
              <div className="value">{getCellContent(column, row)}</div>
            </li>
          ))}
        </ul>
      </td>
    </tr>
  );
}
