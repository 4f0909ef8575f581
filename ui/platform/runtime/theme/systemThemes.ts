/*
 * Defines the built-in theme in two shapes at once, as a service record and as a finished palette.
 * Thus `transform` can convert it like any record, and `getPalette` can return it as it is.
 */
import { type BrandPalette, buildBrandPalette } from './buildBrandPalette';
import type { ServerThemeRecord } from './themeTypes';

/**
 * Its hue is 187, so `color_theme_800` becomes hsl(187, 60%, 30%).
 */
const TEAL = '#1f707a';

/** The service's own themes, by name. */
export const SYSTEM_THEMES = {
  Neutral: {
    id: 16,
    name: 'Neutral',
    is_light_view: true,
    primary_color: TEAL,
    secondary_color: '#195d66',
    secondary2_color: '#144a52',
    tertiary_color: '#e5f3f5',
    tertiary2_color: '#d2ecef',
    accent_color: TEAL,
    brand_color: TEAL,
    font_color: '#ffffff',
    header: {
      bg_primary_color: TEAL,
      bg_secondary2_color: '#144a52',
      font_color: '#ffffff',
      logo_bg_color: '#ffffff',
    },
    feature_icon_light_color: '#70cfdb',
    feature_icon_dark_color: '#195d66',
    illustrative_icon_dark: TEAL,
    illustrative_icon_mid: '#1a8593',
    illustrative_icon_light: '#99dde6',
    ...buildBrandPalette(TEAL),
  },
} satisfies Record<string, ServerThemeRecord & BrandPalette>;
