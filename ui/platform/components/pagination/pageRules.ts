import { localize } from '@tovu/i18n';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { buildMessage } from '../../core/text/messages';
import './texts';

/** The page and the number of rows that a pager requests by `onChange`. Pages count from 1. */
export interface PaginationChange {
  pageNumber: number;
  rowsOnPage: number;
}

export interface ShownRows extends PaginationChange {
  /** The number of rows on all pages. Without it, the pager doesn't know the last page. */
  totalRows?: number | null;
  /** The number of rows on the current page, used if `totalRows` is missing. By default, a full page. */
  rowsOnCurrentPageCount?: number | null;
}

export const countPages = (totalRows: number, rowsOnPage: number) =>
  totalRows > 0 && rowsOnPage > 0 ? Math.ceil(totalRows / rowsOnPage) : 1;

interface PageTexts {
  /** The number of the current page, but never one beyond the last page. */
  pageNumber: number;
  totalPages?: number;
  showingPageOf: string;
  /** The rows on the page, such as "81–95 of 95". */
  range: string;
  shortRange: string;
}

/** The texts with which a pager describes the rows on the current page. */
export function describePages({
  pageNumber,
  rowsOnPage,
  totalRows,
  rowsOnCurrentPageCount,
}: ShownRows): PageTexts {
  const hasTotal = typeof totalRows === 'number';
  if (!hasTotal) {
    const isEmpty = rowsOnCurrentPageCount === 0;
    const first = (pageNumber - 1) * rowsOnPage + 1;
    const last = first + (rowsOnCurrentPageCount ?? rowsOnPage) - 1;
    const range = isEmpty
      ? localize('core.rangeOfZeroTotal')
      : fill('core.rangeOfWithoutTotal', first, last);
    return {
      pageNumber: isEmpty ? 1 : pageNumber,
      showingPageOf: String(pageNumber),
      range,
      shortRange: range,
    };
  }
  const totalPages = countPages(totalRows, rowsOnPage);
  const page = totalRows === 0 ? 1 : Math.min(pageNumber, totalPages);
  const described = {
    pageNumber: page,
    totalPages,
    showingPageOf: fill('core.pageNofM', page, totalPages),
  };
  if (totalRows === 0) {
    const range = localize('core.rangeOfZeroTotal');
    return { ...described, range, shortRange: range };
  }
  const last = Math.min(page * rowsOnPage, totalRows);
  return {
    ...described,
    range: fill('core.rangeOfTotal', (page - 1) * rowsOnPage + 1, last, totalRows),
    shortRange: fill('core.rangeOfTotalMobile', totalRows),
  };
}

const fill = (key: string, ...numbers: number[]) =>
  buildMessage(localize(key), ...numbers.map((number) => formatNumber(number)));
