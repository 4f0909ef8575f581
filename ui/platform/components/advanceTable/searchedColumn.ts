import type { PagedSearchReply, PagedSearchRequest, usePagedSearch } from '../table/usePagedSearch';

/** A condition on a column of a report, as the service takes it. */
export interface ReportColumnFilter {
  field_name: string;
  values?: readonly unknown[];
  operator: { name: string };
}

/** The column to search. Rows are searched by one column at a time. */
export interface SearchedColumn {
  column?: string;
}

/** The result of `usePagedSearch` for rows that are searched by a column. */
export type ColumnSearch = ReturnType<typeof usePagedSearch<PagedSearchReply, SearchedColumn>>;

/** A filter for rows that contain the search text, or null without a text. */
export function buildLikeFilter({
  q,
  column = '',
}: Pick<PagedSearchRequest & SearchedColumn, 'q' | 'column'>): ReportColumnFilter | null {
  return q ? { field_name: column, values: [q], operator: { name: 'like' } } : null;
}
