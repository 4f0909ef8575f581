import { type Ref, useMemo, useRef } from 'react';
import { mergeRefs } from './commonHooks';

/** Returns a ref for the component's own use, and one to attach that also sets the ref `ofOwner`. */
export function useSharedRef<Target>(ofOwner?: Ref<Target>) {
  const own = useRef<Target>(null);
  const both = useMemo(() => mergeRefs(own, ofOwner), [ofOwner]);
  return [own, both] as const;
}
