import { useState } from 'react';
import { type PAGINATION_SIZE, ROWS_ON_PAGE_OPTIONS } from '../LibraryConstants';
import { ViewPopupService } from '../popups/ViewPopupService';
import { PaginationContent } from './PaginationContent';
import { PaginationMobilePopup } from './PaginationMobilePopup';
import { describePages, type PaginationChange, type ShownRows } from './pageRules';

const POPUP_ID = '_pagination_popup';

export interface PaginationProps extends ShownRows {
  /** Whether the current page of the table is the last one. Only needed if `totalRows` is missing. */
  isLastPage?: boolean;
  rowsOnPageOptions?: readonly number[];
  /** Requests a page. The callback loads it, and the pager then gets its number in `pageNumber`. */
  onChange?: (change: PaginationChange) => void;
  isDisabled?: boolean;
  isVisibleWhenOnlyOnePageAvailable?: boolean;
  /** Whether the pager adapts to the available width. Otherwise, `size` determines what is shown. */
  isSupportsBreakPoints?: boolean;
  size?: keyof typeof PAGINATION_SIZE;
  trackingId?: string;
}

/** Leads through the pages of a table or list. */
export function Pagination(props: PaginationProps) {
  const { rowsOnPage, totalRows, isLastPage = false, isDisabled, onChange } = props;
  const { rowsOnPageOptions = ROWS_ON_PAGE_OPTIONS, trackingId, size } = props;
  const { isSupportsBreakPoints = true, isVisibleWhenOnlyOnePageAvailable = true } = props;
  const pages = describePages(props);
  const { totalPages } = pages;
  const { pageNumber, typePage, markApplied, restorePage } = useTypedPage(props, pages.pageNumber);
  const hasTotalData = totalPages !== undefined;

  const isOnlyPage = !hasTotalData && props.pageNumber === 1 && isLastPage;
  if (isOnlyPage && !isVisibleWhenOnlyOnePageAvailable) return null;

  const goTo = (page: number) => {
    markApplied(page);
    onChange?.({ pageNumber: page, rowsOnPage });
  };
  const turnTo = (page: number) => {
    typePage(page);
    goTo(page);
  };
  const choice = {
    pageNumber,
    rowsOnPage,
    totalRows,
    totalPages,
    rowsOnPageOptions,
    onPaginationChange: onChange,
  };
  return (
    <PaginationContent
      {...choice}
      hasTotalData={hasTotalData}
      isDisabled={isDisabled}
      isLastPage={isLastPage}
      isSupportsBreakPoints={isSupportsBreakPoints}
      size={size}
      trackingId={trackingId}
      showingPageOf={pages.showingPageOf}
      rangeOfTotalMessage={pages.range}
      rangeOfTotalMobileMessage={pages.shortRange}
      onPreviousPage={() => {
        // Goes back by one page, or to the last page if the current one no longer exists.
        if (pageNumber && pageNumber > 1)
          turnTo(Math.min(pageNumber - 1, totalPages ?? pageNumber));
      }}
      onNextPage={() => {
        const next = (pageNumber ?? 0) + 1;
        if (hasTotalData ? next <= totalPages : !isLastPage) turnTo(next);
      }}
      onPageNumberChange={typePage}
      onApplyPageNumber={(page) => turnTo(page || 1)}
      onCancelPageNumber={restorePage}
      onPageNumberBlur={() => {
        if (pageNumber === null) restorePage();
      }}
      onRowsOnPageChange={(rows) => onChange?.({ pageNumber: 1, rowsOnPage: rows })}
      onMobileOpen={() =>
        ViewPopupService.showPopup({
          id: POPUP_ID,
          componentElement: <PaginationMobilePopup {...choice} />,
        })
      }
    />
  );
}

/**
 * The number in the pager's field, and the number that was last applied. Whenever the pager gets new props,
 * both are set to `pageNumber`, so that a page that failed to load isn't taken for the current one.
 */
function useTypedPage(props: PaginationProps, firstPage: number) {
  const [state, setState] = useState<TypedPage>({
    given: props,
    typed: firstPage,
    applied: props.pageNumber,
  });
  let { typed } = state;
  // A typed page number is replaced by `pageNumber` when the parent component renders the pager again.
  if (state.given !== props) {
    const { given } = state;
    const isChanged =
      given.totalRows !== props.totalRows ||
      given.rowsOnPage !== props.rowsOnPage ||
      given.rowsOnCurrentPageCount !== props.rowsOnCurrentPageCount ||
      given.pageNumber !== props.pageNumber;
    if (typed !== props.pageNumber) typed = props.pageNumber;
    else if (isChanged) typed = firstPage;
    setState({ given: props, typed, applied: props.pageNumber });
  }
  return {
    pageNumber: typed,
    typePage: (page: number | null) => setState((now) => ({ ...now, typed: page })),
    markApplied: (page: number) => setState((now) => ({ ...now, applied: page })),
    restorePage: () => setState((now) => ({ ...now, typed: now.applied })),
  };
}

interface TypedPage {
  given: PaginationProps;
  typed: number | null;
  applied: number;
}
