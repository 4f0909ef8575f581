import { type ReactNode, useSyncExternalStore } from 'react';
import { ThemeContext } from './ThemeContext';
import { $theme } from './themeStore';

/** Gives its children the page's theme, whenever it changes. */
export function ThemeProvider({ children }: { children?: ReactNode }) {
  const theme = useSyncExternalStore($theme.listen, $theme.get);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}
ThemeProvider.displayName = 'ThemeProvider';
