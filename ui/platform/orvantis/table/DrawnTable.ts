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

/** A field whose members stand in the heads; level 1 of its axis is the first. */
export interface DrawnField {
  uniqueName: string;
  caption: string;
  sort: PivotSort;
  isFiltered: boolean;
}

export interface DrawnMetric extends MetricKey {
  /** "Sum of hours", if nobody gave it another name. */
  caption: string;
  grandTotalCaption: string;
  /** How its values are written, and on which side of the cell they stand. */
  format: ValueFormat;
  /** Why all its cells are empty. */
  error?: string;
}

export interface DrawnCell {
  /** NaN if it is empty. */
  value: number;
  text: string;
  /** The colours of the last condition that it meets. */
  format?: PivotCondition['format'];
}

/** The table at one moment. Another change makes another drawing; this one stays as it is. */
export interface TableDrawing {
  /** Lines, columns and values, all sorted and filtered. See `listLines` for what isn't folded. */
  table: PivotTable;
  folding: Record<PivotAxis, AxisFolding>;
  sorting: ValueSorts;
  fields: Record<PivotAxis, DrawnField[]>;
  /** Those that are shown, in their order. */
  metrics: DrawnMetric[];
  /** On which axis the metrics are laid out, and how many of its fields stand before them. */
  metricsPlace: { axis: PivotAxis; level: number };
  grid: PivotGridOptions;
  isReadOnly: boolean;
  /** A member as the user reads it. */
  getMemberText(axis: PivotAxis, place: AxisPlace): string;
  /** The same function for as long as only the folding changes. */
  getCell(metric: DrawnMetric, row: AxisPlace, column: AxisPlace): DrawnCell;
  /** Read when somebody asks for them, as there may be all. */
  getRowsBehind(row: AxisPlace, column: AxisPlace): RowsBehind;
}

/** The rows of the report behind one number. */
export interface RowsBehind {
  columns: { uniqueName: string; caption: string; isNumeric: boolean }[];
  rowCount: number;
  getText(row: number, column: number): string;
}

/** What the grid reads of the explorer's table, and what it can do with it. */
export interface DrawnTable {
  /** The same one until something changes; nothing before there is a table. */
  getDrawing: () => TableDrawing | undefined;
  /** Called after each change, once for all that happen together. Returns what ends it. */
  subscribe: (onChange: () => void) => () => void;
  /** Opens or closes a group. */
  toggleGroup(axis: PivotAxis, place: AxisPlace): void;
  setAllOpen(axis: PivotAxis, isOpen: boolean): void;
  /**
   * Sorts the lines of each group by a column (`axis` is "rows") or the columns by a line. Without a
   * direction they go back to the order of their members.
   */
  sortBy(axis: PivotAxis, metric: MetricKey, at: AxisPlace, direction?: 'asc' | 'desc'): void;
}
