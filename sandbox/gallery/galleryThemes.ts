import type { ServerThemeRecord } from '@tovu/runtime';

const companyTheme = (brand: string): ServerThemeRecord => ({
  id: 22,
  brand_color: brand,
  primary_color: brand,
  secondary_color: brand,
  font_color: '#ffffff',
});

/** The service's default look and those of a few companies, bright and grey colours among them. */
export const galleryThemes: Record<string, ServerThemeRecord> = {
  Teal: { id: 16 },
  Blue: companyTheme('#1d4ed8'),
  Violet: companyTheme('#6d28d9'),
  Amber: companyTheme('#f59e0b'),
  Grey: companyTheme('#6e6e6e'),
  Rounded: { ...companyTheme('#0f766e'), modifiers: ['ROUNDED_CORNERS'] },
};
