import { useEffect, useRef, useState } from 'react';
import { newestOnly } from '../../core/async/newestOnly';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { DEFAULT_ROWS_ON_PAGE } from '../LibraryConstants';
import type { TableSortItem } from './TableColumn';

/** Describes the page of rows that a table requests. */
export interface PagedSearchRequest {
  /** The search text; empty if the user isn't searching. */
  q: string;
  sorting?: readonly TableSortItem[];
  /** The requested page of rows. Pages count from 1. */
  pagination: { pageNumber: number; rowsOnPage: number };
}

export interface PagedSearchReply {
  /** The page that the service has really sent. Without it, the user can't change the page. */
  pagination?: { pageNumber?: number; rowsOnPage?: number; totalRows?: number | null };
}

interface Answer<Reply> {
  reply?: Reply;
  /** The search text by which the current rows were found, to highlight it in them. */
  searchedBy: string;
  totalRows?: number | null;
  isLoading: boolean;
  /** Why the latest search has failed. The rows of an earlier one stay in `reply`. */
  error?: unknown;
}

/**
 * Loads the rows of a table that can be searched, sorted and paged. Requests the first page on mount, and
 * sends another request after each change. Only the latest response counts. `Filters` are further fields of
 * the request.
 */
export function usePagedSearch<Reply extends PagedSearchReply, Filters extends object = object>(
  /** Requests a page of rows from the service. Passing in another function sends no request. */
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
  // A ref, so that changes before the next rendering build on each other.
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

  /** Sends a changed request: for the first page, unless `pagination` is given. */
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
