import { type HTMLAttributes, memo, useId, useMemo } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { getRowPressProps } from '../../table/getRowPressProps';
import { fillRow } from '../../table/longTable/cellProps';
import { getCellClasses } from './cellClasses';
import { RowContext } from './RowContext';
import type { BaseTableRow } from './TableParts';
import { renderContent, TCell } from './TCell';
import { placeCells, type TableLayout } from './tableLayout';

interface TRowProps {
  layout: TableLayout;
  row: BaseTableRow;
  /** Whether Tab stops at this row. Arrow keys move to the other rows. */
  isTabStop?: boolean;
  /** Takes the id of the focused row. */
  onFocus?: (id: string) => void;
  /** The start of the tracking ids of the controls in the row. */
  trackingId?: string;
}

/** A row. On phones, it has a second table row for the values that don't fit. */
export const TRow = memo(function TRow({
  layout,
  row,
  isTabStop = false,
  onFocus,
  trackingId,
}: TRowProps) {
  const id = useId();
  const context = useMemo(
    () => ({ nameId: `${id}-name`, isTabStop, onFocus: () => onFocus?.(row.id) }),
    [id, isTabStop, onFocus, row.id],
  );
  const { isHidden, isSelected = false, onClick } = row;
  const rowProps = {
    'aria-hidden': isHidden || undefined,
    className: classNames(
      'c-base-table__row',
      layout.isMobile && 'c-mobile-table__row',
      isHidden && 'm-hidden',
      isSelected && 'm-selected',
      row.isGroup && 'm-group-background',
      row.isNoFocus && 'm-no-hover',
      onClick && 'm-pressable',
    ),
  };
  const pressProps =
    onClick &&
    getRowPressProps({ isSelected, isTabStop, onFocus: context.onFocus, onPress: onClick });
  const hasCells = layout.columns.length > 0 || row.singleCell;
  const isFolded =
    layout.foldedColumns.length > 0 && !row.isHeader && !row.singleCell && !row.isGroup;
  return (
    <RowContext value={context}>
      {hasCells && (
        <tr
          {...rowProps}
          {...pressProps}
          className={classNames(rowProps.className, isFolded && 'm-has-details')}
        >
          {!row.singleCell &&
            layout.columns
              .slice(0, layout.controlCount)
              .map((column, index) => (
                <TCell
                  key={index}
                  layout={layout}
                  column={column}
                  cell={typeof column.key === 'symbol' ? row.controls?.[column.key] : undefined}
                  isHeader={row.isHeader}
                  rowModifications={row.cellModifications}
                  start={index + 1}
                  length={1}
                />
              ))}
          <Cells
            layout={layout}
            trackingId={trackingId}
            cells={row.cells}
            singleCell={row.singleCell}
            isHeader={row.isHeader}
            cellModifications={row.cellModifications}
            // A group's row is named by its title alone, not by the whole cell, which has other elements,
            // too.
            nameId={row.isGroup ? undefined : context.nameId}
          />
        </tr>
      )}
      {isFolded && (
        <FoldedCells
          layout={layout}
          row={row}
          rowProps={rowProps}
          // On phones, a record can have two table rows, of which only one can be reached by keyboard.
          pressProps={hasCells ? { onClick: pressProps?.onClick } : pressProps}
        />
      )}
    </RowContext>
  );
});

interface CellsProps
  extends Pick<TRowProps, 'layout' | 'trackingId'>,
    Pick<BaseTableRow, 'cells' | 'singleCell' | 'isHeader' | 'cellModifications'> {
  /** The id of the cell that names the row. */
  nameId?: string;
}

/** A separate component, so that selecting a row doesn't render its cells again. */
const Cells = memo(function Cells({ cells, singleCell, trackingId, nameId, ...props }: CellsProps) {
  const { layout, isHeader, cellModifications: rowModifications } = props;
  const common = { layout, isHeader, rowModifications };
  if (singleCell) return <TCell {...common} cell={singleCell} start={1} />;
  const placed = placeCells(cells, layout);
  const named = placed.find(({ column }) => !column.isNarrow);
  // A tracking id contains the number of cells before this one, including those of the row's controls.
  const countBefore = (index: number) =>
    layout.controlCount + placed.slice(0, index).filter(({ cell }) => cell).length;
  return (
    <>
      {placed.map(({ column, ...cell }, index) => (
        <TCell
          key={String(column.key)}
          {...common}
          column={column}
          {...cell}
          id={column === named?.column ? nameId : undefined}
          trackingId={trackingId && `${trackingId}-${countBefore(index)}-${String(column.key)}`}
        />
      ))}
      {layout.hasFiller && placed.at(-1)?.length !== undefined && (
        <td
          aria-hidden="true"
          className={classNames(
            'c-base-table__cell m-fake',
            getCellClasses(rowModifications ?? {}, false),
          )}
        />
      )}
    </>
  );
});

interface FoldedCellsProps {
  layout: TableLayout;
  row: BaseTableRow;
  rowProps: HTMLAttributes<HTMLElement>;
  pressProps?: HTMLAttributes<HTMLElement>;
}

/** The values that don't fit into a row on phones: they stand below it, each with its column's header. */
function FoldedCells({ layout, row, rowProps, pressProps }: FoldedCellsProps) {
  const { foldedColumns, heads } = layout;
  const lines = foldedColumns.flatMap(({ key }) => {
    const name = String(key);
    const cell = row.cells[name];
    return cell ? [{ name, label: heads?.[name]?.content, content: cell.content }] : [];
  });
  if (lines.length === 0) return null;
  return (
    <tr {...rowProps} {...pressProps} className={classNames(rowProps.className, 'm-details')}>
      <td className="c-base-table__cell c-mobile-table__td" {...fillRow()}>
        <div className="c-base-table__item c-mobile-table__cell-box">
          <ul className="c-mobile-table__list">
            {lines.map(({ name, label, content }) => (
              <li key={name}>
                <div className="c-mobile-table__item-label">{renderContent(label)}</div>
                <div className="c-mobile-table__item-value">{renderContent(content)}</div>
              </li>
            ))}
          </ul>
        </div>
      </td>
    </tr>
  );
}
