import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useCompactModifiers } from '../density/useDensity';
import './ColorBar.css';

interface ColorBarProps {
  /** Any colour of style sheets; none for no bar. */
  color?: string | null;
  children?: ReactNode;
}

/** Draws a coloured bar along its content. */
export const ColorBar = ({ color, children }: ColorBarProps) => (
  <div
    className={classNames('c-color-bar', color && 'm-add-color', useCompactModifiers())}
    style={color ? { borderColor: color } : undefined}
  >
    {children}
  </div>
);
ColorBar.displayName = 'ColorBar';
