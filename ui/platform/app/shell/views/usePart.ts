import { type ComponentType, useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';

export type PartLoader<Props> = () => Promise<ComponentType<Props>>;

/** Loads a component on demand. Returns `undefined` until it is loaded, and if loading fails. */
export function usePart<Props>(load?: PartLoader<Props>, onFailure?: () => void) {
  const [Part, setPart] = useState<ComponentType<Props>>();
  const fail = useEvent((error: unknown) => {
    console.error(error);
    onFailure?.();
  });
  useEffect(() => {
    if (load) load().then((loaded) => setPart(() => loaded), fail);
  }, [load, fail]);
  return Part;
}
