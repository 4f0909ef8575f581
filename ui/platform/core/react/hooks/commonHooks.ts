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

/** An `ObservableValue`, an atom, or any store with the same interface. */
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

/** The value of the rendering before this one. */
export function usePrevious<Value>(value: Value): Value | undefined {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}

/** A function that stays the same while the component is mounted, and calls the latest handler. */
export function useEvent<Args extends unknown[], Result>(handler: (...args: Args) => Result) {
  const latest = useRef(handler);
  // An insertion effect, since layout effects and refs may already call the handler.
  useInsertionEffect(() => {
    latest.current = handler;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}

export const useLatestCallback = useEvent;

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
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect runs only once.
  useEffect(effect, []);
}

/** A ref whose first value comes from the factory, which runs only once. */
export function useLazyRef<Value>(factory: () => Value) {
  const [ref] = useState(() => ({ current: factory() }));
  return ref;
}
