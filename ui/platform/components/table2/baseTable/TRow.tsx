import { type HTMLAttributes, memo, useId, useMemo } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { getRowPressProps } from '../../table/getRowPressProps';
import { fillRow } from '../../table/longTable/cellProps';
import { getCellClasses } from './cellClasses';
import { RowContext } from './RowContext';
import type { BaseTableRow } from './TableParts';
import { drawContent, TCell } from './TCell';
import { placeCells, type TableLayout } from './tableLayout';

interface TRowProps {
  layout: TableLayout;
  row: BaseTableRow;
  /** Tab stops here, of all rows between which arrow keys lead. */
  isTabStop?: boolean;
  /** Gets the row's id. */
  onFocus?: (id: string) => void;
  /** Begins those of the controls in its cells. */
  trackingId?: string;
}

/** A row, and on phones what stands under it. */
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
            // The title of a group has it itself, since there is more in its cell.
            nameId={row.isGroup ? undefined : context.nameId}
          />
        </tr>
      )}
      {isFolded && (
        <FoldedCells
          layout={layout}
          row={row}
          rowProps={rowProps}
          // One of the two can be reached by keyboard.
          pressProps={hasCells ? { onClick: pressProps?.onClick } : pressProps}
        />
      )}
    </RowContext>
  );
});

interface CellsProps
  extends Pick<TRowProps, 'layout' | 'trackingId'>,
    Pick<BaseTableRow, 'cells' | 'singleCell' | 'isHeader' | 'cellModifications'> {
  /** For the cell by which the row is known. */
  nameId?: string;
}

/** Apart from the row and its controls, so that a tick draws none of them. */
const Cells = memo(function Cells({ cells, singleCell, trackingId, nameId, ...props }: CellsProps) {
  const { layout, isHeader, cellModifications: rowModifications } = props;
  const common = { layout, isHeader, rowModifications };
  if (singleCell) return <TCell {...common} cell={singleCell} start={1} />;
  const placed = placeCells(cells, layout);
  const named = placed.find(({ column }) => !column.isNarrow);
  // Tracking ids count the cells that are there, those of added columns too.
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

/** What a phone has no room for in a row: it stands under it, each value with the head of its column. */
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
