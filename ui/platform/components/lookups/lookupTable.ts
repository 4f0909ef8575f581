import { readField, type TableColumn, type TableSortItem } from '../table/TableColumn';
import type { PagedSearchReply, PagedSearchRequest } from '../table/usePagedSearch';

export interface LookupTableSettings {
  columns: readonly TableColumn[];
  /** Names the field that identifies a row. */
  rowKey: string;
  /** The names of the columns in which the searched text is marked. */
  highlightColumns: readonly string[];
  /** The table's initial sorting. */
  sorting?: readonly TableSortItem[];
  isShowPageTotals?: boolean;
  tableTotalsLabel?: string;
  pageTotalsLabel?: string;
  noDataMessage?: string;
}

/** A request for a page of a lookup's table, with further filters. */
export interface LookupTableSearchRequest extends PagedSearchRequest {
  [filter: string]: unknown;
}

export interface LookupTableSearchReply extends PagedSearchReply {
  data: readonly object[];
  /** Settings of the lookup's table. Only set if the columns depend on the loaded rows. */
  tableSettings?: LookupTableSettings;
}

export type LookupTableSearch = (
  request: LookupTableSearchRequest,
) => LookupTableSearchReply | PromiseLike<LookupTableSearchReply>;

/** The records of the selected rows, one for each key. Rows that were selected earlier come first. */
export function mergeSelectedRows({
  data,
  selectedRowsData,
  selectedIds,
  key,
}: {
  /** The rows of the table's current page. */
  data: readonly object[];
  selectedRowsData: readonly object[];
  selectedIds: readonly unknown[];
  /** Names the field that identifies a row. */
  key: string;
}) {
  const missing = new Set(selectedIds.map(String));
  return [selectedRowsData, data].flatMap((rows) =>
    rows.filter((row) => missing.delete(String(readField(row, key)))),
  );
}
