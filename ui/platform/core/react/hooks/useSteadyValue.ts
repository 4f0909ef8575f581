import { useRef } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

/** The same object as long as the contents are equal, so that effects don't run again. */
export function useSteadyValue<Value>(value: Value): Value {
  const steady = useRef(value);
  if (!deepEqual(steady.current, value)) steady.current = value;
  return steady.current;
}
