import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../../ui/platform/core/http/newestOnly';

interface Found<Result> {
  result?: Result;
  isLoading: boolean;
  hasFailed: boolean;
}

/** Asks anew whenever the query changes; the last result stays until the newest answer is there. */
export function useFound<Query, Result>(find: (query: Query) => Promise<Result>, query: Query) {
  const [found, setFound] = useState<Found<Result>>({ isLoading: true, hasFailed: false });
  const [attempt, setAttempt] = useState(0);
  const newest = useRef(newestOnly());
  const key = JSON.stringify(query);
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal queries ask once.
  useEffect(() => {
    setFound((old) => ({ ...old, isLoading: true, hasFailed: false }));
    newest.current(find(query)).then(
      (latest) => {
        if (latest) setFound({ result: latest.answer, isLoading: false, hasFailed: false });
      },
      () => setFound({ isLoading: false, hasFailed: true }),
    );
  }, [key, attempt]);
  useEffect(() => newest.current.cancel, []);
  return { ...found, retry: () => setAttempt(attempt + 1) };
}
