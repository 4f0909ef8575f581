import { useInsertionEffect, useRef } from 'react';
import { useRowKeys } from './useRowKeys';

/**
 * Changes a list of rows that its owner holds. The owner gets a new list each time, in which rows that
 * haven't changed are the same records; each row keeps its key.
 */
export function useRowChanges<Row extends object>(
  rows: readonly Row[],
  onChange: (rows: readonly Row[]) => void,
) {
  const [rowKeys, changeKeys] = useRowKeys(rows.length);
  // Several changes may come before the next drawing.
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
    /** Takes what an array's `splice` does. */
    splice(start: number, removed: number, ...added: Row[]) {
      changeKeys(start, removed, added.length);
      report(newest.current.toSpliced(start, removed, ...added));
    },
    update(index: number, change: (row: Row) => Row) {
      report(newest.current.map((row, place) => (place === index ? change(row) : row)));
    },
  };
}
