import { useEffect, useRef } from 'react';
import { LayoutScrollController } from '../../../ui/platform/app/shell/layout/LayoutScrollController';

/** Keeps the head of a long table in sight, below the header of the site. */
export function useStickyHead() {
  const table = useRef<HTMLTableElement>(null);
  useEffect(() => {
    const element = table.current;
    // The table's own edge goes below the header.
    const options = { subSelector: 'thead th', extraHeight: -1 };
    return element ? LayoutScrollController.makeSticky({ element, ...options }) : undefined;
  }, []);
  return table;
}
