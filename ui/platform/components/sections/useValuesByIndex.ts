import { useState } from 'react';

/** A value for each place of a list; a place that goes loses its value. */
export function useValuesByIndex<Value>(count: number, getFirst: (index: number) => Value) {
  const [stored, setValues] = useState<readonly Value[]>([]);
  let values = stored;
  if (stored.length !== count) {
    values = Array.from({ length: count }, (_, index) =>
      index < stored.length ? (stored[index] as Value) : getFirst(index),
    );
    setValues(values);
  }
  /** Places without a new value keep theirs. */
  const change = (getNew: (value: Value, index: number) => Value) =>
    setValues((current) => current.map(getNew));
  return [values, change] as const;
}
