import { isValidElement, type ReactNode } from 'react';
import { readField, type TableColumn } from './TableColumn';

/** What a column shows of a row. */
export function getCellContent(column: TableColumn, row: object): ReactNode {
  if (column.cellRender) return column.cellRender({ data: row, column });
  return toContent(readField(row, column.name));
}

/** Whatever the service sent for a value: a record can't be drawn, and would take the page down. */
export function toContent(value: unknown): ReactNode {
  if (typeof value === 'string' || typeof value === 'number' || isValidElement(value)) return value;
  return Array.isArray(value) ? value.map(toContent) : undefined;
}
