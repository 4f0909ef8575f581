import { useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

/** For records and lists that owners build anew for each drawing: the first one that holds the same. */
export function useSameWhileEqual<Value>(value: Value) {
  const [kept, setKept] = useState(value);
  if (Object.is(kept, value) || deepEqual(kept, value)) return kept;
  setKept(value);
  return value;
}
