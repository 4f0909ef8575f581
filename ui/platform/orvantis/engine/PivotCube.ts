import type { MetricKey, PivotSliceMeasure } from '../contract/tableRecords';
import {
  addUp,
  aggregate,
  type CellSums,
  finishSums,
  mergeSums,
  sumColumn,
  trimRest,
} from './aggregate';
import { type AxisLevel, type AxisPlace, findAbove, sortByKey, TOTAL_PLACE } from './axis';
import { evaluateFormula } from './evaluateFormula';
import type { PivotFormulas } from './formulas';
import { groupPairs, type PairGroups } from './groupPairs';
import type { PivotColumn, PivotData } from './PivotData';

/** The groups that add up to 100%: all groups, the group itself, or the groups of its parent. */
type Whole = 'all' | 'same' | 'parent';

/** For each percentage, which groups of the rows and of the columns add up to 100%. */
const SHARES: Record<string, { rows: Whole; columns: Whole }> = {
  percent: { rows: 'all', columns: 'all' },
  percentofcolumn: { rows: 'all', columns: 'same' },
  percentofrow: { rows: 'same', columns: 'all' },
  percentofparentrowtotal: { rows: 'parent', columns: 'same' },
  percentofparentcolumntotal: { rows: 'same', columns: 'parent' },
};

type Step = (sum: number, before: number, total: number) => number;

const subtract: Step = (sum, before) => sum - before;
const compareShare: Step = (sum, before) => (100 * (sum - before)) / Math.abs(before);
const takeTotal: Step = (_sum, _before, total) => total;

/** Aggregations that combine each group with the previous one, down a column or along a row. */
const STEPS: Record<string, { isDown: boolean; step: Step }> = {
  differenceofcolumn: { isDown: true, step: subtract },
  differenceofrow: { isDown: false, step: subtract },
  '%differenceofcolumn': { isDown: true, step: compareShare },
  '%differenceofrow': { isDown: false, step: compareShare },
  runningtotalsofcolumn: { isDown: true, step: takeTotal },
  runningtotalsofrow: { isDown: false, step: takeTotal },
};

/** The sums of a column of the report, for the cells of a row level and a column level. */
interface KnownSums extends CellSums {
  column: PivotColumn;
  rowLevel: number;
  columnLevel: number;
}

/**
 * The values of the table's cells. They are calculated from the report's rows, and only for cells that have
 * rows: for a whole group level of rows and of columns at once, when one of its cells is first requested.
 */
export class PivotCube {
  private readonly cells = new Map<string, PairGroups>();
  private readonly values = new Map<string, Float64Array>();
  private readonly knownSums: KnownSums[] = [];
  /** The results of formulas that are calculated for each of the report's rows. */
  private readonly rowResults = new Map<string, Float64Array>();

  constructor(
    private readonly data: PivotData,
    private readonly dataRows: Int32Array,
    private readonly rows: readonly AxisLevel[],
    private readonly columns: readonly AxisLevel[],
    private readonly formulas: PivotFormulas,
  ) {}

  /** NaN for an empty cell. */
  getValue(metric: MetricKey, row: AxisPlace, column: AxisPlace) {
    return this.getReader(metric, row.level, column.level)(row.group, column.group);
  }

  /** Returns a function that reads a metric in many cells of one row level and one column level. */
  getReader(metric: MetricKey, rowLevel: number, columnLevel: number) {
    const { find } = this.getCells(rowLevel, columnLevel);
    const values = this.getValues(metric, rowLevel, columnLevel);
    return (rowGroup: number, columnGroup: number) =>
      values[find(rowGroup, columnGroup)] ?? Number.NaN;
  }

  /** The indexes of the report's rows behind a cell. */
  listDataRows(row: AxisPlace, column: AxisPlace) {
    const { rowGroups } = this.rows[row.level]!;
    const { rowGroups: columnGroups } = this.columns[column.level]!;
    return this.dataRows.filter(
      (_, i) => rowGroups[i] === row.group && columnGroups[i] === column.group,
    );
  }

  /** Returns the cells of two levels: the groups of their rows (`firsts`) and columns (`seconds`). */
  getCells(rowLevel: number, columnLevel: number) {
    return remember(this.cells, `${rowLevel} ${columnLevel}`, () => {
      const { rowGroups, order } = this.rows[rowLevel]!;
      const across = this.columns[columnLevel]!;
      return groupPairs(rowGroups, across.rowGroups, order.length, across.order.length);
    });
  }

  /** The metric's value for each cell that `getCells` returns. */
  getValues(metric: MetricKey, rowLevel: number, columnLevel: number): Float64Array {
    const key = `${rowLevel} ${columnLevel} ${metric.aggregation} ${metric.uniqueName}`;
    return remember(this.values, key, () => this.computeValues(metric, rowLevel, columnLevel));
  }

  private computeValues(metric: MetricKey, rowLevel: number, columnLevel: number) {
    const { uniqueName, aggregation = 'sum' } = metric;
    const definition = this.formulas.find(uniqueName);
    if (definition) return this.computeFormula(definition, rowLevel, columnLevel);
    const sum = { uniqueName, aggregation: 'sum' };
    if (SHARES[aggregation]) return this.computeShares(sum, aggregation, rowLevel, columnLevel);
    if (STEPS[aggregation]) return this.computeSteps(sum, aggregation, rowLevel, columnLevel);
    if (aggregation === 'index') return this.computeIndex(sum, rowLevel, columnLevel);
    return this.aggregateRows(this.data.getColumn(uniqueName), aggregation, rowLevel, columnLevel);
  }

  private aggregateRows(
    column: PivotColumn | undefined,
    aggregation: string,
    rowLevel: number,
    columnLevel: number,
  ) {
    const { ids: cells, count: cellCount } = this.getCells(rowLevel, columnLevel);
    const cellRows = { rows: this.dataRows, cells, cellCount };
    if (column && aggregation === 'sum') {
      const sums =
        this.mergeKnownSums(column, rowLevel, columnLevel) ?? sumColumn(column, cellRows);
      this.knownSums.push({ column, rowLevel, columnLevel, ...sums });
      return finishSums(sums, column.getDecimalFactor());
    }
    const values = column && aggregate(aggregation, column, cellRows);
    return values ?? new Float64Array(cellCount).fill(Number.NaN);
  }

  /** Adds up the sums of lower levels, if they are known and far fewer than the report's rows. */
  private mergeKnownSums(column: PivotColumn, rowLevel: number, columnLevel: number) {
    const known = this.knownSums.findLast(
      (one) =>
        one.column === column &&
        one.rowLevel >= rowLevel &&
        one.columnLevel >= columnLevel &&
        one.sums.length < this.dataRows.length / 4,
    );
    if (!known) return undefined;
    const { firsts, seconds } = this.getCells(known.rowLevel, known.columnLevel);
    const { find, count: cellCount } = this.getCells(rowLevel, columnLevel);
    const cells = firsts.map((first, cell) => {
      const row = { level: known.rowLevel, group: first };
      const across = { level: known.columnLevel, group: seconds[cell]! };
      return find(
        findAbove(this.rows, row, rowLevel).group,
        findAbove(this.columns, across, columnLevel).group,
      );
    });
    return mergeSums(known, { cells, cellCount });
  }

  private computeFormula(measure: PivotSliceMeasure, rowLevel: number, columnLevel: number) {
    const { uniqueName, individual } = measure;
    const formula = this.formulas.getFormula(uniqueName);
    if (individual && formula) {
      const results = remember(this.rowResults, uniqueName, () =>
        new Float64Array(this.dataRows.length).map((_, i) =>
          this.computeRow({ uniqueName }, this.dataRows[i]!),
        ),
      );
      const { ids: cells, count: cellCount } = this.getCells(rowLevel, columnLevel);
      return addUp(results, { cells, cellCount });
    }
    const values = new Float64Array(this.getCells(rowLevel, columnLevel).count).fill(Number.NaN);
    if (!formula) return values;
    const parts = new Map<MetricKey, Float64Array>();
    return values.map((_, cell) => {
      const readMetric = (part: MetricKey) =>
        remember(parts, part, () => this.getValues(part, rowLevel, columnLevel))[cell]!;
      return trimRest(evaluateFormula(formula, { readMetric }));
    });
  }

  /** The value of a metric for a single row of the report. */
  private computeRow({ uniqueName, aggregation = 'sum' }: MetricKey, row: number): number {
    if (this.formulas.find(uniqueName)) {
      const formula = this.formulas.getFormula(uniqueName);
      const readMetric = (part: MetricKey) => this.computeRow(part, row);
      return formula ? evaluateFormula(formula, { readMetric }) : Number.NaN;
    }
    const column = this.data.getColumn(uniqueName);
    if (!column) return Number.NaN;
    const code = column.codes[row]!;
    if (aggregation.endsWith('count')) return column.members[code]! === null ? 0 : 1;
    const value = column.getNumbers()[code]!;
    if (Number.isNaN(value)) return value;
    if (SHARES[aggregation]) return 100;
    if (aggregation === 'index') return 1;
    if (aggregation === 'stdevp') return 0;
    return aggregation === 'stdevs' || aggregation.includes('difference') ? Number.NaN : value;
  }

  private computeShares(sum: MetricKey, share: string, rowLevel: number, columnLevel: number) {
    const { firsts, seconds } = this.getCells(rowLevel, columnLevel);
    const ofRows = findWhole(this.rows, rowLevel, SHARES[share]!.rows);
    const ofColumns = findWhole(this.columns, columnLevel, SHARES[share]!.columns);
    const readTotal = this.getReader(sum, ofRows.level, ofColumns.level);
    return this.getValues(sum, rowLevel, columnLevel).map((value, cell) => {
      const total = readTotal(ofRows.getGroup(firsts[cell]!), ofColumns.getGroup(seconds[cell]!));
      return trimRest((100 * value) / total);
    });
  }

  /** Compares a cell with the value to be expected from its row and column. Above 1, the cell is higher. */
  private computeIndex(sum: MetricKey, rowLevel: number, columnLevel: number) {
    const { firsts, seconds } = this.getCells(rowLevel, columnLevel);
    const all = this.getValue(sum, TOTAL_PLACE, TOTAL_PLACE);
    const readRow = this.getReader(sum, rowLevel, 0);
    const readColumn = this.getReader(sum, 0, columnLevel);
    return this.getValues(sum, rowLevel, columnLevel).map((value, cell) =>
      trimRest((value * all) / (readRow(firsts[cell]!, 0) * readColumn(0, seconds[cell]!))),
    );
  }

  /** Differences and running totals follow the order on the screen, and start again in each group. */
  private computeSteps(sum: MetricKey, name: string, rowLevel: number, columnLevel: number) {
    const { isDown, step } = STEPS[name]!;
    const { count, firsts, seconds } = this.getCells(rowLevel, columnLevel);
    const level = (isDown ? this.rows[rowLevel] : this.columns[columnLevel])!;
    const across = (isDown ? this.columns[columnLevel] : this.rows[rowLevel])!;
    const [groups, lanes] = isDown ? [firsts, seconds] : [seconds, firsts];
    const places = new Int32Array(level.order.length);
    level.order.forEach((group, place) => {
      places[group] = place;
    });
    const cells = Int32Array.from({ length: count }, (_, cell) => cell);
    const sums = this.getValues(sum, rowLevel, columnLevel);
    const results = new Float64Array(count).fill(Number.NaN);
    const parents = new Int32Array(across.order.length).fill(-1);
    const before = new Float64Array(across.order.length);
    const totals = new Float64Array(across.order.length);
    for (const cell of sortByKey(cells, (one) => places[groups[one]!]!, places.length).sorted) {
      const lane = lanes[cell]!;
      if (Number.isNaN(sums[cell])) continue;
      const parent = level.parents[groups[cell]!]!;
      if (parents[lane]! !== parent) {
        parents[lane] = parent;
        before[lane] = Number.NaN;
        totals[lane] = 0;
      }
      totals[lane] = trimRest(totals[lane]! + sums[cell]!);
      results[cell] = trimRest(step(sums[cell]!, before[lane]!, totals[lane]!));
      before[lane] = sums[cell]!;
    }
    return results;
  }
}

function findWhole(levels: readonly AxisLevel[], level: number, whole: Whole) {
  if (whole === 'all' || !level) return { level: 0, getGroup: () => 0 };
  if (whole === 'same') return { level, getGroup: (group: number) => group };
  const { parents } = levels[level]!;
  return { level: level - 1, getGroup: (group: number) => parents[group]! };
}

function remember<Key, Value>(known: Map<Key, Value>, key: Key, create: () => Value) {
  let value = known.get(key);
  if (value === undefined) {
    value = create();
    known.set(key, value);
  }
  return value;
}
