import { useState } from 'react';

/** A state that starts as the given value, and is replaced whenever another value is given. */
export function useFollowedValue<Value>(given: Value) {
  const [value, setValue] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);
  if (!Object.is(given, lastGiven)) {
    setLastGiven(given);
    setValue(given);
  }
  return [value, setValue] as const;
}
