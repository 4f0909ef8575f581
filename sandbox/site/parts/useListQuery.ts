import { useState } from 'react';
import { LayoutScrollController } from '../../../ui/platform/app/shell/layout/LayoutScrollController';
import type { PaginationProps } from '../../../ui/platform/components/pagination/Pagination';
import { Router } from '../../../ui/platform/core/router/Router';

const ROWS_ON_PAGE_OPTIONS = [25, 50, 100];
const ROWS_ON_PAGE = 25;

type ListQuery<Choices extends Record<string, string>> = Choices & {
  q: string;
  /** From 1. */
  page: number;
  /** How many a page has. */
  rows: number;
};

/**
 * What a list shows stands in the address, so that Back, a reload and a link find it again. Besides a
 * text and a page there are the list's own choices, here with what they are at first.
 * The third that it gives makes the props of the list's pager from the count of all that was found.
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
