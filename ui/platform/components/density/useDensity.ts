import { useContext } from 'react';
import {
  DENSITY_SCOPES,
  DensityContext,
  type DensityScope,
  type DensityValue,
} from './DensityContext';
import { getCompactModifiers, isCompact } from './densityRules';

export const useIsCompact = () => isCompact(useContext(DensityContext));

export const useCompactModifiers = () => getCompactModifiers(useContext(DensityContext));

/**
 * Returns a function and a hook that tell whether a type of control, such as icon buttons, is even smaller
 * than the other controls in a compact part of the page.
 */
export function createScopeChecker({ scope }: { scope: DensityScope }) {
  const isScopeOn = (density?: DensityValue) =>
    isCompact(density) && Boolean(density?.scopeArray.includes(scope));
  const useIsScopeOn = () => isScopeOn(useContext(DensityContext));
  return [isScopeOn, useIsScopeOn] as const;
}

export const [, useIsCompactIconButton] = createScopeChecker({
  scope: DENSITY_SCOPES.COMPACT.ICON_BUTTON,
});
export const [, useIsCompactFontIconButton] = createScopeChecker({
  scope: DENSITY_SCOPES.COMPACT.ICON_BUTTON_FONT_SIZE,
});
export const [, useIsCompactRadioButton] = createScopeChecker({
  scope: DENSITY_SCOPES.COMPACT.RADIO_BUTTON,
});
