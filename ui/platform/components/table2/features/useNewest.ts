import { useCallback, useInsertionEffect, useRef } from 'react';

/** Changes a value that the table takes as a prop. `report` is called with the whole new value. */
export type Change<Value> = (
  update: (newest: Value) => Value,
  report?: (value: Value) => void,
) => void;

/** If a value changes twice before the next rendering, the second change builds on the first one. */
export function useNewest<Value>(value: Value): Change<Value> {
  const newest = useRef(value);
  useInsertionEffect(() => {
    newest.current = value;
  });
  return useCallback((update, report) => {
    newest.current = update(newest.current);
    report?.(newest.current);
  }, []);
}
