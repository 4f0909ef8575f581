import { useRef } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

/** Stays the same object while nothing in the value changes, so that nobody begins anew. */
export function useSteadyValue<Value>(value: Value): Value {
  const steady = useRef(value);
  if (!deepEqual(steady.current, value)) steady.current = value;
  return steady.current;
}
