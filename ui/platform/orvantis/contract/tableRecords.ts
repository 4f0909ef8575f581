/** Stands among rows or columns where the metrics are laid out, and is no field. */
export const MEASURES_FIELD = '[Measures]';

export type ShownTotals = 'off' | 'on' | 'rows' | 'columns';

export interface PivotGridOptions {
  type: 'compact' | 'classic' | 'flat';
  /** Subtotals. */
  showTotals: ShownTotals;
  showGrandTotals: ShownTotals;
}

/** A metric is told by both: hours can stand in a table as their sum and as their average. */
export interface MetricKey {
  uniqueName: string;
  /** Calculated metrics have "none", or nothing. */
  aggregation?: string;
}

/** One condition by its id. Those between two values have a list of both. */
export type PivotFilterQuery = Readonly<Record<string, unknown>>;

/** Of one field. Without any of these it isn't filtered. */
export interface PivotFieldFilter {
  /** Only these are shown; an empty list shows nobody. */
  members?: string[];
  exclude?: string[];
  /** On the field's own values or, with `measure`, on that metric of each member. */
  query?: PivotFilterQuery;
  measure?: MetricKey;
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
  /** False while it is in the slice, but not shown. */
  active?: boolean;
  /** The name of its format; without one, its unique name counts. */
  format?: string;
  /** A format of its own, as charts have it. */
  formatSettings?: MetricFormat;
  formula?: string;
  /** The formula runs on each row, and the results are added. */
  individual?: boolean;
  availableAggregations?: string[];
  availableAggregationsCaptions?: string[];
}

/** Which fields and metrics are shown, and where. */
export interface PivotSlice {
  rows?: PivotSliceField[];
  columns?: PivotSliceField[];
  measures?: PivotSliceMeasure[];
  reportFilters?: PivotSliceField[];
  /** What is unfolded, and by what rows and columns are sorted. Only the table reads them. */
  expands?: Readonly<Record<string, unknown>>;
  sorting?: Readonly<Record<string, unknown>>;
}

export type MetricFormatType = 'NUMBER' | 'MONEY' | 'PERCENT' | 'TIME' | 'EMPTY';

/** How the values of a metric are written. What is left out is as the user has it. */
export interface MetricFormat {
  /** By which a metric finds it. */
  name?: string;
  type?: MetricFormatType;
  /** Separators, currency and decimal hours are the user's, and aren't stored. */
  isUseCompDefaults?: boolean;
  textAlign?: string;
  /** An apostrophe is stored as "&#39;". */
  thousandsSeparator?: string;
  decimalSeparator?: string;
  /** -1 shows as many as the value has, up to `maxDecimalPlaces`. */
  decimalPlaces?: number;
  maxDecimalPlaces?: number;
  currencySymbol?: string;
  /** "$" stands for the currency, "1" for the number. */
  positiveCurrencyFormat?: string;
  negativeCurrencyFormat?: string;
  /** "1" stands for the number without its minus. */
  negativeNumberFormat?: string;
  /** Written where there is no number. */
  nullValue?: string;
  isPercent?: boolean;
  /** 7.50 instead of 7:30. */
  isTimeDecimal?: boolean;
}

/** Colours the cells whose value meets it. */
export interface PivotCondition {
  /** The table gives one to each new condition. */
  id?: number | string;
  /** Over the cell's value, such as "#value > 8". */
  formula: string;
  /** The metric's unique name; an empty text means all. */
  measure: string;
  /** Without one it is about all metrics of the field. */
  aggregation?: string;
  format: {
    backgroundColor?: string;
    color?: string;
    fontFamily?: string;
    fontSize?: string;
  };
}

/** A table as it is saved with its view. */
export interface SavedTableView {
  grid?: PivotGridOptions;
  slice?: PivotSlice;
  conditions?: PivotCondition[];
  formats?: (MetricFormat | null)[];
  /** In steps, not in pixels. */
  contentHeight?: number;
}

/** Of a table that nobody has laid out yet. */
export const DEFAULT_GRID_OPTIONS: Readonly<PivotGridOptions> = {
  type: 'compact',
  showTotals: 'on',
  showGrandTotals: 'on',
};

/** Flat tables were offered once. They open as a compact one, with all totals. */
export const readGridOptions = (grid?: PivotGridOptions | null): PivotGridOptions =>
  !grid || grid.type === 'flat'
    ? { ...DEFAULT_GRID_OPTIONS }
    : { ...DEFAULT_GRID_OPTIONS, ...grid };
