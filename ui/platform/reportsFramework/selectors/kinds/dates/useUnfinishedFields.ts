import { useState } from 'react';

/** Notes whether a field holds half a date, and tells whether any of its neighbours does. */
export function useUnfinishedFields() {
  const [names] = useState(() => new Set<string>());
  return (name: string, isUnfinished: boolean) => {
    if (isUnfinished) names.add(name);
    else names.delete(name);
    return names.size > 0;
  };
}
