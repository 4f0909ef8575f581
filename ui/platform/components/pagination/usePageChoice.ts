/*
 * Keeps a draft of page and rows apart from the pager's applied values until `apply` sends it.
 */
import { useState } from 'react';
import type { PaginationChange } from './pageRules';

export interface PageChoiceProps {
  pageNumber: number | null;
  rowsOnPage: number;
  totalRows?: number | null;
  totalPages?: number;
  rowsOnPageOptions: readonly number[];
  onPaginationChange?: (change: PaginationChange) => void;
}

/** The page and the number of rows per page, which the user chooses together and then applies. */
export function usePageChoice(props: PageChoiceProps) {
  const { pageNumber, rowsOnPage, totalRows, totalPages } = props;
  // Identifies the applied values. When they change, the draft is replaced during the render, so
  // outdated values don't reach the screen.
  const given = [pageNumber, rowsOnPage, totalRows].join();
  const [choice, setChoice] = useState({ given, pageNumber, rowsOnPage, totalPages });
  if (choice.given !== given) setChoice({ given, pageNumber, rowsOnPage, totalPages });
  return {
    ...choice,
    choosePage: (page: number | null) => setChoice((now) => ({ ...now, pageNumber: page })),
    // Returns to page 1, as the old page may not exist any more. With 95 rows, 20 per page gives 5
    // pages; without a total the division gives 0 and the given `totalPages` stays.
    chooseRows: (rows: number) =>
      setChoice((now) => ({
        ...now,
        pageNumber: 1,
        rowsOnPage: rows,
        totalPages: Math.ceil((totalRows ?? 0) / rows) || totalPages,
      })),
    // The default replaces `undefined` but not `null`, which becomes page 1.
    apply: (page = choice.pageNumber) =>
      props.onPaginationChange?.({ pageNumber: page || 1, rowsOnPage: choice.rowsOnPage }),
  };
}
