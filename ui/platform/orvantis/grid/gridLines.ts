import { type AxisPlace, findAbove, TOTAL_PLACE } from '../engine/axis';
import { type AxisLine, listLines } from '../engine/folding';
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import { eachGroup, hasTotals, type LineRange } from './lineGroups';

/** A row of the pivot table. */
export interface GridLine {
  /** What the row shows: a field's value, a metric of a value above, group totals or the grand total. */
  kind: 'member' | 'metric' | 'total' | 'grandTotal';
  place: AxisPlace;
  /** The metric of the row's values, if metrics are laid out as rows. */
  metric?: DrawnMetric;
  hasValues: boolean;
  /** How many levels the row's header is indented. */
  depth: number;
  /** Whether the row's group is expanded, or `undefined` if it has nothing to expand. */
  isOpen?: boolean;
  /** In the classic layout: the first header column whose text isn't in a row above already. */
  firstHead?: number;
}

/** Whether two lines result in the same row of the table, apart from the arrow that expands the row. */
export const isSameLine = (line: GridLine, other: GridLine) =>
  line.place.group === other.place.group &&
  line.place.level === other.place.level &&
  line.kind === other.kind &&
  line.metric === other.metric &&
  (line.isOpen === other.isOpen || line.firstHead === undefined) &&
  line.hasValues === other.hasValues &&
  line.firstHead === other.firstHead;

/** Whether several metrics are laid out as rows, so that each one has its own row. */
const hasMetricLines = ({ metrics, metricsPlace }: TableDrawing) =>
  metricsPlace.axis === 'rows' && metrics.length > 1;

/** The header columns of the classic layout: one for each field, and one for metrics laid out as rows. */
export function listHeadColumns(drawing: TableDrawing): ('metric' | number)[] {
  const levels = drawing.fields.rows.map((_, index) => index + 1);
  if (!hasMetricLines(drawing)) return levels;
  const { level } = drawing.metricsPlace;
  return [...levels.slice(0, level), 'metric', ...levels.slice(level)];
}

/**
 * The group that a row header expands and collapses. In the classic layout, this may be an outer group that
 * begins in the same row. `undefined` if there is nothing to expand.
 */
export function getHeadPlace(drawing: TableDrawing, line: GridLine, head: number) {
  const { place, isOpen, kind } = line;
  const level = drawing.grid.type === 'classic' ? listHeadColumns(drawing)[head] : place.level;
  if (typeof level !== 'number' || kind !== 'member') return undefined;
  if (level < place.level) return findAbove(drawing.table.rows, place, level);
  return isOpen === undefined ? undefined : place;
}

/** The visible rows, without those in collapsed groups and without the grand total. */
export function listGridLines(drawing: TableDrawing): GridLine[] {
  const lines = listLines(drawing.table.rows, drawing.folding.rows);
  if (drawing.fields.rows.length === 0) return listTotals(drawing, 'metric');
  return drawing.grid.type === 'classic'
    ? listClassicLines(drawing, lines)
    : listCompactLines(drawing, lines);
}

export function listGrandTotals(drawing: TableDrawing): GridLine[] {
  const { fields, table, grid } = drawing;
  const isEmpty = table.rows[1]?.order.length === 0;
  if (!fields.rows.length || isEmpty || !hasTotals(grid.showGrandTotals, 'rows')) return [];
  return listTotals(drawing, 'grandTotal');
}

function listTotals(drawing: TableDrawing, kind: GridLine['kind']): GridLine[] {
  if (!drawing.metrics.length) return [];
  const metrics = hasMetricLines(drawing) ? drawing.metrics : [undefined];
  return metrics.map((metric) => {
    return { kind, place: TOTAL_PLACE, metric, hasValues: true, depth: 0 };
  });
}

/** In the compact layout, a group's totals are in the group's own row. */
function listCompactLines(drawing: TableDrawing, lines: readonly AxisLine[]) {
  const { metrics, metricsPlace, grid } = drawing;
  const hasSubtotals = hasTotals(grid.showTotals, 'rows');
  const isBelow = hasMetricLines(drawing);
  const all = { from: 0, to: lines.length };
  const result: GridLine[] = [];
  const addLines = (range: LineRange, depth: number, metric?: DrawnMetric) => {
    const hasOwnValues = !isBelow || Boolean(metric);
    eachGroup(lines, range, (place, inside) => {
      const { isOpen, level } = place;
      const hasSums = !isOpen || hasSubtotals;
      const hasValues = hasOwnValues && hasSums;
      result.push({ kind: 'member', place, metric, hasValues, depth, isOpen });
      if (hasOwnValues) {
        addLines(inside, depth + 1, metric);
        return;
      }
      const isSplitHere = isOpen && level === metricsPlace.level;
      for (const own of isSplitHere || hasSums ? metrics : []) {
        const inner = depth + 1;
        result.push({ kind: 'metric', place, metric: own, hasValues: hasSums, depth: inner });
        if (isSplitHere) addLines(inside, inner + 1, own);
      }
      if (!isSplitHere) addLines(inside, depth + 1);
    });
  };
  if (!isBelow || metricsPlace.level > 0) {
    addLines(all, 0);
    return result;
  }
  for (const metric of metrics) {
    result.push({ kind: 'metric', place: TOTAL_PLACE, metric, hasValues: false, depth: 0 });
    addLines(all, 1, metric);
  }
  return result;
}

/** In the classic layout, each field has its own column. Expanded groups end with a row for their totals. */
function listClassicLines(drawing: TableDrawing, lines: readonly AxisLine[]) {
  const { metrics, metricsPlace, grid } = drawing;
  const hasSubtotals = hasTotals(grid.showTotals, 'rows');
  const heads = listHeadColumns(drawing);
  const metricHead = heads.indexOf('metric');
  const all = { from: 0, to: lines.length };
  const result: GridLine[] = [];
  let unwritten: number | undefined;
  const add = (line: Omit<GridLine, 'depth' | 'hasValues'>, head: number) => {
    result.push({ ...line, hasValues: true, depth: 0, firstHead: unwritten ?? head });
    unwritten = undefined;
  };
  const begin = (head: number) => {
    unwritten ??= head;
  };
  /** Adds a row for each metric, if metrics are laid out below this level. */
  const addAll = (line: Omit<GridLine, 'depth' | 'hasValues'>, head: number) => {
    if (metricHead < 0 || line.metric) {
      add(line, head);
      return;
    }
    for (const [index, metric] of metrics.entries()) {
      add({ ...line, metric }, index ? metricHead : head);
    }
  };
  const addLines = (range: LineRange, metric?: DrawnMetric) => {
    eachGroup(lines, range, (place, inside) => {
      const { isOpen, level } = place;
      const head = heads.indexOf(level);
      if (!isOpen) {
        addAll({ kind: 'member', place, metric, isOpen }, head);
        return;
      }
      begin(head);
      if (metricHead < 0 || metric || level !== metricsPlace.level) addLines(inside, metric);
      else addMetrics(inside);
      if (hasSubtotals) addAll({ kind: 'total', place, metric }, head);
    });
  };
  const addMetrics = (range: LineRange) => {
    for (const metric of metrics) {
      begin(metricHead);
      addLines(range, metric);
    }
  };
  if (metricHead === 0) addMetrics(all);
  else addLines(all);
  return result;
}
