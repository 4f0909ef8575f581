import type { TimesheetGroup } from './TimesheetColumn';

/** Which days are open, and how many entries each had when that was decided. */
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

/** A day whose number of entries changes opens, and one that loses them all closes; an open one stays so on phones. */
export function followEntries(
  state: ExpandState,
  days: readonly TimesheetGroup[],
  isMobile: boolean,
): ExpandState {
  // Of days that share an id, the last one counts, or this would never come to rest.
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

/** All days open that can, or none. */
export function turnAll(state: ExpandState, days: readonly TimesheetGroup[], isExpanded: boolean) {
  const keys = Object.keys(state.expanded);
  return {
    ...state,
    expanded: Object.fromEntries(keys.map((key) => [key, isExpanded && canExpand(days, key)])),
  };
}
