import { useRef, useState } from 'react';
import { readField } from '../../table/TableColumn';
import { mergeSelectedRows } from '../lookupTable';

export interface RowSelection {
  /** The keys of all selected rows, on all pages. */
  keys: readonly unknown[];
  /** The records of the selected rows, as far as they have been loaded. */
  rows: readonly object[];
}

/** The selection in a table with many pages, of which only one is loaded at a time. */
export function useRowSelection(rowKey: string, getFirst: () => RowSelection) {
  const [selection, setSelection] = useState(getFirst);
  // The latest selection, since two changes can happen before the next rendering.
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
    /** Adds the records of selected rows that weren't loaded before. */
    learn(page: readonly object[]) {
      const { keys, rows } = newest.current;
      if (rows.length < keys.length) store({ keys, rows: merge(keys, page) });
    },
  };
}

/** All selected rows. Rows that have never been loaded consist of their key. */
export function listSelectedRows({ keys, rows }: RowSelection, rowKey: string) {
  if (rows.length >= keys.length) return rows;
  const known = new Set(rows.map((row) => String(readField(row, rowKey))));
  const unseen = keys.filter((key) => !known.has(String(key)));
  return [...rows, ...unseen.map((key) => ({ [rowKey]: key }))];
}
