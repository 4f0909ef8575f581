import type {
  MetricKey,
  PivotCondition,
  PivotGridOptions,
  PivotSort,
} from '../contract/tableRecords';
import type { AxisPlace } from '../engine/axis';
import type { AxisFolding } from '../engine/folding';
import type { PivotTable, ValueSorts } from '../engine/PivotTable';
import type { ValueFormat } from '../formats/formatServices';

export type PivotAxis = 'rows' | 'columns';

/** A field whose values are the table's headers. The first field of each axis has level 1. */
export interface DrawnField {
  uniqueName: string;
  caption: string;
  sort: PivotSort;
  isFiltered: boolean;
}

export interface DrawnMetric extends MetricKey {
  /** The name that the user has given to the metric, or a default such as "Sum of hours". */
  caption: string;
  grandTotalCaption: string;
  /** The format of the metric's values, and their alignment within the cells. */
  format: ValueFormat;
  /** The reason why all cells of the metric are empty. */
  error?: string;
}

export interface DrawnCell {
  /** NaN if the cell is empty. */
  value: number;
  text: string;
  /** The format of the last formatting condition that the cell meets. */
  format?: PivotCondition['format'];
}

/** The state of the table at one time. Each change creates a new object, and this one stays the same. */
export interface TableDrawing {
  /** The sorted and filtered rows, columns and values. `listLines` leaves out those in collapsed groups. */
  table: PivotTable;
  folding: Record<PivotAxis, AxisFolding>;
  sorting: ValueSorts;
  fields: Record<PivotAxis, DrawnField[]>;
  /** The visible metrics in their order. */
  metrics: DrawnMetric[];
  /** The axis on which the metrics are laid out, and the number of this axis' fields before them. */
  metricsPlace: { axis: PivotAxis; level: number };
  grid: PivotGridOptions;
  isReadOnly: boolean;
  /** The text that the table shows for a value of a field, such as a cost center. */
  getMemberText(axis: PivotAxis, place: AxisPlace): string;
  /** Stays the same function while groups are only expanded or collapsed. */
  getCell(metric: DrawnMetric, row: AxisPlace, column: AxisPlace): DrawnCell;
  /** Reads the rows of the report on request, as all of them may be behind a single cell. */
  getRowsBehind(row: AxisPlace, column: AxisPlace): RowsBehind;
}

/** The rows of the report from which one number of the pivot table is calculated. */
export interface RowsBehind {
  columns: { uniqueName: string; caption: string; isNumeric: boolean }[];
  rowCount: number;
  getText(row: number, column: number): string;
}

/** The part of the pivot table's model that the grid uses to render the table. */
export interface DrawnTable {
  /** What the grid renders: the same object until the table changes, `undefined` before it has loaded. */
  getDrawing: () => TableDrawing | undefined;
  /** Calls `onChange` once for all changes that happen together. Returns a function that unsubscribes. */
  subscribe: (onChange: () => void) => () => void;
  toggleGroup(axis: PivotAxis, place: AxisPlace): void;
  setAllOpen(axis: PivotAxis, isOpen: boolean): void;
  /**
   * Sorts the rows of each group by a column (if `axis` is "rows"), or the columns by a row. Without a
   * direction, they are sorted by their headers again.
   */
  sortBy(axis: PivotAxis, metric: MetricKey, at: AxisPlace, direction?: 'asc' | 'desc'): void;
}
