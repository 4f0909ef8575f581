import { useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';

export interface Suggestions<Option> {
  options: readonly Option[];
  /** The number of all matching options, if it is known. */
  total?: number;
}

const NOTHING: Suggestions<never> = { options: [] };

/**
 * Searches for a lookup's suggestions. They always match the latest text, even if responses arrive late. If a
 * search fails, there are none.
 */
export function useSuggestions<Option>(
  find: (text: string, count: number) => Suggestions<Option> | PromiseLike<Suggestions<Option>>,
  /** Other values that affect the search, such as a date. When they change, suggestions are dropped. */
  scope?: unknown,
) {
  const currentScope = useSameWhileEqual(scope);
  const [found, setFound] = useState<{ scope: unknown; answer: Suggestions<Option> }>();
  const [newest] = useState(newestOnly);

  const onListSearch = useEvent(async (text: string, count: number) => {
    const search = new Promise<Suggestions<Option>>((resolve) => resolve(find(text, count)));
    // A failed search returns an empty list, since the field waits for a new list after each search.
    const answered = await newest(search.catch(() => ({ options: [], total: 0 })));
    if (answered) setFound({ scope: currentScope, answer: answered.answer });
  });

  const { options, total } = found && found.scope === currentScope ? found.answer : NOTHING;
  return { listOptions: options, totalOptions: total, onListSearch };
}
