import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../../ui/platform/core/async/newestOnly';

interface Found<Result> {
  result?: Result;
  isLoading: boolean;
  error?: unknown;
}

/** Searches again when the query changes. The last result stays until the latest response arrives. */
export function useFound<Query, Result>(find: (query: Query) => Promise<Result>, query: Query) {
  const [found, setFound] = useState<Found<Result>>({ isLoading: true });
  const [attempt, setAttempt] = useState(0);
  const newest = useRef(newestOnly());
  const key = JSON.stringify(query);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `key` stands for the query, so that equal queries send one request.
  useEffect(() => {
    setFound((old) => ({ ...old, isLoading: true, error: undefined }));
    newest.current(find(query)).then(
      (latest) => {
        if (latest) setFound({ result: latest.answer, isLoading: false });
      },
      (error = {}) => setFound({ isLoading: false, error }),
    );
  }, [key, attempt]);
  useEffect(() => newest.current.cancel, []);
  return { ...found, retry: () => setAttempt((last) => last + 1) };
}
