import { User } from '@tovu/runtime';
import { useState } from 'react';
import { ROWS_ON_PAGE_OPTIONS } from '../LibraryConstants';
import { Pagination2Controls } from './Pagination2Controls';
import { countPages, type PaginationChange, type ShownRows } from './pageRules';

export interface Pagination2Props extends Omit<ShownRows, 'rowsOnPage'> {
  rowsOnPage: number | string;
  rowsOnPageOptions?: readonly number[];
  /** The owner's word on it, where there is no total. */
  isLastPage?: boolean;
  isDisabled?: boolean;
  isRightAligned?: boolean;
  /** A button with the page's number, behind which all else waits, however much room there is. */
  isCollapsedViewFixed?: boolean;
  /** The count of rows on a page can't be chosen. */
  isHideRowsPerPagePopover?: boolean;
  isHideTotalRowsLabel?: boolean;
  minPage?: number;
  trackingId?: string;
  /** The owner loads that page, and hands its number back. */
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
  // A number that was only typed goes when other rows are shown, or other pages are made of them.
  const shown = [pageNumber, rowsOnPage, totalRows].join();
  const [lastShown, setLastShown] = useState(shown);
  if (lastShown !== shown) {
    setLastShown(shown);
    setTypedPage(pageNumber);
  }
  const pageCount = typeof totalRows === 'number' ? countPages(totalRows, rowsOnPage) : undefined;
  // A number that was only typed doesn't open a way behind the end.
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
