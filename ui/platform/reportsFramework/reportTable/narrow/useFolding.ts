/*
 * Gives the state and the toggles for all groups and all rows, and closes all rows once the last
 * open group is closed.
 */
import { useEffect, useRef } from 'react';
import { useReport, useReportActions } from '../../api/useReport';
import { useAllGroupsArrow, useAllRowsArrow } from '../foldingArrows';

/** All groups and all rows at once. */
export function useFolding(hasGroups: boolean) {
  const { onToggleGroupsExpand, onToggleRowsExpand } = useReportActions();
  const data = useReport((state) => state.data);
  const isAllGroupsCollapsed = useAllGroupsArrow(data);
  const isAllRowsExpanded = useAllRowsArrow(data);
  // An empty table doesn't count as closed, so if data then arrives with all groups collapsed,
  // that is a change and closes the rows.
  const isAllClosed = hasGroups && data.length > 0 && isAllGroupsCollapsed;
  // Starts with the current state, so a table that first renders with its groups closed sends no
  // action.
  const wasAllClosed = useRef(isAllClosed);
  useEffect(() => {
    // Whoever opens the groups again finds their rows closed.
    if (isAllClosed && !wasAllClosed.current) onToggleRowsExpand({ isExpanded: false });
    wasAllClosed.current = isAllClosed;
  }, [isAllClosed, onToggleRowsExpand]);
  return {
    isAllGroupsCollapsed,
    isAllRowsExpanded,
    onToggleAllGroups: () => onToggleGroupsExpand({ isCollapsed: !isAllGroupsCollapsed }),
    onToggleAllRows: () => onToggleRowsExpand({ isExpanded: !isAllRowsExpanded }),
  };
}
