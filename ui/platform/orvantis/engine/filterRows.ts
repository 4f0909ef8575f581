/*
 * Finds the rows of the pivot data that satisfy the fields' filters. A filter becomes a test on
 * member codes, the indexes into a column's `members`, and a row is kept if its codes in the
 * filtered columns pass. Tests on the members themselves run first over all rows. Tests on metrics
 * follow, because they need the metric's value per member, which a temporary cube calculates from
 * the rows that are left.
 */
import type { MetricKey, PivotFieldFilter, PivotSliceField } from '../contract/tableRecords';
import { buildAxis, TOTAL_PLACE } from './axis';
import { type PivotSettings, readQuery } from './conditions';
import type { PivotFormulas } from './formulas';
import { PivotCube } from './PivotCube';
import { getMemberName, type MemberValue, type PivotColumn, type PivotData } from './PivotData';

interface FilteredField {
  uniqueName: string;
  filter: PivotFieldFilter;
  column: PivotColumn;
}

/**
 * The indexes of the rows that pass the filters. Filters on metrics apply to the rows that all other filters
 * leave, independently of each other, so the order of the fields doesn't matter.
 */
export function filterRows(
  data: PivotData,
  fields: readonly PivotSliceField[],
  formulas: PivotFormulas,
  settings: PivotSettings,
) {
  const filtered = fields.flatMap(({ uniqueName, filter }) => {
    const column = filter && data.getColumn(uniqueName);
    return column ? [{ uniqueName, filter, column }] : [];
  });
  // A filter with a list of members counts as a member filter even if it names a metric, in line
  // with `readMemberTest`, where a list wins over the query.
  const isOnMetric = ({ filter }: FilteredField) =>
    Boolean(filter.measure && !filter.members && !filter.exclude);

  const all = new Int32Array(data.rowCount).map((_, row) => row);
  const rows = keepRows(
    all,
    filtered.filter((field) => !isOnMetric(field)),
    ({ filter, column }) => readMemberTest(filter, column, settings),
  );
  return keepRows(rows, filtered.filter(isOnMetric), (field) =>
    readMetricTest(field, data, rows, formulas, settings),
  );
}

type CodeTest = (code: number) => boolean;

/**
 * Runs each test once per member instead of once per row, then looks up the results by the row's
 * code. A field without a test hides nothing.
 */
function keepRows(
  rows: Int32Array,
  fields: readonly FilteredField[],
  readTest: (field: FilteredField) => CodeTest | undefined,
) {
  const kept = fields.flatMap((field) => {
    const test = readTest(field);
    const { members, codes } = field.column;
    return test ? [{ codes, isKept: members.map((_, code) => test(code)) }] : [];
  });
  return kept.length
    ? rows.filter((row) => kept.every(({ codes, isKept }) => isKept[codes[row]!]!))
    : rows;
}

function readMemberTest(
  { members, exclude, query }: PivotFieldFilter,
  column: PivotColumn,
  settings: PivotSettings,
): CodeTest | undefined {
  // An empty `members` list keeps no row, while an empty `exclude` list hides none.
  const names = members ?? exclude;
  if (names) {
    const listed = new Set(names.map((name) => name.toLowerCase()));
    const isListed = (member: MemberValue) => listed.has(getMemberName(member).toLowerCase());
    return (code) => isListed(column.members[code]!) === Boolean(members);
  }
  const test = readQuery(query, settings);
  return test && ((code) => test(column.members[code]!));
}

function readMetricTest(
  { uniqueName, filter: { query, measure }, column }: FilteredField,
  data: PivotData,
  rows: Int32Array,
  formulas: PivotFormulas,
  settings: PivotSettings,
): CodeTest | undefined {
  const [[condition, value] = []] = Object.entries(query ?? {});
  if (!condition || !measure || !isKnown(measure, data, formulas)) return undefined;
  const axis = buildAxis(data, rows, [{ uniqueName }], settings.compareTexts);
  const cube = new PivotCube(
    data,
    rows,
    axis,
    buildAxis(data, rows, [], () => 0),
    formulas,
  );
  const { order, members } = axis[1]!;
  // Indexed by member code, not by group. Members that get no group from the remaining rows stay
  // NaN.
  const values = new Float64Array(column.members.length).fill(Number.NaN);
  for (const group of order) {
    values[members[group]!] = cube.getValue(measure, { level: 1, group }, TOTAL_PLACE);
  }
  if (condition === 'top' || condition === 'bottom') {
    const direction = condition === 'top' ? -1 : 1;
    const codes = Array.from(order, (group) => members[group]!);
    // With the values 5, NaN, 9 and 7, "top" with 2 keeps 9 and 7. `Math.max` stops a negative
    // count from making `slice` cut from the end.
    const best = codes
      .filter((code) => !Number.isNaN(values[code]!))
      .sort((a, b) => direction * compareNumbers(values[a]!, values[b]!))
      .slice(0, Math.max(0, Number(value)));
    const kept = new Set(best);
    return (code) => kept.has(code);
  }
  const test = readQuery(query, settings);
  // An empty result is passed as null, for which "greater" and "less" fail but "not_equal" holds.
  return test && ((code) => test(Number.isNaN(values[code]!) ? null : values[code]!));
}

/** Compares without subtracting, as the difference of two infinite values is NaN. */
const compareNumbers = (a: number, b: number) => (a === b ? 0 : a < b ? -1 : 1);

/** A filter on a metric that no longer exists hides no rows. */
const isKnown = ({ uniqueName }: MetricKey, data: PivotData, formulas: PivotFormulas) =>
  Boolean(data.getColumn(uniqueName) ?? formulas.getFormula(uniqueName));
