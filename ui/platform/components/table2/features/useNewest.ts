import { useCallback, useInsertionEffect, useRef } from 'react';

/** Changes what an owner holds: it gets the whole new value, and draws later. */
export type Change<Value> = (
  update: (newest: Value) => Value,
  report?: (value: Value) => void,
) => void;

/** Of two changes before the owner's next drawing, the second builds on the first. */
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
