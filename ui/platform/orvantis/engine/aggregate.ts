import type { PivotColumn } from './PivotData';

/** The report's rows to aggregate, and the cell to which each row belongs. */
export interface CellRows {
  rows: Int32Array;
  cells: Int32Array;
  cellCount: number;
}

/**
 * Calculates a value for each cell from the report's rows. Without a value, counts are 0, and other results
 * NaN. Returns `undefined` for sums and for aggregations that compare cells with each other.
 */
export function aggregate(aggregation: string, column: PivotColumn, cellRows: CellRows) {
  if (aggregation === 'count') return countValues(column, cellRows);
  if (aggregation === 'distinctcount') return countMembers(column, cellRows);
  const aggregateNumbers = AGGREGATIONS[aggregation];
  return aggregateNumbers?.(readNumbers(column, cellRows), cellRows, column.getDecimalFactor());
}

/** The sums of a column, as far as they can be added up further. */
export const sumColumn = (column: PivotColumn, cellRows: CellRows) =>
  collectSums(readNumbers(column, cellRows), cellRows);

function readNumbers(column: PivotColumn, { rows }: CellRows) {
  const numbers = column.getNumbers();
  const values = new Float64Array(rows.length);
  rows.forEach((row, i) => {
    values[i] = numbers[column.codes[row]!]!;
  });
  return values;
}

/** Removes rounding errors of binary numbers: 0.1 + 0.2 is 0.3. */
export function trimRest(value: number, decimalFactor = 0) {
  const scaled = value * decimalFactor;
  if (decimalFactor && Math.abs(scaled) < 2 ** 50) return Math.round(scaled) / decimalFactor;
  return Number.isInteger(value) ? value : Number(value.toPrecision(15));
}

type Aggregate = (values: Float64Array, cellRows: CellRows, decimalFactor: number) => Float64Array;

const AGGREGATIONS: Record<string, Aggregate | undefined> = {
  average: (values, cellRows, decimalFactor) => {
    const counts = countNumbers(values, cellRows);
    return addUp(values, cellRows, decimalFactor).map((sum, cell) => trimRest(sum / counts[cell]!));
  },
  median: findMedians,
  product: (values, cellRows) =>
    combine(values, cellRows, (a, b) => a * b).map((product) => trimRest(product)),
  min: (values, cellRows) => combine(values, cellRows, Math.min),
  max: (values, cellRows) => combine(values, cellRows, Math.max),
  stdevp: (values, cellRows) => findDeviations(values, cellRows, 0),
  stdevs: (values, cellRows) => findDeviations(values, cellRows, 1),
  // Without an aggregation, a cell only has a value if all its rows have the same one.
  none: (values, cellRows) => {
    const highest = combine(values, cellRows, Math.max);
    return combine(values, cellRows, Math.min).map((lowest, cell) =>
      lowest === highest[cell] ? lowest : Number.NaN,
    );
  },
};

/** The sum of each cell, and the rounding errors of its additions, which are added at the end (Neumaier). */
export interface CellSums {
  sums: Float64Array;
  losses: Float64Array;
}

type CellValues = Pick<CellRows, 'cells' | 'cellCount'>;

/** The sum of the values in each cell. `values` and `cells` have an entry for each aggregated row. */
export function addUp(values: Float64Array, cellValues: CellValues, decimalFactor = 0) {
  return finishSums(collectSums(values, cellValues), decimalFactor);
}

export const finishSums = ({ sums, losses }: CellSums, decimalFactor = 0) =>
  sums.map((sum, cell) => trimRest(sum + losses[cell]!, decimalFactor));

export function collectSums(values: Float64Array, { cells, cellCount }: CellValues): CellSums {
  const sums = new Float64Array(cellCount).fill(Number.NaN);
  const losses = new Float64Array(cellCount);
  values.forEach((value, i) => {
    if (Number.isNaN(value)) return;
    const cell = cells[i]!;
    const before = sums[cell]!;
    const isFirst = Number.isNaN(before);
    const sum = isFirst ? value : before + value;
    sums[cell] = sum;
    if (isFirst || !Number.isFinite(sum)) return;
    losses[cell]! +=
      Math.abs(before) >= Math.abs(value) ? before - sum + value : value - sum + before;
  });
  return { sums, losses };
}

/** Adds up cells that are already sums: `cells` has the larger cell of each of them. */
export function mergeSums({ sums, losses }: CellSums, cellValues: CellValues): CellSums {
  const merged = collectSums(sums, cellValues);
  losses.forEach((loss, i) => {
    merged.losses[cellValues.cells[i]!]! += loss;
  });
  return merged;
}

function combine(
  values: Float64Array,
  { cells, cellCount }: CellRows,
  choose: (a: number, b: number) => number,
) {
  const results = new Float64Array(cellCount).fill(Number.NaN);
  values.forEach((value, i) => {
    if (Number.isNaN(value)) return;
    const before = results[cells[i]!]!;
    results[cells[i]!] = Number.isNaN(before) ? value : choose(before, value);
  });
  return results;
}

function countNumbers(values: Float64Array, { cells, cellCount }: CellRows) {
  const counts = new Float64Array(cellCount);
  values.forEach((value, i) => {
    if (!Number.isNaN(value)) counts[cells[i]!]!++;
  });
  return counts;
}

function countValues({ members, codes }: PivotColumn, { rows, cells, cellCount }: CellRows) {
  const empty = members.indexOf(null);
  const counts = new Float64Array(cellCount);
  rows.forEach((row, i) => {
    if (codes[row] !== empty) counts[cells[i]!]!++;
  });
  return counts;
}

function countMembers({ members, codes }: PivotColumn, { rows, cells, cellCount }: CellRows) {
  const empty = members.indexOf(null);
  const counts = new Float64Array(cellCount);
  const seen = new Set<number>();
  rows.forEach((row, i) => {
    const cell = cells[i]!;
    const key = cell * members.length + codes[row]!;
    if (codes[row] === empty || seen.has(key)) return;
    seen.add(key);
    counts[cell]!++;
  });
  return counts;
}

function findMedians(values: Float64Array, cellRows: CellRows) {
  const counts = countNumbers(values, cellRows);
  const next = new Int32Array(counts.length);
  let total = 0;
  counts.forEach((count, cell) => {
    next[cell] = total;
    total += count;
  });
  const starts = next.slice();
  const byCell = new Float64Array(total);
  values.forEach((value, i) => {
    if (!Number.isNaN(value)) byCell[next[cellRows.cells[i]!]!++] = value;
  });
  return counts.map((count, cell) => {
    const sorted = byCell.subarray(starts[cell], starts[cell]! + count).sort();
    const middle = count >> 1;
    if (count % 2) return sorted[middle]!;
    return count ? trimRest((sorted[middle - 1]! + sorted[middle]!) / 2) : Number.NaN;
  });
}

/** The standard deviation of all values or, if `takenOff` is 1, of a sample. */
function findDeviations(values: Float64Array, cellRows: CellRows, takenOff: 0 | 1) {
  const { cells, cellCount } = cellRows;
  const counts = countNumbers(values, cellRows);
  const averages = addUp(values, cellRows, 0).map((sum, cell) => sum / counts[cell]!);
  const squares = new Float64Array(cellCount);
  values.forEach((value, i) => {
    const cell = cells[i]!;
    if (!Number.isNaN(value)) squares[cell]! += (value - averages[cell]!) ** 2;
  });
  return squares.map((square, cell) => {
    const divisor = counts[cell]! - takenOff;
    return divisor > 0 ? trimRest(Math.sqrt(square / divisor)) : Number.NaN;
  });
}
