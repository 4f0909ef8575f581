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

/** A field, a date part or a calculated metric, as the table offers it. */
export interface TableFieldDescription extends PivotSliceMeasure {
  name: string;
  /** "number" for all that can be added up, be it money or hours. */
  type: string;
  /** True for a metric with a formula. Its aggregation is "none", and it offers no other. */
  calculated?: boolean;
}

/** A field of the table's rows, columns or filters, with what is known of it. */
export type TableSliceField = TableFieldDescription & PivotSliceField;

export interface PivotMember {
  /** By which filters name it; compared without case. */
  uniqueName: string;
  /** Dates are whole and in ISO form. */
  caption: string;
  /** The field's. */
  hierarchyCaption: string;
}

/** Calculated metrics stand among the fields. */
export interface CalculatedMapping {
  uniqueName: string;
  caption?: string;
  formula: string;
}

export interface TableOptions {
  grid: PivotGridOptions;
  /** Nothing can be moved, sorted or filtered. */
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

/** What the explorer keeps beside the table. */
export interface TableDataModel {
  formats: MetricFormat[];
  metaFields: PivotFieldMapping;
  contentHeight?: number;
}

export const PIVOT_EVENTS = {
  BEFORE_GRID_DRAW: 'beforegriddraw',
  AFTER_GRID_DRAW: 'aftergriddraw',
  /** Another report is there. It waits until somebody listens. */
  REPORT_COMPLETE: 'reportcomplete',
  /** What would be saved has changed; it comes before the call that did it returns. */
  REPORT_CHANGE: 'reportchange',
} as const;

export type PivotEvent = (typeof PIVOT_EVENTS)[keyof typeof PIVOT_EVENTS];

export interface FormulaReading {
  /** The first thing that can't be read, and where. */
  error?: { message: string; position: number };
  /** The fields and metrics that it takes its values from. */
  references: MetricKey[];
}

export type TableExportType = 'HTML' | 'IMAGE' | 'EXCEL' | 'CSV';

/** The one way to the explorer's table. What it hands out are copies. */
export interface TableApi {
  readonly isTableInitialized: boolean;
  /** Begins with another report or view, and ends the table that was there before. */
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

  /** All that can be laid out, also what isn't. */
  getAllMeasures(): TableFieldDescription[];
  /** The metrics that are shown, each with a caption. */
  getMeasures(): TableFieldDescription[];
  getRows(): TableSliceField[];
  getColumns(): TableSliceField[];
  getReportFilters(): TableSliceField[];

  /** All members, whatever is filtered. */
  getMembers(uniqueName: string): PivotMember[];
  getFilter(uniqueName: string): PivotFieldFilter | undefined;
  setFilter(uniqueName: string, filter: PivotFieldFilter): void;
  setFilters(filters: readonly { uniqueName: string; filter: PivotFieldFilter }[]): void;
  getSort(uniqueName: string): PivotSort;
  setSort(uniqueName: string, sort: PivotSort): void;

  /** Takes the place of the one with the same unique name. */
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

  /** Answers before it returns, and after each change until the returned function is called. */
  getChartData(
    request: ChartDataRequest,
    onFirstData: ReceiveChartData,
    onUpdate?: ReceiveChartData,
  ): () => void;

  on(event: PivotEvent, handler: () => void): void;
  /** Without a handler, nobody listens to the event any more. */
  off(event: PivotEvent, handler?: () => void): void;

  readonly tableApiAdapterService: TableRecords;
}

/** Between the table and what is stored of it. */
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
