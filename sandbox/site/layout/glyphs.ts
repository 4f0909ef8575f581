import bell from '@tabler/icons/outline/bell.svg?raw';
import home from '@tabler/icons/outline/home.svg?raw';
import menu from '@tabler/icons/outline/menu-2.svg?raw';
import type { CSSProperties } from 'react';

/** Drawings that only the site's frame needs, as the style sheets take them. */
export const siteGlyphs = { bell: toMask(bell), home: toMask(home), menu: toMask(menu) };

function toMask(svg: string): CSSProperties {
  const drawing = svg
    .replace(/<!--.*?-->/gs, '')
    .replace('stroke-width="2"', 'stroke-width="1.75"');
  const image = `url("data:image/svg+xml,${encodeURIComponent(drawing)}")`;
  return { '--glyph': image } as CSSProperties;
}
