import { type RefObject, useLayoutEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';

/** How many rows are drawn and dropped at once. */
const STEP = 10;

/** Which rows of a long list lie near the view of its box. They all have one height. */
export function useRowWindow(box: RefObject<HTMLElement | null>, rowCount: number) {
  const [range, setRange] = useState({ first: 0, end: 4 * STEP });
  const follow = useEvent(() => {
    const { scrollTop = 0, firstElementChild } = box.current ?? {};
    const rowHeight =
      ((firstElementChild as HTMLElement | null)?.offsetHeight ?? 0) / rowCount || 1;
    // No box is higher than the window.
    const bottom = scrollTop + window.innerHeight;
    const first = Math.max(0, Math.floor(scrollTop / rowHeight / STEP) - 1) * STEP;
    const end = Math.ceil(bottom / rowHeight / STEP) * STEP + STEP;
    setRange((now) => (now.first === first && now.end === end ? now : { first, end }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: with other rows the box may have scrolled.
  useLayoutEffect(follow, [rowCount]);

  const end = Math.min(range.end, rowCount);
  return { first: Math.min(range.first, end), end, follow };
}
