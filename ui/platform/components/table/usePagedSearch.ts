import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { DEFAULT_ROWS_ON_PAGE } from '../LibraryConstants';
import type { TableSortItem } from './TableColumn';

/** The page that a searched table wants to show. */
export interface PagedSearchRequest {
  /** What was typed; empty when nothing is searched for. */
  q: string;
  sorting?: readonly TableSortItem[];
  /** Pages count from 1. */
  pagination: { pageNumber: number; rowsOnPage: number };
}

export interface PagedSearchReply {
  /** What the service really gave; without it the pages can't be turned. */
  pagination?: { pageNumber?: number; rowsOnPage?: number; totalRows?: number | null };
}

interface Answer<Reply> {
  reply?: Reply;
  /** What the rows in sight were found by, to mark it in them. */
  searchedBy: string;
  totalRows?: number | null;
  isLoading: boolean;
  /** Why the newest search has failed; the rows of an earlier one stay in `reply`. */
  error?: unknown;
}

/**
 * The rows of a table that is searched, sorted and turned page by page: asks for the first page when it
 * is drawn, and again after each change. Only the newest answer counts. `Filters` are what else narrows
 * the rows: further fields of the request.
 */
export function usePagedSearch<Reply extends PagedSearchReply, Filters extends object = object>(
  /** The newest one given is asked; a new one asks nothing by itself. */
  onSearch: (request: PagedSearchRequest & Filters) => Reply | PromiseLike<Reply>,
  first: Partial<PagedSearchRequest> & Filters,
) {
  type Request = PagedSearchRequest & Filters;
  const [request, setRequest] = useState<Request>(() => ({
    ...first,
    q: first.q ?? '',
    pagination: first.pagination ?? { pageNumber: 1, rowsOnPage: DEFAULT_ROWS_ON_PAGE },
  }));
  const [answer, setAnswer] = useState<Answer<Reply>>({ searchedBy: '', isLoading: true });
  const [newest] = useState(newestOnly);
  // Changes that come together build on each other.
  const current = useRef(request);

  const store = (next: Request) => {
    current.current = next;
    setRequest(next);
  };

  const refresh = useEvent(async () => {
    const asked = current.current;
    setAnswer((now) => ({ ...now, isLoading: true, error: undefined }));
    try {
      const found = await newest(new Promise<Reply>((resolve) => resolve(onSearch(asked))));
      if (!found) return;
      const { totalRows, ...page } = found.answer.pagination ?? {};
      store({ ...asked, pagination: { ...asked.pagination, ...page } });
      setAnswer({ reply: found.answer, searchedBy: asked.q, totalRows, isLoading: false });
    } catch (error) {
      setAnswer((now) => ({ ...now, isLoading: false, error }));
    }
  });

  /** Asks for something else: from the first page on, unless a page is given. */
  const search = useEvent((changes: Partial<Request>) => {
    const { pagination } = current.current;
    store({ ...current.current, pagination: { ...pagination, pageNumber: 1 }, ...changes });
    return refresh();
  });

  useEffect(() => {
    refresh();
    return newest.cancel;
  }, [refresh, newest]);

  return { ...answer, request, search, refresh };
}
