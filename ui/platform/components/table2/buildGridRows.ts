/*
 * Turns one record into a body row whose cells are stored by column key. Each column's body
 * renderer makes a cell; in a searched column, plain text is then handed to a highlighting
 * component, and last the default look is laid beneath the cell's own settings.
 */
import { HighlightedText } from '../display/HighlightedText';
import type { BaseTableCell, BaseTableRow } from './baseTable/TableParts';
import type { Cell, CellModifications } from './cellModel';
import type { GridTableColumn, GridTableConfig } from './gridTableTypes';

const BODY_LOOK = { vAlign: 'CENTER', padding: 'DEFAULT' } as const;

interface RowOptions extends Omit<BaseTableRow, 'cells' | 'data'> {
  columns: readonly GridTableColumn[];
  disabledColumns: readonly string[];
  highlight?: GridTableConfig['highlight'];
  item: object;
  isDisabled: boolean;
  /** Takes the changed record, and the key of the cell in which the user has changed it. */
  onChange?: (item: object, key: string) => void;
}

export function buildGridBodyRow({
  columns,
  disabledColumns,
  highlight,
  item: dataItem,
  isDisabled,
  onChange,
  ...row
}: RowOptions): BaseTableRow {
  const cells = columns.flatMap(({ key, body, header }) => {
    // A column without a body renderer gets no entry in the row's cells.
    if (!body) return [];
    const label = header?.({ columnKey: key }).content?.text;
    const cell = body({
      key,
      dataItem,
      label: typeof label === 'string' ? label : undefined,
      isDisabled: isDisabled || disabledColumns.includes(key),
      onChange: onChange && ((changed) => onChange(changed, key)),
    });
    const isSearched = highlight?.columns.includes(key);
    return [[key, addLook(isSearched ? markSearch(cell, highlight?.query) : cell, BODY_LOOK)]];
  });
  return { ...row, data: dataItem, cells: Object.fromEntries(cells) };
}

/** Adds a default look, such as an alignment, to a cell. The cell's own settings take precedence. */
export function addLook({ content, modifications }: Cell, look: CellModifications): BaseTableCell {
  // The later spread wins: a cell with vAlign BOTTOM keeps it, and still gets the DEFAULT padding.
  return { content, modifications: { ...look, ...modifications } };
}

function markSearch(cell: Cell, highlight?: string): Cell {
  const { Component, text } = cell.content ?? {};
  // Cells with a component, and texts that are React elements, stay as they are. The number 0 does
  // pass, and is shown as "0".
  if (Component || (typeof text !== 'string' && typeof text !== 'number') || text === '') {
    return cell;
  }
  const componentProps = { text: String(text), highlight };
  return { ...cell, content: { Component: HighlightedText, componentProps } };
}
