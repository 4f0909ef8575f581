/*
 * Shows `Icon` in two examples. The grid is built from the keys of `GLYPHS`, so a glyph added
 * there appears without a change here.
 */
import { GLYPHS } from './glyphs';
import { Icon } from './Icon';

const tiles = {
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(176px, 1fr))',
  gap: '4px 16px',
} as const;
const tile = { display: 'flex', alignItems: 'center', gap: 12, minHeight: 36 } as const;
const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 24 } as const;

export const AllGlyphs = () => (
  <div style={tiles}>
    {Object.keys(GLYPHS).map((glyph) => (
      <div key={glyph} style={tile}>
        <Icon icon={glyph} />
        {glyph.replace('icon-', '')}
      </div>
    ))}
  </div>
);

/**
 * Undefined leaves out the size class. As a key it would count as missing, hence "text".
 */
export const Sizes = () => (
  <div style={row}>
    {[undefined, 1, 2, 3, 4, 5].map((size) => (
      <Icon key={size ?? 'text'} icon="icon-calendar" size={size} />
    ))}
  </div>
);
