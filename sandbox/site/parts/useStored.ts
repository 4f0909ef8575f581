import { useCallback, useRef, useState } from 'react';
import { newestOnly } from '../../../ui/platform/core/async/newestOnly';
import { useAsync } from '../../../ui/platform/core/react/hooks/commonHooks';
import { getData, readOnce } from './readAhead';

/** Receives a request that resolves with the changed values, and settles like that request. */
export type Save<Data> = (saving: Promise<Partial<Data>>) => Promise<unknown>;

/**
 * A record of the service, which buttons on the page can change. After a failed save, the record is loaded
 * again, since the service may have stored the change nevertheless.
 */
export function useStored<Data extends object>(load: () => Promise<Data>) {
  const [first] = useState(() => ({ load, data: getData(load) }));
  const { data = first.data, ...answer } = useAsync(
    useCallback(() => readOnce(load), [load]),
    { isLazy: first.data !== undefined && first.load === load },
  );
  const [changes, setChanges] = useState<Partial<Data>>();
  const newest = useRef(newestOnly());
  const take = async (question: Promise<Partial<Data>>) => {
    const latest = await newest.current(question);
    if (latest) setChanges((old) => ({ ...old, ...latest.answer }));
  };
  const save: Save<Data> = (saving) => {
    take(saving)
      .catch(() => take(load()))
      .catch(() => {});
    return saving;
  };
  return { ...answer, data: data && { ...data, ...changes }, save };
}

export type Stored<Data> = ReturnType<typeof useStored<Data & object>>;
