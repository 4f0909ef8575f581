import type { HTMLAttributes } from 'react';
import { classNames } from '../../core/dom/domUtils';
import './glyphStyles';

export interface IconProps {
  /** The glyph's class, such as "icon-settings". */
  icon?: string;
  /** The icon's size, from 1 to 5. Without a size, the icon fits a line of text. */
  size?: number | string;
  title?: string;
  className?: string;
  /** Further attributes, which win over the icon's own. */
  attrs?: HTMLAttributes<HTMLElement>;
}

/** One glyph, hidden from assistive technology. */
export function Icon({ icon, size, title, className, attrs }: IconProps) {
  return (
    <i
      className={classNames('c-icon', icon, size && `icon-${size}x`, className)}
      title={title}
      aria-hidden="true"
      {...attrs}
    />
  );
}
