import { readField } from '../../table/TableColumn';
import type { BaseTableColumn, BaseTableRow } from './TableParts';

/** About how many characters a value takes, in a field or as text. */
export function reckonValueLength(value: unknown) {
  if (value instanceof Object) return Object.values(value).join(' ').length;
  return String(value ?? '').length;
}

/** About how many characters a row shows in a column. */
export function reckonLength({ cells, data }: BaseTableRow, { key }: BaseTableColumn) {
  const cell = cells[String(key)];
  if (!cell || cell.colSpan) return 0;
  const { Component, text } = cell.content ?? {};
  if (!Component) return reckonValueLength(text);
  return data ? reckonValueLength(readField(data, String(key))) : 0;
}
