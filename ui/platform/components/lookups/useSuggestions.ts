import { useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';

export interface Suggestions<Option> {
  options: readonly Option[];
  /** How many there are in all, where the owner knows it. */
  total?: number;
}

const NOTHING: Suggestions<never> = { options: [] };

/**
 * Answers the searches of a lookup's field: the suggestions fit what was typed last, however late the
 * answers come, and after a failure there are none.
 */
export function useSuggestions<Option>(
  find: (text: string, count: number) => Suggestions<Option> | PromiseLike<Suggestions<Option>>,
  /** What else decides who is found, such as a filter or a date. With another one, suggestions are old. */
  scope?: unknown,
) {
  const currentScope = useSameWhileEqual(scope);
  const [found, setFound] = useState<{ scope: unknown; answer: Suggestions<Option> }>();
  const [newest] = useState(newestOnly);

  const onListSearch = useEvent(async (text: string, count: number) => {
    const search = new Promise<Suggestions<Option>>((resolve) => resolve(find(text, count)));
    // The field waits for a new list after each search.
    const answered = await newest(search.catch(() => ({ options: [], total: 0 })));
    if (answered) setFound({ scope: currentScope, answer: answered.answer });
  });

  const { options, total } = found && found.scope === currentScope ? found.answer : NOTHING;
  return { listOptions: options, totalOptions: total, onListSearch };
}
