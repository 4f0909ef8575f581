import { ThemeContext, type ThemeObject } from '@tovu/runtime';
import { type ReactNode, useMemo } from 'react';
import type { AnyComponent } from '../../core/react/wrapper';
import { isDarkColor, isHexColor } from '../../runtime/theme/colorUtils';
import { ColorModeOff, WithToggleColorMode } from '../colorMode/ColorMode';
import { type ThemeChange, ThemeOverride, withThemeOverride } from './ThemeOverride';
import { useCurrentTheme } from './useCurrentTheme';

interface Children {
  children?: ReactNode;
}

const NO_FONT = { font: {} };
const PLAIN = {
  // An empty list, since modules by other teams may expect one. Others read it as an empty record.
  main: { font: {}, modifiers: [] as object },
  header: NO_FONT,
  dashboard: NO_FONT,
  accent: NO_FONT,
};
const DARK = { isDarkBackground: true };
const LIGHT = { isDarkBackground: false };
const UNBRANDED = { main: { modifiers: null } };

/** Provides the current theme without its colours and its modifiers, such as rounded corners. */
export function CancelTheme({ children }: Children) {
  const theme = useCurrentTheme();
  const plain = useMemo(() => ({ ...theme, ...PLAIN }), [theme]);
  return <ThemeContext value={plain}>{children}</ThemeContext>;
}

export const DarkBackgroundThemingComp = ({ children }: Children) => (
  <ThemeOverride newTheme={DARK}>{children}</ThemeOverride>
);

export const LightBackgroundThemingComp = ({ children }: Children) => (
  <ThemeOverride newTheme={LIGHT}>{children}</ThemeOverride>
);

/** Disables all switches of the theme, such as rounded corners. */
export const NewBrandingOff = ({ children }: Children) => (
  <ThemeOverride newTheme={UNBRANDED}>{children}</ThemeOverride>
);

/** Whether a component's background is dark, or a function that returns its colour. */
type BackgroundDecider = boolean | ((theme: ThemeObject) => string | undefined);

export function withBackgroundDecider(decider?: BackgroundDecider) {
  return <C extends AnyComponent>(component: C) =>
    withThemeOverride(declareSurface(decider))(WithToggleColorMode()(component));
}

function declareSurface(decider?: BackgroundDecider): ThemeChange | undefined {
  if (typeof decider === 'boolean') {
    return { isDarkBackground: decider, isMaximumThemingEnabled: decider };
  }
  if (typeof decider !== 'function') return undefined;
  return (theme) => {
    const backgroundColor = decider(theme);
    if (!backgroundColor || !isHexColor(backgroundColor)) return undefined;
    const isDark = isDarkColor(backgroundColor);
    return { isDarkBackground: isDark, backgroundColor, isMaximumThemingEnabled: isDark };
  };
}

const NOT_FULLY_THEMED = { isMaximumThemingEnabled: false };

/** Keeps the theme from colouring the backgrounds of its children. */
export const ColorModeOffComp = ({ children }: Children) => (
  <ThemeOverride newTheme={NOT_FULLY_THEMED}>
    <ColorModeOff>{children}</ColorModeOff>
  </ThemeOverride>
);
