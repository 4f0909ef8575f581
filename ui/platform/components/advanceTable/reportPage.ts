import type { TableColumn, TableSortItem } from '../table/TableColumn';
import type { PagedSearchReply } from '../table/usePagedSearch';
import type { ReportColumnFilter } from './searchedColumn';

export interface ReportColumnLabel {
  name: string;
  label?: string;
}

/** A row of a report: a value for each of its columns, in their order. */
export interface ReportValues {
  values?: readonly unknown[];
  style?: object;
}

/** The request for a page of a report's rows. */
export interface ReportPageRequest {
  q: ReportColumnFilter | null;
  sorting?: readonly TableSortItem[];
  /** Page numbers start at 1. */
  pagination: { pageNumber: number; rowsOnPage: number };
}

export interface ReportPage extends PagedSearchReply {
  data: readonly ReportValues[];
  columns: readonly ReportColumnLabel[];
}

/** Converts a report's rows to records with a field for each column. */
export const toTableRows = (rows: readonly ReportValues[], names: readonly string[]): object[] =>
  rows.map(({ values, style }) => ({
    ...Object.fromEntries(names.map((name, index) => [name, values?.[index]])),
    _rowStyle: style,
  }));

/** The table's columns with the labels that the report gives them. */
export function nameColumns(
  columns: readonly TableColumn[],
  named: readonly ReportColumnLabel[],
): TableColumn[] {
  const labels = new Map(named.map(({ name, label }) => [name, label]));
  return columns.map((column) => ({ ...column, label: labels.get(column.name) ?? column.label }));
}
