import { useStore } from '@nanostores/react';
import { $theme, ThemeContext, type ThemeObject } from '@tovu/runtime';
import { useContext } from 'react';
import { wrapper } from '../../core/react/wrapper';

/** The theme of the nearest provider above the component or, without a provider, the page's theme. */
export function useCurrentTheme(): ThemeObject {
  const pageTheme = useStore($theme);
  return useContext(ThemeContext) ?? pageTheme;
}

export const withThemeContext = wrapper('withThemeContext', () => ({ theme: useCurrentTheme() }));
