import { MEASURES_FIELD, type PivotSliceField } from '../contract/tableRecords';
import { groupPairs } from './groupPairs';
import { getMemberPlaces } from './memberOrder';
import { getMemberName, type PivotColumn, type PivotData } from './PivotData';

/**
 * The groups of a field within the groups of the previous fields. Groups are numbered in the order in which
 * the report's rows contain them. `order` lists them as they are shown.
 */
export interface AxisLevel {
  /** The field whose values form this level's groups. `undefined` at the first level, the total. */
  field?: PivotSliceField;
  column?: PivotColumn;
  /** The group of each row of the report that passes the filters. */
  rowGroups: Int32Array;
  /** The index of each group's value in `column.members`. `parents` has the index of its parent group. */
  members: Int32Array;
  parents: Int32Array;
  /** All groups as they are shown. Groups with the same parent are next to each other. */
  order: Int32Array;
  /** Where the groups of each parent begin in `order`. The last entry is the end of the last group. */
  starts: Int32Array;
}

/** A row or column of the pivot table. Level 0 is the total. */
export interface AxisPlace {
  level: number;
  group: number;
}

export const TOTAL_PLACE: AxisPlace = { level: 0, group: 0 };

/** Groups rows by one field after the other. Fields that the report lacks are left out. */
export function buildAxis(
  data: PivotData,
  rows: Int32Array,
  fields: readonly PivotSliceField[],
  compareTexts: (a: string, b: string) => number,
) {
  const levels: AxisLevel[] = [
    {
      rowGroups: new Int32Array(rows.length),
      members: Int32Array.of(0),
      parents: Int32Array.of(0),
      order: Int32Array.of(0),
      starts: Int32Array.of(0, 1),
    },
  ];
  for (const field of fields) {
    const column =
      field.uniqueName === MEASURES_FIELD ? undefined : data.getColumn(field.uniqueName);
    if (!column) continue;
    const above = levels[levels.length - 1]!;
    const codes = rows.map((row) => column.codes[row]!);
    const pairs = groupPairs(above.rowGroups, codes, above.order.length, column.members.length);
    const places = getMemberPlaces(column, field.sort ?? 'asc', compareTexts);
    const byMember = sortByKey(
      Int32Array.from({ length: pairs.count }, (_, group) => group),
      (group) => places[pairs.seconds[group]!]!,
      column.members.length + 1,
    ).sorted;
    const { sorted, starts } = sortByKey(
      byMember,
      (group) => pairs.firsts[group]!,
      above.order.length,
    );
    levels.push({
      field,
      column,
      rowGroups: pairs.ids,
      members: pairs.seconds,
      parents: pairs.firsts,
      order: sorted,
      starts,
    });
  }
  return levels;
}

/** Sorts items by keys from 0 up to `keyCount`. Items with the same key stay in their order. */
export function sortByKey(items: Int32Array, getKey: (item: number) => number, keyCount: number) {
  const starts = new Int32Array(keyCount + 1);
  for (const item of items) starts[getKey(item) + 1]!++;
  for (let key = 0; key < keyCount; key++) starts[key + 1]! += starts[key]!;
  const next = starts.slice();
  const sorted = new Int32Array(items.length);
  for (const item of items) sorted[next[getKey(item)]!++] = item;
  return { sorted, starts };
}

/** The groups directly below a group, in the order in which they are shown. Empty at the last level. */
export function listChildren(levels: readonly AxisLevel[], { level, group }: AxisPlace) {
  const below = levels[level + 1];
  return below?.order.subarray(below.starts[group], below.starts[group + 1]) ?? new Int32Array(0);
}

export function getMember({ column, members }: AxisLevel, group: number) {
  return column?.members[members[group]!] ?? null;
}

/** The fields' values that lead to a row or column, such as ["Sales", "Berlin"]. */
export function getPath(levels: readonly AxisLevel[], { level, group }: AxisPlace) {
  const path: string[] = [];
  for (let at = level, place = group; at > 0; place = levels[at]!.parents[place]!, at--) {
    path.unshift(getMemberName(getMember(levels[at]!, place)));
  }
  return path;
}

/** The group at an outer level that contains the given one. */
export function findAbove(
  levels: readonly { parents: Int32Array }[],
  { level, group }: AxisPlace,
  outer: number,
) {
  let found = group;
  for (let at = level; at > outer; at--) found = levels[at]!.parents[found]!;
  return { level: outer, group: found };
}

/** `undefined` if the current data contain no such row or column. */
export function findPlace(
  levels: readonly AxisLevel[],
  path: readonly string[],
): AxisPlace | undefined {
  let place = TOTAL_PLACE;
  for (const name of path) {
    const level = place.level + 1;
    const group = listChildren(levels, place).find(
      (child) => getMemberName(getMember(levels[level]!, child)) === name,
    );
    if (group === undefined) return undefined;
    place = { level, group };
  }
  return place;
}
