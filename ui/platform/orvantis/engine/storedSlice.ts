import type { PivotFieldFilter, PivotSlice, PivotSliceField } from '../contract/tableRecords';
import { type AxisFolding, FOLDED } from './folding';
import type { PivotData } from './PivotData';
import type { ValueSort, ValueSorts } from './PivotTable';

/** Returns the stored fields and metrics of a table, without null lists and fields that have no name. */
export function readSlice(stored: PivotSlice | null | undefined): PivotSlice {
  const slice = Object.entries(stored ?? {}).flatMap(([name, value]) => {
    if (value === null) return [];
    if (!FIELD_LISTS.includes(name)) return [[name, value]];
    return Array.isArray(value) ? [[name, value.filter(isField).map(readFilters)]] : [];
  });
  return Object.fromEntries(slice);
}

const FIELD_LISTS = ['rows', 'columns', 'measures', 'reportFilters'];

const isField = (value: unknown): value is PivotSliceField =>
  isRecord(value) && typeof value.uniqueName === 'string';

function readFilters(field: PivotSliceField): PivotSliceField {
  const { filter } = field;
  if (!isRecord(filter)) return filter === undefined ? field : { ...field, filter: undefined };
  const readNames = (names: unknown) =>
    Array.isArray(names) ? names.filter((name) => typeof name === 'string') : undefined;
  const { members, exclude } = filter;
  return {
    ...field,
    filter: {
      ...filter,
      ...(members !== undefined && { members: readNames(members) }),
      ...(exclude !== undefined && { exclude: readNames(exclude) }),
    },
  };
}

export const DATE_PARTS = ['Year', 'Month', 'Day'] as const;

/**
 * Older tables and charts are stored with a single field for a date's year, month and day, "birthdaySplit".
 * Three fields replace it, and its filter moves to the date itself.
 */
export function replaceWholeSplits(slice: PivotSlice, data: PivotData): PivotSlice {
  const getDateName = ({ uniqueName }: PivotSliceField) =>
    uniqueName.endsWith('Split') &&
    !data.getColumn(uniqueName) &&
    data.getColumn(`${uniqueName}.Year`)
      ? uniqueName.slice(0, -'Split'.length)
      : undefined;
  const { rows = [], columns = [], reportFilters = [] } = slice;
  const laidOut = [...rows, ...columns];
  const replace = (field: PivotSliceField) => {
    if (!getDateName(field)) return [field];
    const { uniqueName, sort } = field;
    return DATE_PARTS.map((part) => ({
      uniqueName: `${uniqueName}.${part}`,
      ...(sort && { sort }),
    })).filter((part) => !laidOut.some((other) => other.uniqueName === part.uniqueName));
  };
  const dates = [...laidOut, ...reportFilters].flatMap((field) => {
    const uniqueName = getDateName(field);
    return uniqueName && field.filter ? [{ uniqueName, filter: field.filter }] : [];
  });
  return {
    ...slice,
    rows: rows.flatMap(replace),
    columns: columns.flatMap(replace),
    reportFilters: [...reportFilters.filter((field) => !getDateName(field)), ...dates],
  };
}

/**
 * The filter in the form in which it is stored, or `undefined` if it hides nothing. A list of all values
 * counts as no filter, as it would hide values that the field gets later.
 */
export function cleanFilter(
  filter: PivotFieldFilter | undefined,
  memberNames: readonly string[],
): PivotFieldFilter | undefined {
  const { members, exclude, query } = filter ?? {};
  if (members) {
    const listed = new Set(members.map((name) => name.toLowerCase()));
    const isAll = memberNames.every((name) => listed.has(name.toLowerCase()));
    return isAll && memberNames.length ? undefined : filter;
  }
  return exclude?.length || Object.keys(query ?? {}).length ? filter : undefined;
}

/** The stored state of expanded groups. `undefined` if it is invalid: all groups are then collapsed. */
export function readFolding(expands: PivotSlice['expands']) {
  const { rows, columns } = expands ?? {};
  if (!isFolding(rows) || !isFolding(columns)) return undefined;
  return { rows, columns };
}

export const ALL_FOLDED = { rows: FOLDED, columns: FOLDED };

/** The stored sorting, or `undefined` if it is invalid. */
export function readSorting(sorting: PivotSlice['sorting']): ValueSorts | undefined {
  const isReadable = Object.entries(sorting ?? {}).every(
    ([axis, sort]) => (axis === 'rows' || axis === 'columns') && isValueSort(sort),
  );
  return isReadable ? (sorting as ValueSorts) : undefined;
}

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

const isPath = (value: unknown): value is string[] =>
  Array.isArray(value) && value.every((name) => typeof name === 'string');

const isFolding = (value: unknown): value is AxisFolding =>
  isRecord(value) &&
  typeof value.isOpen === 'boolean' &&
  Array.isArray(value.except) &&
  value.except.every(isPath);

const isValueSort = (value: unknown): value is ValueSort =>
  isRecord(value) &&
  isRecord(value.metric) &&
  typeof value.metric.uniqueName === 'string' &&
  isPath(value.path) &&
  (value.direction === 'asc' || value.direction === 'desc');
