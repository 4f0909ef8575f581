import { type AxisPlace, TOTAL_PLACE } from '../engine/axis';
import { listLines } from '../engine/folding';
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import { eachGroup, hasTotals, type LineRange } from './lineGroups';

/** A column of values in the pivot table. */
export interface GridColumn {
  place: AxisPlace;
  /** `undefined` if each row has its own metric, or if the table has no metrics. */
  metric?: DrawnMetric;
  /** Whether the column contains the totals of an expanded group, or of the whole table. */
  isTotal?: boolean;
}

/** A header cell above one or more columns of values. */
export interface ColumnHead {
  kind: 'member' | 'metric' | 'total' | 'grandTotal';
  place: AxisPlace;
  metric?: DrawnMetric;
  /** Whether the columns' group is expanded, or `undefined` if it has nothing to expand. */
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

/** Whether several metrics are next to each other, so that each one needs its own header. */
const hasMetricColumns = ({ metrics, metricsPlace }: TableDrawing) =>
  metricsPlace.axis === 'columns' && metrics.length > 1;

/** The metric of the whole table, if there is only one. */
export const getCommonMetric = ({ metrics }: TableDrawing) =>
  metrics.length === 1 ? metrics[0] : undefined;

/** The visible columns, without those in collapsed groups, and the header cells above them. */
export function listGridColumns(drawing: TableDrawing): GridColumns {
  const { table, folding, fields, grid, metrics, metricsPlace } = drawing;
  const lines = listLines(table.columns, folding.columns);
  const isSplit = hasMetricColumns(drawing);
  const common = getCommonMetric(drawing);
  const hasSubtotals = hasTotals(grid.showTotals, 'columns');
  const columns: GridColumn[] = [];
  const heads: ColumnHead[] = [];
  /** The cells in the last row of the header. */
  const atEnd = new Set<ColumnHead>();

  const addHead = (head: Omit<ColumnHead, 'rowSpan' | 'column' | 'colSpan'>, fill: () => void) => {
    const column = columns.length;
    const whole: ColumnHead = { ...head, column, rowSpan: 1, colSpan: 1 };
    heads.push(whole);
    fill();
    whole.colSpan = columns.length - column;
    return whole;
  };
  /** Adds the columns of a collapsed group, or the totals of an expanded one. */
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

/** Extends each header cell down to the next cell below it, or to the end of the header. */
function stretchHeads(heads: readonly ColumnHead[], rowCount: number) {
  const ends = new Map<number, number>();
  for (const head of [...heads].sort((a, b) => b.row - a.row)) {
    head.rowSpan = (ends.get(head.column) ?? rowCount) - head.row;
    ends.set(head.column, head.row);
  }
}
