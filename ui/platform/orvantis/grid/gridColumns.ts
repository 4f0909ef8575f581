import { type AxisPlace, TOTAL_PLACE } from '../engine/axis';
import { listLines } from '../engine/folding';
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import { eachGroup, hasTotals, type LineRange } from './lineGroups';

/** A column of values. */
export interface GridColumn {
  place: AxisPlace;
  /** Absent where each line has a metric of its own, or nobody has chosen one. */
  metric?: DrawnMetric;
  /** Of a group that is open, or of the whole table. */
  isTotal?: boolean;
}

/** A cell of the head, above one or more columns of values. */
export interface ColumnHead {
  kind: 'member' | 'metric' | 'total' | 'grandTotal';
  place: AxisPlace;
  metric?: DrawnMetric;
  /** Absent where there is nothing to open. */
  isOpen?: boolean;
  row: number;
  rowSpan: number;
  column: number;
  colSpan: number;
}

export interface GridColumns {
  columns: GridColumn[];
  heads: ColumnHead[];
  rowCount: number;
}

/** Several metrics side by side have heads of their own. */
const hasMetricColumns = ({ metrics, metricsPlace }: TableDrawing) =>
  metricsPlace.axis === 'columns' && metrics.length > 1;

/** The one that all columns have in common, unless each line has its own. */
export const getCommonMetric = ({ metrics }: TableDrawing) =>
  metrics.length === 1 ? metrics[0] : undefined;

/** The columns that aren't folded away, and the heads above them. */
export function listGridColumns(drawing: TableDrawing): GridColumns {
  const { table, folding, fields, grid, metrics, metricsPlace } = drawing;
  const lines = listLines(table.columns, folding.columns);
  const isSplit = hasMetricColumns(drawing);
  const common = getCommonMetric(drawing);
  const hasSubtotals = hasTotals(grid.showTotals, 'columns');
  const columns: GridColumn[] = [];
  const heads: ColumnHead[] = [];
  /** In the last row of the head. */
  const atEnd = new Set<ColumnHead>();

  const addHead = (head: Omit<ColumnHead, 'rowSpan' | 'column' | 'colSpan'>, fill: () => void) => {
    const column = columns.length;
    const whole: ColumnHead = { ...head, column, rowSpan: 1, colSpan: 1 };
    heads.push(whole);
    fill();
    whole.colSpan = columns.length - column;
    return whole;
  };
  /** The columns of a place that isn't open, or of its totals. */
  const addPlace = (
    head: Pick<ColumnHead, 'kind' | 'place' | 'metric' | 'isOpen' | 'row'>,
    isTotal?: boolean,
  ) => {
    const { place, row, metric } = head;
    if (!isSplit || metric) {
      addHead(head, () => columns.push({ place, metric: metric ?? common, isTotal }));
      return;
    }
    addHead(head, () => {
      for (const own of metrics) {
        const cell = { kind: 'metric' as const, place, metric: own, row: row + 1 };
        atEnd.add(addHead(cell, () => columns.push({ place, metric: own, isTotal })));
      }
    });
  };
  const addMetrics = (place: AxisPlace, range: LineRange, row: number) => {
    for (const metric of metrics) {
      addHead({ kind: 'metric', place, metric, row }, () => addLines(range, row + 1, metric));
    }
  };
  const addLines = (range: LineRange, row: number, metric?: DrawnMetric) => {
    eachGroup(lines, range, (place, inside) => {
      const { isOpen, level } = place;
      const head = { kind: 'member' as const, place, metric, isOpen, row };
      if (!isOpen) {
        addPlace(head);
        return;
      }
      const isSplitHere = isSplit && !metric && level === metricsPlace.level;
      addHead(head, () => {
        if (isSplitHere) addMetrics(place, inside, row + 1);
        else addLines(inside, row + 1, metric);
        if (hasSubtotals) addPlace({ kind: 'total', place, metric, row: row + 1 }, true);
      });
    });
  };

  const all = { from: 0, to: lines.length };
  const isAcross = fields.columns.length > 0;
  if (isSplit && isAcross && metricsPlace.level === 0) addMetrics(TOTAL_PLACE, all, 0);
  else addLines(all, 0);
  if (isAcross ? lines.length > 0 && hasTotals(grid.showGrandTotals, 'columns') : metrics.length) {
    const kind = isAcross ? ('grandTotal' as const) : ('metric' as const);
    for (const metric of isSplit ? metrics : [common]) {
      addPlace({ kind, place: TOTAL_PLACE, metric, row: 0 }, isAcross);
    }
  }

  const rowsAbove = Math.max(0, ...heads.map((head) => (atEnd.has(head) ? 0 : head.row + 1)));
  const rowCount = rowsAbove + (atEnd.size ? 1 : 0);
  for (const head of heads) {
    if (atEnd.has(head)) head.row = rowCount - 1;
  }
  stretchHeads(heads, rowCount);
  return { columns, heads, rowCount };
}

/** Each reaches down to the next one below it, or to the end. */
function stretchHeads(heads: readonly ColumnHead[], rowCount: number) {
  const ends = new Map<number, number>();
  for (const head of [...heads].sort((a, b) => b.row - a.row)) {
    head.rowSpan = (ends.get(head.column) ?? rowCount) - head.row;
    ends.set(head.column, head.row);
  }
}
