import { useEffect, useRef } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** Loads a list ahead of its table, or when `key` changes. Returns a function that resolves with it. */
export function useWholeList<Row>(load: () => Promise<readonly Row[]>, key?: unknown) {
  const loaded = useRef<Promise<readonly Row[]>>(undefined);
  const getList = useEvent(() => {
    loaded.current ??= load().catch((error) => {
      loaded.current = undefined;
      throw error;
    });
    return loaded.current;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies(key): a new key means another list.
  useEffect(() => {
    loaded.current = undefined;
    // A failure is only logged here: opening the table loads the list again, and shows the error.
    getList().catch(console.error);
  }, [key, getList]);
  return getList;
}
