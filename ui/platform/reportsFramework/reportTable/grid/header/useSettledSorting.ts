import { type RefObject, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import type { ReportSortItem } from '../../../model/reportRecords';

/** The table's header if the mouse points at it. After a tap, elements count as hovered until the next tap. */
const findPointedHead = (table: HTMLElement | null) =>
  matchMedia('(hover: hover)').matches ? table?.querySelector('thead:hover') : undefined;

/**
 * The sorting for whose arrows the headers have room. It changes only once the mouse has left the header, so
 * that nothing moves below the mouse, and the user can click the same arrow again.
 */
export function useSettledSorting(
  tableRef: RefObject<HTMLElement | null>,
  sorting: readonly ReportSortItem[],
) {
  const [settled, setSettled] = useState(sorting);
  const isSettled = settled === sorting;
  // Set while rendering, so that the columns are measured only once.
  if (!isSettled && !findPointedHead(tableRef.current)) setSettled(sorting);
  useLayoutEffect(() => {
    const head = isSettled ? undefined : findPointedHead(tableRef.current);
    const settle = () => {
      flushSync(() => setSettled(sorting));
      // The column has become wider, and stays visible.
      const [sorted, ...others] = head?.querySelectorAll('[aria-sort]') ?? [];
      if (!others.length) sorted?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    };
    head?.addEventListener('mouseleave', settle);
    return () => head?.removeEventListener('mouseleave', settle);
  }, [tableRef, sorting, isSettled]);
  return settled;
}
