import { User } from '@tovu/runtime';
import { useState } from 'react';
import { ROWS_ON_PAGE_OPTIONS } from '../LibraryConstants';
import { Pagination2Controls } from './Pagination2Controls';
import { countPages, type PaginationChange, type ShownRows } from './pageRules';

export interface Pagination2Props extends Omit<ShownRows, 'rowsOnPage'> {
  rowsOnPage: number | string;
  rowsOnPageOptions?: readonly number[];
  /** Whether the current page of the table is the last one. Only needed if `totalRows` is missing. */
  isLastPage?: boolean;
  isDisabled?: boolean;
  isRightAligned?: boolean;
  /** Whether the pager's controls are always collapsed to a button with the page's number. */
  isCollapsedViewFixed?: boolean;
  /** Whether the user can't choose the number of rows per page. */
  isHideRowsPerPagePopover?: boolean;
  isHideTotalRowsLabel?: boolean;
  minPage?: number;
  trackingId?: string;
  /** Requests a page. The callback loads it, and the pager then gets its number in `pageNumber`. */
  onChange?: (change: PaginationChange) => void;
}

/** Leads through the pages of a table, and tells how many rows there are. */
export function Pagination2({
  pageNumber,
  rowsOnPage: givenRows,
  totalRows,
  rowsOnPageOptions = ROWS_ON_PAGE_OPTIONS,
  isLastPage = false,
  onChange,
  ...props
}: Pagination2Props) {
  const [typedPage, setTypedPage] = useState<number | null>(pageNumber);
  const rowsOnPage = Number.parseInt(String(givenRows), 10);
  // If one of these values changes, a typed number that wasn't applied is dropped.
  const shown = [pageNumber, rowsOnPage, totalRows].join();
  const [lastShown, setLastShown] = useState(shown);
  if (lastShown !== shown) {
    setLastShown(shown);
    setTypedPage(pageNumber);
  }
  const pageCount = typeof totalRows === 'number' ? countPages(totalRows, rowsOnPage) : undefined;
  // Whether the user can't go further: on the last page, or once its number has been typed.
  const isAtEnd = pageCount !== undefined && (typedPage === pageCount || pageNumber >= pageCount);
  const report = (page: number, rows = rowsOnPage) =>
    onChange?.({ pageNumber: page, rowsOnPage: rows });
  return (
    <Pagination2Controls
      {...props}
      pageNumber={pageNumber}
      rowsOnPage={rowsOnPage}
      totalRows={totalRows}
      rowsOnPageOptions={rowsOnPageOptions}
      typedPage={typedPage}
      pageCount={pageCount}
      isLastPage={pageCount === undefined ? isLastPage : isAtEnd}
      isInputWrong={isWrongPage(typedPage, pageCount)}
      onPageTyped={setTypedPage}
      onPageApplied={(page) => {
        if (page && page <= (pageCount ?? page)) report(page);
      }}
      onPageChange={report}
      onRowsChange={(rows) => report(1, rows)}
      onChange={report}
    />
  );
}

function isWrongPage(page: number | null, pageCount = Number.POSITIVE_INFINITY) {
  if ((page ?? 0) > pageCount) return true;
  const isStrict = User.isToggleEnabled('R105_ADD_QUAL_EMP_PAGINATION');
  return isStrict ? (page ?? 0) < 1 : page === 0 && pageCount < Number.POSITIVE_INFINITY;
}
