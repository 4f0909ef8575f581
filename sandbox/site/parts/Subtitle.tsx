import type { ReactNode } from 'react';
import './Subtitle.css';

/** A short description of the page, at the beginning of its content. */
export const Subtitle = ({ children }: { children: ReactNode }) => (
  <p className="site-subtitle">{children}</p>
);
