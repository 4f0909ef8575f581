import { type ReactNode, useRef } from 'react';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';

/** The content of a card. It scrolls if the card's height is limited. */
export function Card2Body({ children }: { children?: ReactNode }) {
  const body = useRef<HTMLDivElement>(null);
  return (
    <div ref={body} className="c-card__body" tabIndex={useScrollerTabIndex(body)}>
      <div className="c-card__content-box">{children}</div>
    </div>
  );
}
