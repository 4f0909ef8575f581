/*
 * Builds the localized text for the rows on a page, either from a known total or, without one,
 * from the number of rows on the page.
 */
import { localize } from '@tovu/i18n';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { countPages, type ShownRows } from './pageRules';
import './texts';

/** The range of the rows on a page, and with `hasTotalName` the number of all rows. */
export function describeRange(
  { pageNumber, rowsOnPage, totalRows, rowsOnCurrentPageCount = rowsOnPage }: ShownRows,
  hasTotalName = true,
) {
  const isLazy = typeof totalRows !== 'number';
  if ((isLazy ? rowsOnCurrentPageCount : totalRows) === 0) return localize('core.zeroItems');
  // A page beyond the end is described as the last one: page 6 of 95 rows at 20 per page becomes
  // page 5, which gives 81 to 95.
  const page = isLazy ? pageNumber : Math.min(pageNumber, countPages(totalRows, rowsOnPage));
  const first = (page - 1) * rowsOnPage + 1;
  const last = isLazy
    ? first + (rowsOnCurrentPageCount ?? rowsOnPage) - 1
    : Math.min(page * rowsOnPage, totalRows);
  const isTotalNamed = hasTotalName && !isLazy;
  const numbers = isTotalNamed ? [first, last, totalRows] : [first, last];
  return localize(
    isTotalNamed ? 'core.rangeOfTotalPagination2' : 'core.rangeOfWithoutTotalPagination2',
    numbers.map((number) => formatNumber(number)),
  );
}
