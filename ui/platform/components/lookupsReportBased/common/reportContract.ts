import type { ReactNode, Ref } from 'react';
import type { KeySet } from '../../../core/navigation/keySets/KeySet';
import type { Key } from '../../../core/navigation/keySets/KeySetSource';
import type { ReportCellValue } from '../../../services/reports/reportExecutionRecords';

export type { ReportCellValue } from '../../../services/reports/reportExecutionRecords';

/** What a report tells of a chosen row, and the form in which its lookups hold what is chosen. */
export interface ReportLookupOption {
  name: string;
  value: Key;
}

/** How a report identifies its rows. */
export interface ReportRowSelectionSettings {
  rowKeyType?: 'number' | 'string';
  /** The keys come from the rows' boxes, not from the rows themselves. */
  rowKeyCompatibility?: { isEnabled?: boolean };
}

export interface BasicRowSelection {
  /** Throws while all rows of the report are chosen. The path leads to the value within a row's key. */
  getSelectedRows(path?: string): unknown[];
  /** Asks the service for the set when all rows of the report are chosen. */
  getSelectedRowsKeySet(path?: string): Promise<KeySet>;
}

/** What a report offers to whoever shows it, and to its cells. */
export interface BasicReportContext {
  /** Fulfils when the new rows are in sight. */
  refreshReport(): Promise<void>;
  getRowSelection(): BasicRowSelection;
  clearSelection(): void;
  showError(texts: string | readonly string[]): void;
  showWarning(texts: string | readonly string[]): void;
  showSuccess(texts: string | readonly string[]): void;
  clearInlineMessages(): void;
}

/** The row that a cell stands in, by column. */
export type ReportRowData = Readonly<Record<string, unknown>>;

/** Draws the cells of one type. */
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
  /** An entry of the row's menu. */
  renderControlActionItem(value: ReportCellValue, context: BasicReportContext): ReactNode;
}

export type CellConverterClass = new () => CellConverterContract;

/** Makes a converter out of the class that all of them extend. */
export type CellConverterDefinition = (Base: CellConverterClass) => CellConverterClass;

/**
 * Values with which a parameter of a report opens: `[values]` for its people, `[type, values]` for the
 * first parameter of a type.
 */
export type InitialFilterEntry =
  | [parameters: Record<string, unknown>]
  | [type: string, parameters: Record<string, unknown>]
  | [type: string, name: string, parameters: Record<string, unknown>];

/** What the report of a lookup takes. Its mode and the kind of its keys are those of its first drawing. */
export interface ReportBasedLookupEntryProps {
  reportURI: string;
  reportSubId?: string | (() => string | undefined);
  /** The next request takes the newest ones; they start none by themselves. */
  reportParams?: Readonly<Record<string, unknown>>;
  /** One entry, a list of them, or the JSON text of either. */
  initialReportGlobalFilters?: string | InitialFilterEntry | readonly InitialFilterEntry[];
  isMultiSelect?: boolean;
  /** All rows of the report can be chosen at once. */
  isSelectAllPagesAllowed?: boolean;
  reportRowSelectionSettings?: ReportRowSelectionSettings;
  /** What is chosen now, also on other pages. */
  selectedRows?: readonly ReportLookupOption[];
  /** Told only of what the user or `clearSelection` did. */
  onChangeSelectedRows?: (rows: ReportLookupOption[]) => void;
  reportContextRef?: Ref<BasicReportContext>;
  /** Columns that the view lacks. */
  additionalFields?: readonly string[];
  /** A note above the rows. */
  reportDescription?: { message: string; type: 'info' | 'warning' };
  /** The note can't be dismissed. */
  isReportDescriptionFixed?: boolean;
  /** By the type of cell. */
  externalDataCellConverters?: Readonly<Record<string, CellConverterDefinition>>;
  /** The saved view; without one it is the user's own. */
  settingsId?: number | string;
}
