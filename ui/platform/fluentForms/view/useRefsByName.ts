import { useState } from 'react';

export interface RefHolder<Target> {
  current: Target | null;
}

/** Returns refs by the names of their targets. Each ref stays the same object at each rendering. */
export function useRefsByName<Target>() {
  const [registry] = useState(() => {
    const holders = new Map<string, RefHolder<Target>>();
    return {
      getRefByName(name?: string) {
        if (!name) return undefined;
        const holder = holders.get(name) ?? { current: null };
        holders.set(name, holder);
        return holder;
      },
      /** Removes the refs for whose names `isDropped` returns true, by default all refs. */
      cleanupRefs(isDropped: (name: string) => boolean = () => true) {
        for (const name of holders.keys()) if (isDropped(name)) holders.delete(name);
      },
    };
  });
  return registry;
}
