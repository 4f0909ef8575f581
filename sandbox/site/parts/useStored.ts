import { useCallback, useRef, useState } from 'react';
import { newestOnly } from '../../../ui/platform/core/async/newestOnly';
import { useAsync } from '../../../ui/platform/core/react/hooks/commonHooks';
import { getData, readOnce } from './readAhead';

/** Takes a save that resolves with what it has changed, and settles as that does. */
export type Save<Data> = (saving: Promise<Partial<Data>>) => Promise<unknown>;

/**
 * A record of the service, with what the page's buttons make of it. A save that has failed may be done
 * all the same, so the record is read anew.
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
