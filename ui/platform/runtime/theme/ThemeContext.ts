/*
 * Supplies a React context whose default value is a plain settings object, so that
 * `useContext(ThemeContext)` yields a usable theme even where no provider is above the component.
 */
import { createContext } from 'react';
import { DEFAULT_THEME_CLASSES } from './constants';
import type { ThemeObject } from './themeTypes';

/** The theme of components outside any `ThemeProvider`. */
export class DefaultThemeSettings {
  name = 'Default';
  isMaximumThemingEnabled = true;
  isLightView = false;
  colors = {};
  isDarkBackground = false;
  classes = DEFAULT_THEME_CLASSES;
}

export const ThemeContext = createContext<ThemeObject>(new DefaultThemeSettings());
