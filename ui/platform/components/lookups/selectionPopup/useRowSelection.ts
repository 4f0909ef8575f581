import { useRef, useState } from 'react';
import { readField } from '../../table/TableColumn';
import { mergeSelectedRows } from '../lookupTable';

export interface RowSelection {
  /** Of all selected rows, on whatever pages. */
  keys: readonly unknown[];
  /** Their records, as far as they have been seen. */
  rows: readonly object[];
}

/** What is selected in a table of many pages, of which only one is there at a time. */
export function useRowSelection(rowKey: string, getFirst: () => RowSelection) {
  const [selection, setSelection] = useState(getFirst);
  // Two changes can come before the next drawing.
  const newest = useRef(selection);
  const store = (next: RowSelection) => {
    newest.current = next;
    setSelection(next);
    return next;
  };
  const merge = (keys: readonly unknown[], data: readonly object[]) =>
    mergeSelectedRows({
      data,
      selectedRowsData: newest.current.rows,
      selectedIds: keys,
      key: rowKey,
    });

  return {
    selection,
    getSelection: () => newest.current,
    select: (keys: readonly unknown[], page: readonly object[]) =>
      store({ keys, rows: merge(keys, page) }),
    /** Takes the records of selected rows that weren't known yet. */
    learn(page: readonly object[]) {
      const { keys, rows } = newest.current;
      if (rows.length < keys.length) store({ keys, rows: merge(keys, page) });
    },
  };
}

/** All selected rows; of those that no page has shown, the key alone. */
export function listSelectedRows({ keys, rows }: RowSelection, rowKey: string) {
  if (rows.length >= keys.length) return rows;
  const known = new Set(rows.map((row) => String(readField(row, rowKey))));
  const unseen = keys.filter((key) => !known.has(String(key)));
  return [...rows, ...unseen.map((key) => ({ [rowKey]: key }))];
}
