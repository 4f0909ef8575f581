import { DEFAULT_THEME_SETTINGS, ThemeContext, type ThemeObject } from '@tovu/runtime';
import { createElement, type FunctionComponent, type ReactNode, useContext, useMemo } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { type AnyComponent, copyStatics, type PropsOf } from '../../core/react/wrapper';
import { deepMerge, isPlainObject } from '../../runtime/objects/objectUtils';
import { useCurrentTheme } from './useCurrentTheme';

/** What differs from the current theme, or how to tell it from that theme. */
export type ThemeChange =
  Partial<ThemeObject> | ((theme: ThemeObject) => Partial<ThemeObject> | undefined);

function changeTheme(theme: ThemeObject, change: unknown): ThemeObject {
  const changes = typeof change === 'function' ? change(theme) : change;
  return deepMerge({}, theme, isPlainObject(changes) ? changes : {}) as ThemeObject;
}

/** Gives its children the current theme with some of it changed. */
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

/** The same around one component; without a theme above, it starts from the default one. */
export function withThemeOverride(change?: ThemeChange) {
  return <C extends AnyComponent>(component: C) => {
    const Inner = component as unknown as FunctionComponent<object>;
    const Outer: FunctionComponent<object> = (props) => {
      const current =
        useContext(ThemeContext) ?? (DEFAULT_THEME_SETTINGS as unknown as ThemeObject);
      const theme = useMemo(() => changeTheme(current, change), [current]);
      return <ThemeContext value={theme}>{createElement(Inner, props)}</ThemeContext>;
    };
    Outer.displayName = `withThemeOverride(${getComponentDisplayName(Inner)})`;
    return copyStatics(component, Outer) as unknown as FunctionComponent<PropsOf<C>> &
      Omit<C, keyof FunctionComponent>;
  };
}
