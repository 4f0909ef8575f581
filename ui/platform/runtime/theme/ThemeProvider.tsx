/*
 * Connects the theme store to React: when `$theme` gets another theme, the provider renders again
 * and hands it to the context's consumers.
 */
import { type ReactNode, useSyncExternalStore } from 'react';
import { ThemeContext } from './ThemeContext';
import { $theme } from './themeStore';

/** Provides the page's current theme to its children. */
export function ThemeProvider({ children }: { children?: ReactNode }) {
  const theme = useSyncExternalStore($theme.listen, $theme.get);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}
ThemeProvider.displayName = 'ThemeProvider';
