import type { ThemeObject } from '@tovu/runtime';

/** The page's theme attributes, as the service wrote them. */
export const getThemeSettingsAttribute = () =>
  document.documentElement.getAttribute('data-theme-settings') ?? undefined;
export const getThemeNameAttribute = () =>
  document.documentElement.getAttribute('data-theme') ?? undefined;

export const isThemingApplicable = () => true;

/** Marks this very record: its surfaces may be themed in full. */
export function enableMaximumTheming<Theme extends Partial<ThemeObject>>(theme: Theme) {
  theme.isMaximumThemingEnabled = true;
  return theme;
}
