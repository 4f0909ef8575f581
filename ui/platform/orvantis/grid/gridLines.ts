import { type AxisPlace, TOTAL_PLACE } from '../engine/axis';
import { type AxisLine, listLines } from '../engine/folding';
import type { DrawnMetric, TableDrawing } from '../table/DrawnTable';
import { eachGroup, hasTotals, type LineRange } from './lineGroups';

/** A row of the grid. */
export interface GridLine {
  /**
   * A member, a metric of the member above it, the total below an open group, or that of the whole table.
   */
  kind: 'member' | 'metric' | 'total' | 'grandTotal';
  place: AxisPlace;
  /** The one whose values it has, where metrics are laid out as lines. */
  metric?: DrawnMetric;
  hasValues: boolean;
  /** How far it is indented. */
  depth: number;
  /** Absent where there is nothing to open. */
  isOpen?: boolean;
  /** In the classic layout: the first of its heads that weren't written above it. */
  firstHead?: number;
}

/** A line whose row differs at most by its arrow. */
export const isSameLine = (line: GridLine, other: GridLine) =>
  line.place.group === other.place.group &&
  line.place.level === other.place.level &&
  line.kind === other.kind &&
  line.metric === other.metric &&
  (line.isOpen === other.isOpen || line.firstHead === undefined) &&
  line.hasValues === other.hasValues &&
  line.firstHead === other.firstHead;

/** Several metrics that are laid out among the rows take a line each. */
const hasMetricLines = ({ metrics, metricsPlace }: TableDrawing) =>
  metricsPlace.axis === 'rows' && metrics.length > 1;

/** The head columns of the classic layout: a field each, and one for metrics where these are lines. */
export function listHeadColumns(drawing: TableDrawing): ('metric' | number)[] {
  const levels = drawing.fields.rows.map((_, index) => index + 1);
  if (!hasMetricLines(drawing)) return levels;
  const { level } = drawing.metricsPlace;
  return [...levels.slice(0, level), 'metric', ...levels.slice(level)];
}

/**
 * The group that a head of a line opens and closes: in the classic layout also one around it, which
 * begins there. Nothing where there is nothing to open.
 */
export function getHeadPlace(drawing: TableDrawing, line: GridLine, head: number) {
  const { place, isOpen, kind } = line;
  const level = drawing.grid.type === 'classic' ? listHeadColumns(drawing)[head] : place.level;
  if (typeof level !== 'number' || kind !== 'member') return undefined;
  if (level < place.level) return findAbove(drawing.table.rows, place, level);
  return isOpen === undefined ? undefined : place;
}

/** The group of an outer level in which a place stands. */
export function findAbove(
  levels: readonly { parents: Int32Array }[],
  { level, group }: AxisPlace,
  outer: number,
) {
  let found = group;
  for (let at = level; at > outer; at--) found = levels[at]!.parents[found]!;
  return { level: outer, group: found };
}

/** The lines that aren't folded away, without those of the whole table's total. */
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

/** A group's totals stand in its own line. */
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

/** Each field has a column of its own; an open group begins in its first line, and ends with its totals. */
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
  /** With a line for each metric, if they are laid out below this level. */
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
