import type {
  ReportCellValue,
  ReportRowAction,
  ReportTypedCell,
} from '../../services/reports/reportExecutionRecords';
import type { ReportColumnDataType, ServerDataType } from '../../services/reports/reportTypes';
import type {
  ReportColumnFormat,
  ServerColumn,
  Without,
} from '../../services/reports/reportViewRecords';

/** A column of a report as the client holds it. */
export interface ReportColumn extends Without<ServerColumn, 'data_type' | 'label'> {
  data_type: ReportColumnDataType;
  server_data_type: ServerDataType;
  label: string;
  isFixed: boolean;
  isVisible: boolean;
  /** The parts of a repeatable column, such as one for each week. */
  repeatableColumns?: ReportColumn[];
  /** For columns that repeat, such as "Job 1" and "Job 2", the name that they share. */
  parentName?: string;
  columnClassName?: string;
  headerCellClassName?: string;
}

/** The state of an edited filter. `MODIFIED` filters count as applied, `NEW` ones don't yet. */
export const FILTER_STATUS = { NEW: 1, MODIFIED: 2 } as const;

/** A page may pass a filter's operator as its bare name. `getOperatorName` reads both forms. */
export type FilterOperator = { name: string } | string;

/** The condition that a column's value has to meet for the row to be shown. */
export interface ReportColumnFilter {
  /** The column's name. Columns that repeat, such as "Job 1" and "Job 2", share one name. */
  field_name: string;
  operator?: FilterOperator;
  /** The filter's values, in the service's format. */
  values?: (string | number)[];
  /** The filter's values, as the user has typed them. */
  rawValues?: string[];
  rawValuesErrors?: string[];
  index?: number;
  status?: (typeof FILTER_STATUS)[keyof typeof FILTER_STATUS];
  [key: string]: unknown;
}

export interface ReportSortItem {
  name: string;
  index?: number;
  isDescending?: boolean;
}

export interface ReportPaging {
  /** The number of the visible page of rows, from 1. */
  pageNumber: number;
  rowsOnPage: number;
  totalRows?: number;
  /** Whether the service has counted all rows. */
  hasTotalData?: boolean;
  isLastPage?: boolean;
  rowsOnCurrentPageCount?: number;
  /** The page sizes that the user can choose. */
  rowOptions?: number[];
}

/** Whether the user can select several rows of a page, rows on all pages, or a single row. */
export const RowSelectionMode = {
  MULTI_SELECT: 'MULTI_SELECT',
  MULTI_SELECT_ALL_PAGES: 'MULTI_SELECT_ALL_PAGES',
  SINGLE_SELECT: 'SINGLE_SELECT',
} as const;
export type RowSelectionMode = keyof typeof RowSelectionMode;

export type RowKeyType = 'number' | 'string';

/** How the user can select rows, as the page around the report defines it. */
export interface RowSelectionSettings {
  mode: RowSelectionMode;
  /** Whether the page passes in selected rows, which stay selected after loading and on other pages. */
  isAllowExternallySelectedRows?: boolean;
  /** Whether rows are identified by their key, and not by the properties of their checkboxes. */
  isRowKeyBasedRowSelection?: boolean;
  /** Whether the values of the rows' checkboxes serve as keys. */
  rowKeyCompatibility?: { isEnabled?: boolean };
  rowKeyType?: RowKeyType;
  /** Whether selected rows stay selected after loading, even if they aren't on the page. */
  isAllowSelectAll?: boolean;
}

/** A selected row that is identified by its key. */
export interface SelectedRowValue {
  name: string;
  value: number | string;
}

/** Identifies a selected row: by its key, or by the properties of its checkbox or checkboxes. */
export type RowSelectionKey = SelectedRowValue | ReportTypedCell['properties'] | RowSelectionKey[];

export interface RowSelectionParams {
  isRowSelectionEnabled: boolean;
  rowSelectionKeyValue?: RowSelectionKey;
  isSelected?: boolean;
}

export interface ReportGroupInfo {
  level: number;
  name: string;
  label?: string;
  isCollapsed?: boolean;
  field_names: string[];
}

export interface ReportGroupTotal {
  totalsName: string;
  label: string;
  hasBoldValues: boolean;
  value: ReportCellValue;
  isTotalImage: boolean;
}

/**
 * A row of the table: its cells by column name ("Hours_0" for the first of several repeated columns), and
 * fields that the table needs. These fields replace cells of the same name.
 */
export interface ReportDataRow {
  /** The row's number within the response, from 0. */
  rowKey: number;
  /** The `rowKey` of the group's header row. */
  parentRowKey?: number;
  rowDescription?: string;
  __rowStyle?: unknown;
  rowActions?: ReportRowAction[];
  __rowSelectionParams?: RowSelectionParams | null;
  /** Set only on the header row of a group. */
  _groupInfo?: ReportGroupInfo;
  /** The totals of a group, by column name. */
  totals?: Record<string, ReportGroupTotal[]>;
  /** Whether the row is expanded, in the table for reports on phones and in narrow places. */
  _rowInfo?: { isExpanded?: boolean };
  [cell: string]: unknown;
}

export interface ReportTotalsRow {
  totalsName: string;
  label: string;
  hasBoldValues: boolean;
  data: Record<string, { name: string; value: ReportCellValue; isTotalImage: boolean }>;
}

export interface ReportRowMetadata {
  checkboxColumnsNames: string[];
  hasRowSelectionColumn?: boolean;
  cellConvertersTypes?: string[];
}

export type InlineMessageType = 'error' | 'info' | 'success' | 'warning';

/** A message above the table. */
export interface ReportInlineMessage {
  /** Identifies the message within the report. Starts at 1. */
  key: number;
  type: InlineMessageType;
  /** A text, or an element to render. */
  message: string | object;
  canDismiss: boolean;
}

export interface ExportMessage {
  reportViewName: string;
  reportViewId: number;
}

export interface ReportNavigationView {
  label: string;
  shortLabel: string;
  showUrl: string;
  /** The address in `showUrl` without its query. */
  showUrlRef?: string | null;
}

/** The related reports and views that the switcher in a report's header offers. */
export interface ReportNavigationStructure {
  views?: ReportNavigationView[];
  subViews?: ReportNavigationView[];
  /** The title that the report's header shows in place of the report's own title. */
  groupLabel?: string;
}

/** A column whose values the service calculates from the user's expression. */
export interface CustomColumn {
  name: string;
  /** Any number for a column that is in the view already, `undefined` for a new one. */
  position?: number;
  format: ReportColumnFormat;
}

export interface CustomColumnsSettings {
  /**
   * The maximum number of basic custom columns, which can't be sorted or filtered. The names of advanced
   * ones, which can, are numbered from here.
   */
  maxCustomColumnsPerReport: number;
  maxAdvancedCustomColumnsPerReport: number;
  maxAdvancedCustomColumnExpressionLength: number;
}

export interface ReportDataTableSettings {
  rowKeyProp: string;
  showColumnActions: boolean;
}
