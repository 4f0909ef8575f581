/*
 * Keeps track of which groups of a table are collapsed, and of what the button for all groups does
 * next. The state also holds the `data` and `grouping` it was made for; when a render brings
 * others, the folding is adapted or started anew within that render. Toggles go through `change`,
 * which builds on the latest state.
 */
import { useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { readKey, type TableGrouping } from './TableColumn';

interface Folding {
  /** The keys of collapsed groups. */
  collapsed: ReadonlySet<string>;
  /** Whether the button for all groups expands them. */
  isAllCollapsed: boolean;
}
/**
 * Shared by all tables, so its set must not be changed in place; `toggle` and `keepFolded` build
 * new sets.
 */
const OPEN: Folding = { collapsed: new Set(), isAllCollapsed: false };

function foldAtFirst(data: readonly object[] = [], grouping?: TableGrouping): Folding {
  if (!grouping?.isEnabled || !grouping.isFoldedAtFirst) return OPEN;
  const folded = data.filter((group) => grouping.isFoldedAtFirst?.({ data: group }));
  if (folded.length === 0) return OPEN;
  const keys = folded.map((group) => readKey(group, grouping.groupRowKey));
  return { collapsed: new Set(keys), isAllCollapsed: folded.length === data.length };
}

/** Which groups are collapsed. They keep their state in new data, but a new `grouping` resets it. */
export function useGroupFolding(data: readonly object[] | undefined, grouping?: TableGrouping) {
  const [state, setState] = useState(() => ({
    data,
    grouping,
    folding: foldAtFirst(data, grouping),
  }));
  const keys =
    grouping?.isEnabled && data ? data.map((group) => readKey(group, grouping.groupRowKey)) : [];
  let current = state;
  // Setting state while rendering makes React render again at once, and `current` already has the
  // right result for this pass. The new state holds the same `data` and `grouping`, which ends the
  // repetition. Either one built anew in the calling component's body would repeat it without end.
  if (state.data !== data || state.grouping !== grouping) {
    // Earlier data that was empty doesn't count, so `isFoldedAtFirst` still applies when the first
    // groups arrive later.
    const isSame = state.grouping === grouping && Boolean(state.data?.length);
    const folding = isSame ? keepFolded(state.folding, keys) : foldAtFirst(data, grouping);
    current = { data, grouping, folding };
    setState(current);
  }

  const change = (fold: (folding: Folding) => Folding) => {
    if (keys.length > 0) setState((last) => ({ ...last, folding: fold(last.folding) }));
  };
  const toggleGroup = useEvent((key: string) => change((last) => toggle(last, key, keys.length)));
  const toggleAllGroups = useEvent(() =>
    change(({ isAllCollapsed }) =>
      isAllCollapsed ? OPEN : { collapsed: new Set(keys), isAllCollapsed: true },
    ),
  );
  return { ...current.folding, toggleGroup, toggleAllGroups };
}

/**
 * `isAllCollapsed` changes at the extremes alone. With 3 groups, collapsing the third sets it;
 * expanding one leaves 2 collapsed and keeps it set, until the last one is expanded.
 */
function toggle({ collapsed, isAllCollapsed }: Folding, key: string, count: number): Folding {
  const next = new Set(collapsed);
  if (next.delete(key)) return { collapsed: next, isAllCollapsed: isAllCollapsed && next.size > 0 };
  next.add(key);
  return { collapsed: next, isAllCollapsed: isAllCollapsed || next.size === count };
}

/**
 * Drops keys that the new data lacks: with A and B collapsed, data with B and C leaves B. If A
 * returns in later data, it is expanded.
 */
function keepFolded(folding: Folding, keys: readonly string[]): Folding {
  if (folding.collapsed.size === 0) return folding;
  const collapsed = new Set(keys.filter((key) => folding.collapsed.has(key)));
  if (collapsed.size === 0) return OPEN;
  return { collapsed, isAllCollapsed: folding.isAllCollapsed || collapsed.size === keys.length };
}
