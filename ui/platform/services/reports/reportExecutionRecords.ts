import type { ServerColumn } from './reportViewRecords';

/** A cell that contains more than a text. Its type determines which component renders the cell. */
export interface ReportTypedCell {
  type?: string;
  properties?: Record<string, unknown> | null;
  [key: string]: unknown;
}
export type ReportCellValue = string | number | boolean | null | undefined | ReportTypedCell;

export interface ReportRowAction {
  converters?: { type: string }[];
  [key: string]: unknown;
}

export interface ReportServerRow {
  /** The row's cells, one for each column of the header. */
  values: ReportCellValue[];
  style?: unknown;
  actions?: ReportRowAction[];
  row_id?: string | number;
  row_desc?: string;
}

export interface ReportTotalsCell {
  column_name: string;
  index?: number;
  /** The type of the total's value, such as "image-view" for a picture. */
  type?: string;
  value?: ReportCellValue;
  /** The column's further totals, by the key of their type, as in `ReportTotalsType`. */
  [key: string]: unknown;
}

export interface ReportServerGroup {
  level: number;
  collapsed?: boolean;
  header: {
    group_by: {
      name: string;
      label?: string;
      values: { column_name: string; value: ReportCellValue }[];
    };
  };
  footer?: { totals?: ReportTotalsCell[] };
  rows?: ReportServerRow[];
  groups?: ReportServerGroup[];
}

export interface ReportTotalsType {
  key: string;
  label: string;
}

export interface ReportUserMessage {
  severity?: string;
  text: string;
}

export interface ReportFooter {
  page_totals?: ReportTotalsCell[];
  report_totals?: ReportTotalsCell[];
  extra_page_total_types?: ReportTotalsType[];
  extra_report_total_types?: ReportTotalsType[];
  report_totals_label?: string;
  /** Properties that only the report's summary reads. */
  [key: string]: unknown;
}

/** One page of a report that ran, or why it didn't: `messages` means that it failed, even if empty. */
export interface ReportExecutionResponse {
  messages?: { text: string }[];
  header?: { columns?: ServerColumn[] };
  meta?: {
    /** The index of the report's page, from 0. */
    current_page?: number;
    rows_on_page?: number;
    /** The number of the report's rows. Missing if the service hasn't counted them. */
    total_rows?: number;
    is_last_page?: boolean;
    user_messages?: ReportUserMessage[];
    company_id?: string | number;
  } | null;
  body?: { rows?: ReportServerRow[]; groups?: ReportServerGroup[] };
  footer?: ReportFooter;
}
