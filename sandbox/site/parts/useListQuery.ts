import { useState } from 'react';
import { Router } from '../../../ui/platform/core/router/Router';

export interface ListQuery {
  q: string;
  /** A column, with "-" in front for the descending order. */
  sort: string;
  /** From 1. */
  page: number;
}

/** What a list shows stands in the address, so that Back, a reload and a link find it again. */
export function useListQuery(defaultSort: string) {
  const [query, setQuery] = useState<ListQuery>(() => {
    const { q = '', sort = defaultSort, page } = Router.getParams();
    return { q, sort, page: Math.max(1, Math.floor(Number(page)) || 1) };
  });
  const change = (changes: Partial<ListQuery>) => {
    const next = { ...query, page: 1, ...changes };
    setQuery(next);
    Router.update({
      ...(next.q && { q: next.q }),
      ...(next.sort !== defaultSort && { sort: next.sort }),
      ...(next.page > 1 && { page: next.page }),
    });
  };
  return [query, change] as const;
}
