import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useCompactModifiers } from '../density/useDensity';
import './ColorBar.css';

interface ColorBarProps {
  /** The colour of the bar beside the content. Without a colour, no bar is visible. */
  color?: string | null;
  children?: ReactNode;
}

/** Renders a coloured bar along its content. */
export const ColorBar = ({ color, children }: ColorBarProps) => (
  <div
    className={classNames('c-color-bar', color && 'm-add-color', useCompactModifiers())}
    style={color ? { borderColor: color } : undefined}
  >
    {children}
  </div>
);
ColorBar.displayName = 'ColorBar';
