import { type ReactNode, useRef } from 'react';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';

/** What the card shows. In a card of limited height it scrolls. */
export function Card2Body({ children }: { children?: ReactNode }) {
  const body = useRef<HTMLDivElement>(null);
  return (
    <div ref={body} className="c-card__body" tabIndex={useScrollerTabIndex(body)}>
      <div className="c-card__content-box">{children}</div>
    </div>
  );
}
