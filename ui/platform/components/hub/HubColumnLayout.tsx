/*
 * Wraps its children in a div whose class tells the stylesheet to use two or three columns; other
 * counts keep the base class alone.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import './HubColumnLayout.css';

interface HubColumnLayoutProps {
  columnCount: number;
  children?: ReactNode;
}

export const HubColumnLayout = ({ columnCount, children }: HubColumnLayoutProps) => (
  <div
    className={classNames('c-hub-column-layout', {
      'm-two-column': columnCount === 2,
      'm-three-column': columnCount === 3,
    })}
  >
    {children}
  </div>
);
