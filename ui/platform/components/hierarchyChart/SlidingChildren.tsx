import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useLeaving } from '../../core/react/hooks/useLeaving';

/** In ms, as in the style sheet. */
const DURATION = 300;

/** Slides in when it is shown, and out before it leaves the page. */
export function SlidingChildren({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const wasShown = useLeaving(isShown, DURATION);
  if (!isShown && !wasShown) return null;
  return (
    <div
      className={classNames(
        'a-slide-transition',
        wasShown === false && 'a-slide-transition-enter',
        wasShown && 'a-slide-transition-exit',
        isShown ? 'm-show-children' : 'm-hide-children',
      )}
    >
      {children}
    </div>
  );
}
