import { DEFAULT_THEME_SETTINGS, ThemeContext, type ThemeObject } from '@tovu/runtime';
import { type ReactNode, useContext, useMemo } from 'react';
import { surrounder } from '../../core/react/wrapper';
import { deepMerge, isPlainObject } from '../../runtime/objects/objectUtils';
import { useCurrentTheme } from './useCurrentTheme';

/** The properties that differ from the current theme, or a function that returns them. */
export type ThemeChange =
  Partial<ThemeObject> | ((theme: ThemeObject) => Partial<ThemeObject> | undefined);

function changeTheme(theme: ThemeObject, change: unknown): ThemeObject {
  const changes = typeof change === 'function' ? change(theme) : change;
  return deepMerge({}, theme, isPlainObject(changes) ? changes : {}) as ThemeObject;
}

/** Changes parts of the current theme for its children. */
export function ThemeOverride({
  newTheme,
  children,
}: {
  newTheme: ThemeChange;
  children?: ReactNode;
}) {
  const current = useCurrentTheme();
  const theme = useMemo(() => changeTheme(current, newTheme), [current, newTheme]);
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

/** Changes the theme for one component. Without a provider above, it changes the default theme. */
export function withThemeOverride(change?: ThemeChange) {
  return surrounder('withThemeOverride', ({ children }) => {
    const current = useContext(ThemeContext) ?? DEFAULT_THEME_SETTINGS;
    const theme = useMemo(() => changeTheme(current, change), [current]);
    return <ThemeContext value={theme}>{children}</ThemeContext>;
  });
}
