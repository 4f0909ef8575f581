import type { ThemeObject } from '@tovu/runtime';

/** The theme attributes that the service has set on the page. */
export const getThemeSettingsAttribute = () =>
  document.documentElement.getAttribute('data-theme-settings') ?? undefined;
export const getThemeNameAttribute = () =>
  document.documentElement.getAttribute('data-theme') ?? undefined;

export const isThemingApplicable = () => true;

/** Lets the theme colour all backgrounds. Changes the given object itself. */
export function enableMaximumTheming<Theme extends Partial<ThemeObject>>(theme: Theme) {
  theme.isMaximumThemingEnabled = true;
  return theme;
}
