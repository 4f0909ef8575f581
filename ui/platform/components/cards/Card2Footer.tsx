import type { ReactNode } from 'react';

/** What can be done with a card. */
export const Card2Footer = ({ children }: { children?: ReactNode }) => (
  <div className="c-card__footer" data-role="card-footer">
    {children}
  </div>
);
