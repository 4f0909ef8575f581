import { useEffect, useRef } from 'react';

/**
 * The last thing in a "c-table-box": its scrollbar, which stays at the end of the window, as the box's
 * own would be far below.
 */
export function SidewaysScrollbar() {
  const bar = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const [own, box] = [bar.current, bar.current?.parentElement];
    if (!own || !box) return undefined;
    // Where one was moved to by the other: it mustn't hold that back with where it was a frame ago.
    const moved = new Map<Element, number>();
    const lead = (leader: Element, follower: Element) => () => {
      const left = leader.scrollLeft;
      if (isSame(left, moved.get(leader)) || isSame(left, follower.scrollLeft)) return;
      moved.set(follower, left);
      follower.scrollLeft = left;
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

/** The browser rounds positions. */
const isSame = (one: number, other?: number) => other !== undefined && Math.abs(one - other) <= 1;
