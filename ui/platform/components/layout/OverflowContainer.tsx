import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { throttle } from '../../core/async/functionUtils';
import { classNames } from '../../core/dom/domUtils';
import './OverflowContainer.css';

/** The interval at which the scroll position is read, in ms. */
const SCROLL_THROTTLE = 100;
/** Within this distance from an edge, in px, the shadow at that edge is hidden. */
const EDGE = 30;

/** Scrolls its content sideways, with a shadow at each edge beyond which there is more content. */
export function OverflowContainer({ children }: { children?: ReactNode }) {
  const content = useRef<HTMLDivElement>(null);
  const [shadows, setShadows] = useState('m-show-right-shadow');
  const followScroll = useMemo(
    () =>
      throttle(() => content.current && setShadows(readShadows(content.current)), SCROLL_THROTTLE),
    [],
  );
  useEffect(() => {
    const element = content.current;
    if (!element) return undefined;
    const observer = new ResizeObserver(() => setShadows(readShadows(element)));
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return (
    <div className={classNames('c-overflow-container', 'no-swipe', shadows)}>
      <div className="c-overflow-container__shadow" />
      <div
        ref={content}
        className="c-overflow-container__content"
        data-test="scrollable"
        tabIndex={shadows ? 0 : undefined}
        onScroll={followScroll}
      >
        {children}
      </div>
      <div className="c-overflow-container__shadow" />
    </div>
  );
}
OverflowContainer.displayName = 'OverflowContainer';

function readShadows({ scrollLeft, clientWidth, scrollWidth }: HTMLElement) {
  if (clientWidth + 1 >= scrollWidth) return '';
  if (scrollLeft < EDGE) return 'm-show-right-shadow';
  const isAtEnd = scrollLeft + clientWidth > scrollWidth - EDGE;
  return isAtEnd ? 'm-show-left-shadow' : 'm-show-left-shadow m-show-right-shadow';
}
