import { useState } from 'react';

/** A state that begins as the owner's value, and follows it whenever that changes. */
export function useFollowedValue<Value>(given: Value) {
  const [value, setValue] = useState(given);
  const [lastGiven, setLastGiven] = useState(given);
  if (!Object.is(given, lastGiven)) {
    setLastGiven(given);
    setValue(given);
  }
  return [value, setValue] as const;
}
