/*
 * Makes copies of a paging with another page number or size. A missing paging stays `undefined` in
 * `setFirstPage`.
 */
import type { ReportPaging } from './reportRecords';

export const setFirstPage = (paging?: ReportPaging) => paging && pageChange(paging, 1);

export const pageChange = (paging: ReportPaging, pageNumber: number): ReportPaging => ({
  ...paging,
  pageNumber,
});

export const changePagination = (
  paging: ReportPaging,
  pageNumber: number,
  rowsOnPage: number,
): ReportPaging => ({ ...paging, pageNumber, rowsOnPage });
