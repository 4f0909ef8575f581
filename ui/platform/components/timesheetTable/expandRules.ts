import type { TimesheetGroup } from './TimesheetColumn';

/** Which days are expanded, and how many entries each day had at the last change, by id. */
export interface ExpandState {
  expanded: Readonly<Record<string, boolean>>;
  counts: Readonly<Record<string, number>>;
}

const countEntries = ({ entries }: TimesheetGroup, days: readonly TimesheetGroup[]) =>
  entries?.length ?? days.length;

export const countAllEntries = (days: readonly TimesheetGroup[]) =>
  Object.fromEntries(days.map((day) => [day.id, countEntries(day, days)]));

export const isOpen = (expanded: ExpandState['expanded'], key: unknown) =>
  expanded[String(key)] ?? true;

/**
 * Expands days whose number of entries has changed, and collapses days that have lost all entries. On phones,
 * expanded days stay expanded.
 */
export function followEntries(
  state: ExpandState,
  days: readonly TimesheetGroup[],
  isMobile: boolean,
): ExpandState {
  // The number of entries by day id. If two days share an id, the last one's number counts for both: compared
  // with their own numbers, one of them would seem changed at each rendering.
  const counts = countAllEntries(days);
  const changed = days.filter(
    ({ id }) => state.counts[id] !== counts[id] && !(isMobile && state.expanded[id]),
  );
  if (changed.length === 0) return state;
  const expanded = { ...state.expanded };
  for (const { id, entries } of changed) expanded[id] = !entries || entries.length > 0;
  return { expanded, counts };
}

const canExpand = (days: readonly TimesheetGroup[], key: string) =>
  days.find(({ id }) => id === Number(key))?.canExpandDay ?? true;

export const areAllOpen = ({ expanded }: ExpandState, days: readonly TimesheetGroup[]) =>
  Object.entries(expanded).every(([key, isExpanded]) => isExpanded || !canExpand(days, key));

/** Expands all days that can be expanded, or collapses all days. */
export function turnAll(state: ExpandState, days: readonly TimesheetGroup[], isExpanded: boolean) {
  const keys = Object.keys(state.expanded);
  return {
    ...state,
    expanded: Object.fromEntries(keys.map((key) => [key, isExpanded && canExpand(days, key)])),
  };
}
