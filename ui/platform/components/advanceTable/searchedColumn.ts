import type { PagedSearchReply, PagedSearchRequest, usePagedSearch } from '../table/usePagedSearch';

/** A condition on a column of a report, as the service takes it. */
export interface ReportColumnFilter {
  field_name: string;
  values?: readonly unknown[];
  operator: { name: string };
}

/** Rows are searched by one column at a time. */
export interface SearchedColumn {
  column?: string;
}

/** What `usePagedSearch` gives for rows that are searched by a column. */
export type ColumnSearch = ReturnType<typeof usePagedSearch<PagedSearchReply, SearchedColumn>>;

/** Nothing while there is no text. */
export function buildLikeFilter({
  q,
  column = '',
}: Pick<PagedSearchRequest & SearchedColumn, 'q' | 'column'>): ReportColumnFilter | null {
  return q ? { field_name: column, values: [q], operator: { name: 'like' } } : null;
}
