import { useRef } from 'react';
import { deepEqual } from '../../runtime/objects/objectUtils';

/** For objects and lists created at each render: returns the earlier one while its values are equal. */
export function useStable<Values extends object>(values: Values): Values {
  const first = useRef(values);
  if (!holdsSame(first.current, values)) first.current = values;
  return first.current;
}

export const holdsSame = (before: unknown, after: unknown) =>
  Object.is(before, after) || deepEqual(before, after, { depth: 1 });
