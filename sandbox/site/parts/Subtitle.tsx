import type { ReactNode } from 'react';
import './Subtitle.css';

/** What a page says about itself, at the beginning of its content. */
export const Subtitle = ({ children }: { children: ReactNode }) => (
  <p className="site-subtitle">{children}</p>
);
