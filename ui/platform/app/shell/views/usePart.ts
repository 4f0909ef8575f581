import { type ComponentType, useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';

export type PartLoader<Props> = () => Promise<ComponentType<Props>>;

/** A component that is loaded on demand, and until then nothing. Without it the page goes on. */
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
