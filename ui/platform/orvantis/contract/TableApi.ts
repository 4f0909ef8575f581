import type { ChartDataRequest, ReceiveChartData } from './chartData';
import type { ChartDisplaySettings, PivotChartRecord, PivotChartType } from './chartRecords';
import type { PivotFieldMapping } from './fieldMapping';
import type {
  MetricFormat,
  MetricKey,
  PivotCondition,
  PivotFieldFilter,
  PivotGridOptions,
  PivotSlice,
  PivotSliceField,
  PivotSliceMeasure,
  PivotSort,
  SavedTableView,
} from './tableRecords';

/** A field, a part of a date such as its year, or a calculated metric, as the table offers it. */
export interface TableFieldDescription extends PivotSliceMeasure {
  name: string;
  /** The type of the field's values: "number" for all that can be added up, be it money or hours. */
  type: string;
  /** True for a metric with a formula. Its aggregation is "none", and it offers no other. */
  calculated?: boolean;
}

/** A field in the table's rows, columns or filters, with its description, filter and sorting. */
export type TableSliceField = TableFieldDescription & PivotSliceField;

export interface PivotMember {
  /** Filters refer to the field's value, such as one cost center, by this name. Case is ignored. */
  uniqueName: string;
  /** The text for this value of a field. Dates are written in full, in ISO format. */
  caption: string;
  /** The caption of the field to which the value belongs. */
  hierarchyCaption: string;
}

/** A calculated metric, stored among the descriptions of the table's fields. */
export interface CalculatedMapping {
  uniqueName: string;
  caption?: string;
  formula: string;
}

export interface TableOptions {
  grid: PivotGridOptions;
  /** Whether the user can't move, sort or filter anything in the pivot explorer's table. */
  isReadOnly?: boolean;
}

export interface TableReport {
  slice: PivotSlice;
  conditions: PivotCondition[];
  formats: MetricFormat[];
  options: TableOptions;
  dataSource: {
    mapping: Readonly<Record<string, PivotFieldMapping[string] | CalculatedMapping>>;
  };
}

/** The pivot explorer's data about its table: number formats, descriptions of fields, and the height. */
export interface TableDataModel {
  formats: MetricFormat[];
  metaFields: PivotFieldMapping;
  contentHeight?: number;
}

export const PIVOT_EVENTS = {
  BEFORE_GRID_DRAW: 'beforegriddraw',
  AFTER_GRID_DRAW: 'aftergriddraw',
  /** Another report has been loaded. The event waits until it has a listener. */
  REPORT_COMPLETE: 'reportcomplete',
  /** The table has changes to save. Emitted before the call that made the change returns. */
  REPORT_CHANGE: 'reportchange',
} as const;

export type PivotEvent = (typeof PIVOT_EVENTS)[keyof typeof PIVOT_EVENTS];

export interface FormulaReading {
  /** The first error in the formula, and its position. */
  error?: { message: string; position: number };
  /** The fields and metrics that the formula uses. */
  references: MetricKey[];
}

export type TableExportType = 'HTML' | 'IMAGE' | 'EXCEL' | 'CSV';

/** The only access to the pivot explorer's table. All methods return copies. */
export interface TableApi {
  readonly isTableInitialized: boolean;
  /** Renders another report, or another saved view of it, and removes the previous table. */
  renderTable(content: {
    tableViewData?: SavedTableView | null;
    reportData: object;
    isReadOnly?: boolean;
  }): void;
  refresh(): void;

  getReport(): TableReport;
  setReport(report: TableReport): void;
  getOptions(): TableOptions;
  setOptions(options: TableOptions): void;
  getDataModel(): TableDataModel;
  setDataModelProp<Key extends keyof TableDataModel>(key: Key, value: TableDataModel[Key]): void;

  /** All fields and metrics, including those that the table doesn't show. */
  getAllMeasures(): TableFieldDescription[];
  /** The metrics that are shown, each with a caption. */
  getMeasures(): TableFieldDescription[];
  getRows(): TableSliceField[];
  getColumns(): TableSliceField[];
  getReportFilters(): TableSliceField[];

  /** All values of a field, such as all cost centers, including those that a filter hides. */
  getMembers(uniqueName: string): PivotMember[];
  getFilter(uniqueName: string): PivotFieldFilter | undefined;
  setFilter(uniqueName: string, filter: PivotFieldFilter): void;
  setFilters(filters: readonly { uniqueName: string; filter: PivotFieldFilter }[]): void;
  getSort(uniqueName: string): PivotSort;
  setSort(uniqueName: string, sort: PivotSort): void;

  /** Replaces the metric with the same unique name, if there is one. */
  addCalculatedMeasure(measure: PivotSliceMeasure): void;
  removeCalculatedMeasure(uniqueName: string): void;
  readFormula(formula: string): FormulaReading;

  addCondition(condition: PivotCondition): void;
  getAllConditions(): PivotCondition[];
  removeAllConditions(): void;
  setFormat(format: MetricFormat, uniqueName: string): void;
  setFormats(
    measures: readonly PivotSliceMeasure[],
    formats: readonly MetricFormat[],
    metaFields: PivotFieldMapping,
  ): void;

  /** Calls `onFirstData` at once, and `onUpdate` after each change until the returned function is called. */
  getChartData(
    request: ChartDataRequest,
    onFirstData: ReceiveChartData,
    onUpdate?: ReceiveChartData,
  ): () => void;

  on(event: PivotEvent, handler: () => void): void;
  /** Without a handler, all listeners of the event are removed. */
  off(event: PivotEvent, handler?: () => void): void;

  readonly tableApiAdapterService: TableRecords;
}

/** Converts between the table and its stored form. */
export interface TableRecords {
  buildTableDataForSave(): SavedTableView;
  saveNewFormatToModel(format: MetricFormat): void;
  buildChartDataOptions(chart: {
    chartType: PivotChartType;
    slice?: PivotSlice;
    displaySettings?: ChartDisplaySettings;
    tooltipSettings?: PivotChartRecord['tooltipSettings'];
  }): ChartDataRequest;
}
