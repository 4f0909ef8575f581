import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useColorModeModifier } from '../colorMode/ColorMode';

/** The class of a classic button on a dark background, whether a region or the theme makes it dark. */
export function useClassicSurface() {
  const backgroundClasses = useBackgroundModifiers();
  return useColorModeModifier() || backgroundClasses;
}
