import { useDeferredValue } from 'react';

/** More rows than are visible when a popup opens. */
const FIRST_ROWS = 30;

/** Returns only the first rows of a long list at first, and all rows after the first rendering. */
export function useFirstRows<Row>(rows: readonly Row[]) {
  const isWhole = useDeferredValue(true, false);
  return isWhole ? rows : rows.slice(0, FIRST_ROWS);
}
