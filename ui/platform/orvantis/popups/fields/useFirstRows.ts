import { useDeferredValue } from 'react';

/** More than are in sight when a popup opens. */
const FIRST_ROWS = 30;

/** The first rows of a long list, and all of them as soon as these are on the screen. */
export function useFirstRows<Row>(rows: readonly Row[]) {
  const isWhole = useDeferredValue(true, false);
  return isWhole ? rows : rows.slice(0, FIRST_ROWS);
}
