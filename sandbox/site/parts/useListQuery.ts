import { useState } from 'react';
import { LayoutScrollController } from '../../../ui/platform/app/shell/layout/LayoutScrollController';
import type { PaginationProps } from '../../../ui/platform/components/pagination/Pagination';
import { Router } from '../../../ui/platform/core/router/Router';

const ROWS_ON_PAGE_OPTIONS = [25, 50, 100];
const ROWS_ON_PAGE = 25;

type ListQuery<Choices extends Record<string, string>> = Choices & {
  q: string;
  /** The page of the list that is shown. The first page is 1. */
  page: number;
  /** The number of rows on a page of the list. */
  rows: number;
};

/**
 * The state of a list, stored in the address, so that going back, reloading and opening a link show the same.
 * `defaults` are the list's own filters with their first values. The third item of the result is a function
 * that creates the pager's props from the total number of rows.
 */
export function useListQuery<Choices extends Record<string, string>>(defaults: Choices) {
  const [query, setQuery] = useState<ListQuery<Choices>>(() => {
    const { q = '', page, rows, ...params } = Router.getParams();
    const known = Object.entries(params).filter(([name]) => Object.hasOwn(defaults, name));
    return {
      ...defaults,
      ...Object.fromEntries(known),
      q,
      page: Math.max(1, Math.floor(Number(page)) || 1),
      rows: ROWS_ON_PAGE_OPTIONS.find((option) => option === Number(rows)) ?? ROWS_ON_PAGE,
    };
  });
  const show = (next: ListQuery<Choices>) => {
    setQuery(next);
    const first = { ...defaults, q: '', page: 1, rows: ROWS_ON_PAGE };
    const isChosen = ([name, value]: [string, unknown]) => value !== first[name];
    Router.update(Object.fromEntries(Object.entries(next).filter(isChosen)));
  };
  const change = (changes: Partial<ListQuery<Choices>>) => show({ ...query, page: 1, ...changes });
  const getPages = (totalRows: number): PaginationProps => ({
    pageNumber: query.page,
    rowsOnPage: query.rows,
    totalRows,
    rowsOnPageOptions: ROWS_ON_PAGE_OPTIONS,
    onChange({ pageNumber, rowsOnPage }) {
      show({ ...query, page: pageNumber, rows: rowsOnPage });
      LayoutScrollController.scrollToTop();
    },
  });
  return [query, change, getPages] as const;
}
