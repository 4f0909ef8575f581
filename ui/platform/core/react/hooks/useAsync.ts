import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { CancelablePromise } from '../../async/CancelablePromise';

interface Outcome<Data> {
  data?: Data;
  error?: unknown;
  isError: boolean;
  isSuccess: boolean;
}

export interface AsyncState<Args extends unknown[], Data> extends Outcome<Data> {
  isLoading: boolean;
  /** Runs the function again, and ignores the result of a run in progress. */
  refresh: (...args: Args) => Promise<Data>;
}

/**
 * Runs an asynchronous function and returns its state. Unless `isLazy` is set, it runs after the first
 * rendering and whenever the function changes, so pass a function that stays the same between renderings.
 */
export function useAsync<Data>(
  run: () => PromiseLike<Data>,
  options?: { isLazy?: boolean },
): AsyncState<[], Data>;
export function useAsync<Args extends unknown[], Data>(
  run: (...args: Args) => PromiseLike<Data>,
  options: { isLazy: true },
): AsyncState<Args, Data>;
export function useAsync<Data>(
  run: (...args: unknown[]) => PromiseLike<Data>,
  { isLazy = false }: { isLazy?: boolean } = {},
): AsyncState<unknown[], Data> {
  const [isLoading, setIsLoading] = useState(!isLazy);
  const [outcome, setOutcome] = useState<Outcome<Data>>({ isError: false, isSuccess: false });
  const current = useRef<CancelablePromise<Data>>(undefined);

  const refresh = useCallback(
    (...args: unknown[]) => {
      current.current?.cancel();
      setIsLoading(true);
      const settle = (result: Outcome<Data>) => {
        current.current = undefined;
        setOutcome(result);
        setIsLoading(false);
      };
      const promise = new CancelablePromise<Data>((resolve) => resolve(run(...args)));
      current.current = promise;
      promise.then(
        (data) => settle({ data, isError: false, isSuccess: true }),
        (error) => settle({ error, isError: true, isSuccess: false }),
      );
      return promise.toPromise();
    },
    [run],
  );

  useEffect(() => {
    if (isLazy) return undefined;
    refresh();
    return () => current.current?.cancel();
  }, [refresh, isLazy]);
  useEffect(() => () => current.current?.cancel(), []);

  return useMemo(() => ({ ...outcome, isLoading, refresh }), [outcome, isLoading, refresh]);
}
