import { useState } from 'react';
import { Router } from '../../../ui/platform/core/router/Router';

type ListQuery<Choices extends Record<string, string>> = Choices & {
  q: string;
  /** From 1. */
  page: number;
};

/**
 * What a list shows stands in the address, so that Back, a reload and a link find it again. Besides a
 * text and a page there are the list's own choices, here with what they are at first.
 */
export function useListQuery<Choices extends Record<string, string>>(defaults: Choices) {
  const [query, setQuery] = useState<ListQuery<Choices>>(() => {
    const { q = '', page, ...params } = Router.getParams();
    const known = Object.entries(params).filter(([name]) => Object.hasOwn(defaults, name));
    return {
      ...defaults,
      ...Object.fromEntries(known),
      ...{ q, page: Math.max(1, Math.floor(Number(page)) || 1) },
    };
  });
  const change = (changes: Partial<ListQuery<Choices>>) => {
    const next = { ...query, page: 1, ...changes };
    setQuery(next);
    const first = { ...defaults, q: '', page: 1 };
    const isChosen = ([name, value]: [string, unknown]) => value !== first[name];
    Router.update(Object.fromEntries(Object.entries(next).filter(isChosen)));
  };
  return [query, change] as const;
}
