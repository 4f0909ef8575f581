import { useRef } from 'react';
import { deepEqual } from '../../runtime/objects/objectUtils';

/** For a record or list that is built for each render: the first one that holds the very same values. */
export function useStable<Values extends object>(values: Values): Values {
  const first = useRef(values);
  if (!holdsSame(first.current, values)) first.current = values;
  return first.current;
}

export const holdsSame = (before: unknown, after: unknown) =>
  Object.is(before, after) || deepEqual(before, after, { depth: 1 });
