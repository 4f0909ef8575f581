/*
 * Gives components and plain code access to the theme's visual switches and to other modifiers.
 * The switches come from the nearest theme in React or from the page's theme store elsewhere, and
 * then become class names through one shared function. The wrappers at the end pass the result of
 * a hook on as a prop, for components that don't call hooks themselves.
 */
import { useStore } from '@nanostores/react';
import { $theme, HeaderThemeState, ROUNDED_MODIFIER, type ThemeObject } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { wrapper } from '../../core/react/wrapper';
import { useCurrentTheme } from './useCurrentTheme';

type Switches = Partial<Record<string, boolean>>;
type Render = (value: Switches) => ReactNode;

/**
 * A switch without an entry here adds no class, even if it is on.
 */
const SWITCH_CLASSES: Record<string, string> = { ROUNDED_CORNERS: ROUNDED_MODIFIER };

/**
 * Covers a theme without a main section and one whose modifiers were set to null to disable the
 * switches.
 */
const getSwitches = (theme?: ThemeObject): Switches => theme?.main?.modifiers ?? {};

/** The theme's visual switches by name, such as `ROUNDED_CORNERS`. */
export const useNewBrandingModifiers = () => getSwitches(useCurrentTheme());

export function NewBrandingModifiersProvider({ children }: { children: Render }) {
  const switches = useNewBrandingModifiers();
  if (typeof children !== 'function') throw new Error('Child component should be a function.');
  return children(switches);
}

/** The CSS classes for the theme's visual switches that are on, such as rounded corners. */
export function modifiersToClassNames(
  switches?: Switches | null,
  classes: Record<string, string> | false = SWITCH_CLASSES,
): Record<string, true> {
  // Passing false for the classes turns the class names off altogether.
  if (!switches || typeof switches !== 'object' || !classes) return {};
  // A name stays if its switch is on and it has a class. With `ROUNDED_CORNERS` and `NEW_BRANDING`
  // both on, the default classes give just the rounded one, since the other maps to an empty list
  // that `flatMap` removes.
  const names = Object.keys(switches).flatMap((name) => (switches[name] && classes[name]) || []);
  return Object.fromEntries(names.map((name) => [name, true]));
}

/** Adds the classes of the page's theme to a class name, for code outside React components. */
export const themeModifiersClassNames = (className: string) =>
  joinClassNames(className, modifiersToClassNames(getSwitches($theme.get())));

export const withBackgroundModifiers = wrapper('withBackgroundModifiers', () => ({
  backgroundModifiers: useBackgroundModifiers(),
}));

export const withVisualRefreshModifier = wrapper('withVisualRefreshModifier', () => ({
  visualRefreshModifier: useVisualRefreshModifier(),
}));

export const VisualRefreshModifier = ({
  children,
}: {
  children: (modifier: string[]) => ReactNode;
}) => children(useVisualRefreshModifier());

export const WithHeaderTheme = wrapper('WithHeaderTheme', () => ({
  headerTheme: useStore(HeaderThemeState.headerTheme),
}));
