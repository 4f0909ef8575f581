import { useInsertionEffect, useRef } from 'react';
import { useRowKeys } from './useRowKeys';

/**
 * Functions that change a list of rows and call `onChange` with the new list. Unchanged rows stay the same
 * objects, and each row keeps its key.
 */
export function useRowChanges<Row extends object>(
  rows: readonly Row[],
  onChange: (rows: readonly Row[]) => void,
) {
  const [rowKeys, changeKeys] = useRowKeys(rows.length);
  // Holds the latest rows, since several changes may come before the next rendering.
  const newest = useRef(rows);
  useInsertionEffect(() => {
    newest.current = rows;
  });
  const report = (next: readonly Row[]) => {
    newest.current = next;
    onChange(next);
  };
  return {
    rowKeys,
    getNewest: () => newest.current,
    /** Changes the rows like an array's `splice`. */
    splice(start: number, removed: number, ...added: Row[]) {
      changeKeys(start, removed, added.length);
      report(newest.current.toSpliced(start, removed, ...added));
    },
    update(index: number, change: (row: Row) => Row) {
      report(newest.current.map((row, place) => (place === index ? change(row) : row)));
    },
  };
}
