import { useStore } from '@nanostores/react';
import { $theme, ThemeContext, type ThemeObject } from '@tovu/runtime';
import { useContext } from 'react';
import { wrapper } from '../../core/react/wrapper';

/** The theme of this place in the tree: the nearest one provided, else the page's. */
export function useCurrentTheme(): ThemeObject {
  const pageTheme = useStore($theme);
  return useContext(ThemeContext) ?? pageTheme;
}

export const withThemeContext = wrapper('withThemeContext', () => ({ theme: useCurrentTheme() }));
