/*
 * Holds the page's current theme, read from the `html` element when the module loads.
 */
import { atom } from 'nanostores';
import { ThemeSettingsReader } from './ThemeSettingsReader';
import type { ThemeObject } from './themeTypes';

export const $theme = atom<ThemeObject>(ThemeSettingsReader.get());

export function changeTheme(theme: ThemeObject) {
  $theme.set(theme);
}
