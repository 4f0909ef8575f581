import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** Loads a list before somebody opens its table; another key stands for another list. */
export function useWholeList<Row>(load: () => Promise<readonly Row[]>, key?: unknown) {
  const loaded = useRef<Promise<readonly Row[]>>(undefined);
  const getList = useEvent(() => {
    loaded.current ??= load().catch((error) => {
      loaded.current = undefined;
      throw error;
    });
    return loaded.current;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(key): with it, the list is another one.
  useEffect(() => {
    loaded.current = undefined;
    // Who opens the table hears of a failure there, and can try again.
    getList().catch(console.error);
  }, [key, getList]);
  return getList;
}
