/** Marks the position of the metrics among the fields of the rows or columns. */
export const MEASURES_FIELD = '[Measures]';

export type ShownTotals = 'off' | 'on' | 'rows' | 'columns';

export interface PivotGridOptions {
  type: 'compact' | 'classic' | 'flat';
  /** Where the pivot table shows subtotals. */
  showTotals: ShownTotals;
  showGrandTotals: ShownTotals;
}

/** A name and an aggregation identify a metric: a table can show hours as a sum and as an average. */
export interface MetricKey {
  uniqueName: string;
  /** "none" or `undefined` for calculated metrics. */
  aggregation?: string;
}

/** A filter's condition with its value, such as `{ greater: 5 }`. A range has a list of two values. */
export type PivotFilterQuery = Readonly<Record<string, unknown>>;

/** The filter of a single field. Without any of these properties, the field isn't filtered. */
export interface PivotFieldFilter {
  /** The only values of the field that are shown, such as some cost centers. An empty list hides all. */
  members?: string[];
  exclude?: string[];
  /** The filter's condition for the field's values or, with `measure`, for this metric of each value. */
  query?: PivotFilterQuery;
  measure?: MetricKey;
  /**
   * Set if the client shows only the field's largest values, such as 20 cost centers, to keep a chart
   * readable. The others still count in totals and percentages.
   */
  isLimit?: boolean;
}

export interface PivotSliceField {
  uniqueName: string;
  name?: string;
  caption?: string;
  filter?: PivotFieldFilter;
  sort?: PivotSort;
}

export type PivotSort = 'asc' | 'desc' | 'unsorted';

export interface PivotSliceMeasure extends MetricKey {
  name?: string;
  caption?: string;
  grandTotalCaption?: string;
  /** `false` if the metric is stored with the table or chart, but isn't shown. */
  active?: boolean;
  /** The name of the metric's format. By default, this is the metric's unique name. */
  format?: string;
  /** The metric's own format, as charts store it. */
  formatSettings?: MetricFormat;
  formula?: string;
  /** Whether the formula is calculated for each row, and the results are added up. */
  individual?: boolean;
  availableAggregations?: string[];
  availableAggregationsCaptions?: string[];
}

/** Which fields and metrics a pivot table or chart shows, and where. */
export interface PivotSlice {
  rows?: PivotSliceField[];
  columns?: PivotSliceField[];
  measures?: PivotSliceMeasure[];
  reportFilters?: PivotSliceField[];
  /** The expanded groups of the table's rows and columns. Charts ignore this setting. */
  expands?: Readonly<Record<string, unknown>>;
  sorting?: Readonly<Record<string, unknown>>;
}

export type MetricFormatType = 'NUMBER' | 'MONEY' | 'PERCENT' | 'TIME' | 'EMPTY';

/** The number format of a metric. Missing settings follow the user's preferences. */
export interface MetricFormat {
  /** The name by which metrics refer to the format. */
  name?: string;
  type?: MetricFormatType;
  /** If set, separators, currency and decimal hours follow the user's preferences, and aren't stored. */
  isUseCompDefaults?: boolean;
  textAlign?: string;
  /** An apostrophe is stored as "&#39;". */
  thousandsSeparator?: string;
  decimalSeparator?: string;
  /** -1 shows as many decimal places as the value has, up to `maxDecimalPlaces`. */
  decimalPlaces?: number;
  maxDecimalPlaces?: number;
  currencySymbol?: string;
  /** A pattern such as "$1", in which "$" stands for the currency, and "1" for the number. */
  positiveCurrencyFormat?: string;
  negativeCurrencyFormat?: string;
  /** A pattern such as "(1)" for negative numbers. "1" stands for the number without its minus. */
  negativeNumberFormat?: string;
  /** The text for a missing number. */
  nullValue?: string;
  isPercent?: boolean;
  /** Whether hours are written as 7.50 instead of 7:30. */
  isTimeDecimal?: boolean;
}

/** Formats the cells of the pivot explorer's table whose value meets the condition. */
export interface PivotCondition {
  /** The table sets the id of each new condition. */
  id?: number | string;
  /** A formula about the cell's value, such as "#value > 8". */
  formula: string;
  /** The unique name of the metric to which the condition applies. An empty text means all metrics. */
  measure: string;
  /** Without an aggregation, the condition applies to all metrics of the field. */
  aggregation?: string;
  format: {
    backgroundColor?: string;
    color?: string;
    fontFamily?: string;
    fontSize?: string;
  };
}

/** The pivot explorer's table as it is saved with a view of the report. */
export interface SavedTableView {
  grid?: PivotGridOptions;
  slice?: PivotSlice;
  conditions?: PivotCondition[];
  formats?: (MetricFormat | null)[];
  /** The table's height, in steps of 50 px that are added to a base of 100 px. */
  contentHeight?: number;
}

/** The options of a table that has never been saved. */
export const DEFAULT_GRID_OPTIONS: Readonly<PivotGridOptions> = {
  type: 'compact',
  showTotals: 'on',
  showGrandTotals: 'on',
};

/** Flat tables are no longer offered. They open as compact tables with all totals. */
export const readGridOptions = (grid?: PivotGridOptions | null): PivotGridOptions =>
  !grid || grid.type === 'flat'
    ? { ...DEFAULT_GRID_OPTIONS }
    : { ...DEFAULT_GRID_OPTIONS, ...grid };
