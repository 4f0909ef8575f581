import { useState } from 'react';

export interface RefHolder<Target> {
  current: Target | null;
}

/** References that keep their identity from drawing to drawing, by the names of what they lead to. */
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
      /** Drops those whose names fit, or all. */
      cleanupRefs(isDropped: (name: string) => boolean = () => true) {
        for (const name of holders.keys()) if (isDropped(name)) holders.delete(name);
      },
    };
  });
  return registry;
}
