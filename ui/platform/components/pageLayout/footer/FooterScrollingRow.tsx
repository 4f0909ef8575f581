import { useLayoutEffect, useRef } from 'react';
import { ScrollingRowSubscriber, type ScrollModel } from '../ScrollModel';

/** A scrollbar in the page's footer, for content that is wider than the page. */
export function FooterScrollingRow({ scrollModel }: { scrollModel?: ScrollModel }) {
  const row = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const subscriber = useRef<ScrollingRowSubscriber>(undefined);
  // The page keeps the same scroll model until it unmounts.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a later model would be ignored.
  useLayoutEffect(() => {
    if (!scrollModel) return undefined;
    const follow = () => {
      if (row.current && content.current) {
        own.applyChangesToFakeElement(row.current, content.current);
      }
    };
    const own = new ScrollingRowSubscriber(scrollModel, follow);
    follow();
    subscriber.current = own;
    return () => own.unRegister();
  }, []);
  return (
    <div
      ref={row}
      className="c-scrolling-row"
      aria-hidden="true"
      tabIndex={-1}
      onScroll={({ currentTarget }) => subscriber.current?.publishScrollPos(currentTarget)}
    >
      <div ref={content} className="c-scrolling-row__dummy-content" />
    </div>
  );
}
