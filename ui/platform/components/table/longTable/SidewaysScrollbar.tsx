import { useEffect, useRef } from 'react';

/**
 * The horizontal scrollbar of a "c-table-box", placed as its last element. It stays at the bottom of the
 * window, since the box's own scrollbar would be far below.
 */
export function SidewaysScrollbar() {
  const bar = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const [own, box] = [bar.current, bar.current?.parentElement];
    if (!own || !box) return undefined;
    // The scroll positions set by this component. Their events come late, and have to be ignored.
    const moved = new Map<Element, number>();
    const lead = (leader: Element, follower: Element) => () => {
      const left = leader.scrollLeft;
      if (isSame(left, moved.get(leader)) || isSame(left, follower.scrollLeft)) return;
      follower.scrollLeft = left;
      // The box may stop at a column nearby.
      moved.set(follower, follower.scrollLeft);
    };
    const [followBox, followBar] = [lead(box, own), lead(own, box)];
    box.addEventListener('scroll', followBox, { passive: true });
    own.addEventListener('scroll', followBar, { passive: true });
    return () => {
      box.removeEventListener('scroll', followBox);
      own.removeEventListener('scroll', followBar);
    };
  }, []);
  return (
    <div ref={bar} className="c-table-scrollbar" aria-hidden="true" tabIndex={-1}>
      <div />
    </div>
  );
}

/** Whether two scroll positions are the same, apart from the browser's rounding. */
const isSame = (one: number, other?: number) => other !== undefined && Math.abs(one - other) <= 1;
