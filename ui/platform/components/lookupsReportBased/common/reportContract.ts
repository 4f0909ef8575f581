import type { ReactNode, Ref } from 'react';
import type { KeySet } from '../../../core/navigation/keySets/KeySet';
import type { Key } from '../../../core/navigation/keySets/KeySetSource';
import type { ReportCellValue } from '../../../services/reports/reportExecutionRecords';

export type { ReportCellValue } from '../../../services/reports/reportExecutionRecords';

/** A selected row of a report. Lookups store selected records in this form, too. */
export interface ReportLookupOption {
  name: string;
  value: Key;
}

/** How a report identifies its rows. */
export interface ReportRowSelectionSettings {
  rowKeyType?: 'number' | 'string';
  /** Whether a row is identified by the value of its checkbox, not by the row's own id. */
  rowKeyCompatibility?: { isEnabled?: boolean };
}

export interface BasicRowSelection {
  /** Returns the field `path` of each selected row's key. Throws while all rows are selected. */
  getSelectedRows(path?: string): unknown[];
  /** Requests the keys from the service if all rows of the report are selected. */
  getSelectedRowsKeySet(path?: string): Promise<KeySet>;
}

/** The functions of a report that its parent component and its cells can call. */
export interface BasicReportContext {
  /** Resolves when the new rows are visible. */
  refreshReport(): Promise<void>;
  getRowSelection(): BasicRowSelection;
  clearSelection(): void;
  showError(texts: string | readonly string[]): void;
  showWarning(texts: string | readonly string[]): void;
  showSuccess(texts: string | readonly string[]): void;
  clearInlineMessages(): void;
}

/** The values of a cell's row, by column name. */
export type ReportRowData = Readonly<Record<string, unknown>>;

/** Renders the cells of one type. */
export interface CellConverterContract {
  render(
    value: ReportCellValue,
    context: BasicReportContext,
    row?: ReportRowData,
    isOverflowTable?: boolean,
    isCompactView?: boolean,
  ): ReactNode;
  getData(
    value: ReportCellValue,
    context: BasicReportContext,
    row?: ReportRowData,
    isOverflowTable?: boolean,
    isCompactView?: boolean,
  ): ReactNode;
  getTextualData(
    value: ReportCellValue,
    context?: BasicReportContext,
    row?: ReportRowData,
    isOverflowTable?: boolean,
  ): ReactNode;
  getDataCellTooltip(value: ReportCellValue): ReactNode;
  hasDataCellIndents(): boolean;
  /** Renders an entry of the row's menu. */
  renderControlActionItem(value: ReportCellValue, context: BasicReportContext): ReactNode;
}

export type CellConverterClass = new () => CellConverterContract;

/** Creates a converter from the class that all converters extend. */
export type CellConverterDefinition = (Base: CellConverterClass) => CellConverterClass;

/**
 * Initial values for a field above a report, such as a period: `[values]` for the list of employees, `[type,
 * values]` for the first field of a type.
 */
export type InitialFilterEntry =
  | [parameters: Record<string, unknown>]
  | [type: string, parameters: Record<string, unknown>]
  | [type: string, name: string, parameters: Record<string, unknown>];

/**
 * The props of the report from which the user selects a lookup's records. Later changes of the selection mode
 * or key type have no effect.
 */
export interface ReportBasedLookupEntryProps {
  reportURI: string;
  reportSubId?: string | (() => string | undefined);
  /** The next request uses the latest parameters. A change alone doesn't start a request. */
  reportParams?: Readonly<Record<string, unknown>>;
  /** Initial values for fields above the report: one entry, a list of entries, or the JSON of either. */
  initialReportGlobalFilters?: string | InitialFilterEntry | readonly InitialFilterEntry[];
  isMultiSelect?: boolean;
  /** Whether the user can select all rows of the report at once. */
  isSelectAllPagesAllowed?: boolean;
  reportRowSelectionSettings?: ReportRowSelectionSettings;
  /** The selected rows, also those on other pages. */
  selectedRows?: readonly ReportLookupOption[];
  /** Called only for changes by the user or by `clearSelection`. */
  onChangeSelectedRows?: (rows: ReportLookupOption[]) => void;
  reportContextRef?: Ref<BasicReportContext>;
  /** Columns to load in addition to those that the report shows. */
  additionalFields?: readonly string[];
  /** A message above the report's rows. */
  reportDescription?: { message: string; type: 'info' | 'warning' };
  /** Whether the user can't dismiss `reportDescription`. */
  isReportDescriptionFixed?: boolean;
  /** Converters that render the report's cells, by the type of the cell. */
  externalDataCellConverters?: Readonly<Record<string, CellConverterDefinition>>;
  /** The id of a saved view of the report. By default, the report opens with the user's own view. */
  settingsId?: number | string;
}
