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
  /** The parts of a column that repeats: one for each week, say. */
  repeatableColumns?: ReportColumn[];
  /** Of such a part. */
  parentName?: string;
  columnClassName?: string;
  headerCellClassName?: string;
}

/** What somebody does with a filter before it applies. */
export const FILTER_STATUS = { NEW: 1, MODIFIED: 2 } as const;

/** A host may name an operator by its bare name. `getOperatorName` reads both. */
export type FilterOperator = { name: string } | string;

/** What a column has to be for its row to show. */
export interface ReportColumnFilter {
  /** Of a column that repeats, the parent's name. */
  field_name: string;
  operator?: FilterOperator;
  /** As the service takes them. */
  values?: (string | number)[];
  /** As they were typed. */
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
  /** From 1. */
  pageNumber: number;
  rowsOnPage: number;
  totalRows?: number;
  /** The service has counted the rows. */
  hasTotalData?: boolean;
  isLastPage?: boolean;
  rowsOnCurrentPageCount?: number;
  /** The sizes that people may choose. */
  rowOptions?: number[];
}

/** Several rows at once, over all pages, or one. */
export const RowSelectionMode = {
  MULTI_SELECT: 'MULTI_SELECT',
  MULTI_SELECT_ALL_PAGES: 'MULTI_SELECT_ALL_PAGES',
  SINGLE_SELECT: 'SINGLE_SELECT',
} as const;
export type RowSelectionMode = keyof typeof RowSelectionMode;

export type RowKeyType = 'number' | 'string';

/** How a host lets people choose rows. */
export interface RowSelectionSettings {
  mode: RowSelectionMode;
  /** The host hands in chosen rows, which survive loads and other pages. */
  isAllowExternallySelectedRows?: boolean;
  /** Rows are known by their key; otherwise by the records of their boxes. */
  isRowKeyBasedRowSelection?: boolean;
  /** The keys come from the rows' boxes. */
  rowKeyCompatibility?: { isEnabled?: boolean };
  rowKeyType?: RowKeyType;
  /** What is chosen survives loads, unless it is everything. */
  isAllowSelectAll?: boolean;
}

/** A chosen row, where rows are known by their key. */
export interface SelectedRowValue {
  name: string;
  value: number | string;
}

/** What is chosen of a row: its key, the record of its box, or of each of its boxes. */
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
 * A row in sight: its cells by column ("Hours_0" for a part of one that repeats), and what the table needs
 * to know of it. These names win over columns that are called the same.
 */
export interface ReportDataRow {
  /** Its number in this answer, from 0. */
  rowKey: number;
  /** Of the head of its group. */
  parentRowKey?: number;
  rowDescription?: string;
  __rowStyle?: unknown;
  rowActions?: ReportRowAction[];
  __rowSelectionParams?: RowSelectionParams | null;
  /** On the head of a group only. */
  _groupInfo?: ReportGroupInfo;
  /** Of a group, by cell. */
  totals?: Record<string, ReportGroupTotal[]>;
  /** Of a row in the narrow table. */
  _rowInfo?: { isExpanded?: boolean };
  [cell: string]: unknown;
}

export interface ReportTotalsRow {
  totalsName: string;
  label: string;
  hasBoldValues: boolean;
  data: Record<string, { name: string; value: ReportCellValue; isTotalImage: boolean }>;
}

/** What the table has to know of the rows that came. */
export interface ReportRowMetadata {
  checkboxColumnsNames: string[];
  hasRowSelectionColumn?: boolean;
  cellConvertersTypes?: string[];
}

export type InlineMessageType = 'error' | 'info' | 'success' | 'warning';

/** A note above the table. */
export interface ReportInlineMessage {
  /** Tells the notes of a report apart, from 1. */
  key: number;
  type: InlineMessageType;
  /** A text, or an element to draw. */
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
  /** The same without its query. */
  showUrlRef?: string | null;
}

/** What the switcher of a report offers. */
export interface ReportNavigationStructure {
  views?: ReportNavigationView[];
  subViews?: ReportNavigationView[];
  /** The report's title, if given. */
  groupLabel?: string;
}

/** A column that the service works out from what somebody wrote. */
export interface CustomColumn {
  name: string;
  /** Any number; a column that isn't in the view yet has none. */
  position?: number;
  format: ReportColumnFormat;
}

export interface CustomColumnsSettings {
  /** So many basic ones, and as many numbers for the advanced ones. */
  maxCustomColumnsPerReport: number;
  maxAdvancedCustomColumnsPerReport: number;
  maxAdvancedCustomColumnExpressionLength: number;
}

export interface ReportDataTableSettings {
  rowKeyProp: string;
  showColumnActions: boolean;
}
