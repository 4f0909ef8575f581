import { isValidElement, type ReactNode } from 'react';
import { readField, type TableColumn } from './TableColumn';

/** The content of a column's cell in the given row. */
export function getCellContent(column: TableColumn, row: object): ReactNode {
  if (column.cellRender) return column.cellRender({ data: row, column });
  return toContent(readField(row, column.name));
}

/** Leaves out all but texts, numbers, elements and lists of them, since React can't render objects. */
export function toContent(value: unknown): ReactNode {
  if (typeof value === 'string' || typeof value === 'number' || isValidElement(value)) return value;
  return Array.isArray(value) ? value.map(toContent) : undefined;
}
