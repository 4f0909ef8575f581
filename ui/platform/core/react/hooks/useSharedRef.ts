import { type Ref, useMemo, useRef } from 'react';
import { mergeRefs } from './commonHooks';

/** For what a component and its owner both refer to: the component's own reference, and the one to attach. */
export function useSharedRef<Target>(ofOwner?: Ref<Target>) {
  const own = useRef<Target>(null);
  const both = useMemo(() => mergeRefs(own, ofOwner), [ofOwner]);
  return [own, both] as const;
}
