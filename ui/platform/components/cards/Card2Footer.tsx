import type { ReactNode } from 'react';

/** The actions of a card. */
export const Card2Footer = ({ children }: { children?: ReactNode }) => (
  <div className="c-card__footer" data-role="card-footer">
    {children}
  </div>
);
