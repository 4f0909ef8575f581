import {
  type EffectCallback,
  type Ref,
  useCallback,
  useEffect,
  useInsertionEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';

export { useAsync } from './useAsync';

/** `ObservableValue`, an atom, or anything like them. */
interface Observable<Value> {
  value: Value;
  subscribe(handler: () => void): (() => void) | { unsubscribe(): void };
}

export function useObservableValue<Value>(observable: Observable<Value>): Value {
  const subscribe = useCallback(
    (handler: () => void) => {
      const subscription = observable.subscribe(handler);
      return typeof subscription === 'function' ? subscription : () => subscription.unsubscribe();
    },
    [observable],
  );
  return useSyncExternalStore(subscribe, () => observable.value);
}

/** The value of the drawing before this one. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}

/** One function for the component's life, which calls the newest one. */
export function useEvent<Args extends unknown[], Result>(handler: (...args: Args) => Result) {
  const latest = useRef(handler);
  // Before any layout effect or reference, since those may call it already.
  useInsertionEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}

export const useLatestCallback = useEvent;

/** One reference that sets all the given ones. */
export function mergeRefs<Target>(...refs: (Ref<Target> | undefined)[]) {
  return (element: Target | null) => {
    const releases = refs.map((ref) => setRef(ref, element));
    return () => {
      for (const release of releases) release?.();
    };
  };
}

function setRef<Target>(ref: Ref<Target> | undefined, element: Target | null) {
  if (!ref) return undefined;
  if (typeof ref === 'function') return ref(element) ?? (() => ref(null));
  ref.current = element;
  return () => {
    ref.current = null;
  };
}

export function useEffectOnce(effect: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once is what it is for.
  useEffect(effect, []);
}

/** A reference that begins with what the factory makes. */
export function useLazyRef<Value>(factory: () => Value) {
  const [ref] = useState(() => ({ current: factory() }));
  return ref;
}
