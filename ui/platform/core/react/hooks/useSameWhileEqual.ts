import { useState } from 'react';
import { deepEqual } from '../../../runtime/objects/objectUtils';

/** For values that each rendering creates again: returns the same object while the contents are equal. */
export function useSameWhileEqual<Value>(value: Value) {
  const [kept, setKept] = useState(value);
  if (Object.is(kept, value) || deepEqual(kept, value)) return kept;
  setKept(value);
  return value;
}
