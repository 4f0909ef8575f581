import { useEffect, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useAllGroupsArrow, useAllRowsArrow } from '../foldingArrows';
import type { NarrowTableProps } from './narrowTypes';

/** All groups and all rows at once. */
export function useFolding(props: NarrowTableProps, hasGroups: boolean) {
  const { data, onToggleGroupsExpand, onToggleRowsExpand } = props;
  const isAllGroupsCollapsed = useAllGroupsArrow(data);
  const isAllRowsExpanded = useAllRowsArrow(data);
  const isAllClosed = hasGroups && data.length > 0 && isAllGroupsCollapsed;
  const wasAllClosed = useRef(isAllClosed);
  useEffect(() => {
    // Whoever opens the groups again finds their rows closed.
    if (isAllClosed && !wasAllClosed.current) onToggleRowsExpand({ isExpanded: false });
    wasAllClosed.current = isAllClosed;
  }, [isAllClosed, onToggleRowsExpand]);
  return {
    ...{ isAllGroupsCollapsed, isAllRowsExpanded },
    onToggleAllGroups: useEvent(() => onToggleGroupsExpand({ isCollapsed: !isAllGroupsCollapsed })),
    onToggleAllRows: useEvent(() => onToggleRowsExpand({ isExpanded: !isAllRowsExpanded })),
  };
}
