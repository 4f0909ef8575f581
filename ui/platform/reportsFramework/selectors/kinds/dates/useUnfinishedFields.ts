import { useState } from 'react';

/** Returns a function that notes whether a field's date is incomplete, and returns whether any is. */
export function useUnfinishedFields() {
  const [names] = useState(() => new Set<string>());
  return (name: string, isUnfinished: boolean) => {
    if (isUnfinished) names.add(name);
    else names.delete(name);
    return names.size > 0;
  };
}
