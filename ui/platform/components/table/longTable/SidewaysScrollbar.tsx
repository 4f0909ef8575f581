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
    const followBox = () => moveTo(own, box.scrollLeft);
    const followBar = () => moveTo(box, own.scrollLeft);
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

/** Both scroll each other, and round their positions. */
function moveTo(element: Element, left: number) {
  if (Math.abs(element.scrollLeft - left) > 1) element.scrollLeft = left;
}
