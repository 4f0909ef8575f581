import { memo, useId, useMemo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { CheckBox } from '../selection/CheckBox';
import { RadioButton } from '../selection/RadioButton';
import { getRowPressProps } from './getRowPressProps';
import { fillRow, freezeCell } from './longTable/cellProps';
import { TableCell } from './TableCell';
import { readField } from './TableColumn';
import { TableMobileRow } from './TableMobileRow';
import { hasSelectionCell, type TableSetup } from './TableSetup';
import { isRowDisabled } from './tableSelection';

export interface TableRowProps {
  setup: TableSetup;
  row: object;
  textKey: string;
  isSelected: boolean;
  /** Whether the Tab key focuses this row, and no other row of the table. */
  isTabStop: boolean;
}

/** The rows of a record: the main row, on phones a row for further values, and the custom row. */
export const TableRow = memo(function TableRow(props: TableRowProps) {
  const { setup, row, textKey, isSelected } = props;
  const { columns, foldedColumns, renderCustomRow, selection } = setup;
  const id = useId();
  const customContent = useMemo(() => renderCustomRow?.({ row }), [renderCustomRow, row]);
  const hasCustomContent = Boolean(customContent);
  const pressProps = getPressProps(props);
  return (
    <>
      {columns.length > 0 && (
        <tr
          className={classNames(
            'div-table-row open',
            pressProps && 'pointer',
            isSelected && selection !== 'none' && 'tb-selected',
            foldedColumns.length === 0 && 'no-mobile-row',
            hasCustomContent && 'm-has-custom-content',
            setup.isViewMode && 'm-no-hover-highlight',
          )}
          data-row-key={textKey}
          {...pressProps}
        >
          <SelectionCell {...props} id={id} />
          <RowCells setup={setup} row={row} id={id} />
        </tr>
      )}
      {foldedColumns.length > 0 && (
        <TableMobileRow
          setup={setup}
          row={row}
          textKey={textKey}
          isSelected={isSelected}
          hasCustomContent={hasCustomContent}
          id={id}
          // On phones, a record can have two table rows, of which only one can be reached by keyboard.
          pressProps={columns.length > 0 ? { onClick: pressProps?.onClick } : pressProps}
        >
          {columns.length === 0 && <SelectionCell {...props} id={id} />}
        </TableMobileRow>
      )}
      {hasCustomContent && (
        <tr
          className={classNames('div-table-row div-table-row-details div-table-custom-row', {
            'm-selected': isSelected,
            'm-has-checkbox': hasSelectionCell(setup),
          })}
        >
          {hasSelectionCell(setup) && (
            <td className="div-table-cell for-buttons buttons-checkbox tb-desktop m-d-desktop" />
          )}
          <td
            className={classNames('div-table-cell', columns[0]?.isSortable && 'tb-sortable')}
            {...fillRow(hasSelectionCell(setup) ? 2 : 1)}
          >
            <div>{customContent}</div>
          </td>
        </tr>
      )}
    </>
  );
});

interface RowCellsProps {
  setup: TableSetup;
  row: object;
  id: string;
}

/** A component of its own, so that the cells aren't rendered again when the row is selected. */
const RowCells = memo(function RowCells({ setup, row, id }: RowCellsProps) {
  const { columns, grouping, isFirstColumnFreeze } = setup;
  return columns.map((column, index) => (
    <TableCell
      key={column.name}
      column={column}
      data={row}
      id={index === 0 ? `${id}-0` : undefined}
      hasChevron={index === 0 && grouping?.isEnabled}
      frozenAt={isFirstColumnFreeze && index === 0 ? (hasSelectionCell(setup) ? 2 : 1) : undefined}
    />
  ));
});

/** The props that let the user select a row by a click, if the table allows this. */
function getPressProps({ setup, row, textKey, isSelected, isTabStop }: TableRowProps) {
  if (setup.selection !== 'press' || setup.isViewMode) return undefined;
  if (isRowDisabled(row, setup.rowDisabledKey)) return undefined;
  return getRowPressProps({
    isSelected,
    isTabStop,
    onFocus: () => setup.focusRow(textKey),
    onPress: () => setup.selectRow(!isSelected, readField(row, setup.rowKey)),
  });
}

function SelectionCell({
  setup,
  row,
  textKey,
  isSelected,
  isTabStop,
  id,
}: TableRowProps & { id: string }) {
  if (!hasSelectionCell(setup)) return null;
  const key = readField(row, setup.rowKey);
  const shared = {
    modifiers: 'm-box',
    checked: isSelected,
    disabled: isRowDisabled(row, setup.rowDisabledKey),
    labelledBy: `${id}-0`,
  };
  return (
    <td
      className="div-table-cell for-buttons buttons-checkbox"
      {...(setup.isFirstColumnFreeze && freezeCell('left', 1))}
    >
      <RowStyleMarker row={row} />
      {setup.selection === 'checkbox' ? (
        <CheckBox {...shared} onChange={(isTicked) => setup.selectRow(isTicked, key)} />
      ) : (
        // Each radio button has a name of its own. In a group, an arrow key would select a row at once.
        <RadioButton
          {...shared}
          name={id}
          value={textKey}
          data-row-stop=""
          tabIndex={isTabStop ? 0 : -1}
          onFocus={() => setup.focusRow(textKey)}
          onChange={() => setup.selectRow(!isSelected, key)}
        />
      )}
    </td>
  );
}

/** Shows the colour that a record has in its data. */
function RowStyleMarker({ row }: { row: object }) {
  const style = readField(row, '_rowStyle');
  const color = style instanceof Object ? readField(style, 'background-color') : undefined;
  if (typeof color !== 'string' || !color) return null;
  return <div className="row-style" style={{ backgroundColor: color }} />;
}
