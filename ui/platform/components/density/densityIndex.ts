/** Components that make the controls inside them smaller, and hooks that tell whether controls are. */
export {
  CompactFontIconButtonsOn,
  CompactIconButtonsOff,
  CompactIconButtonsOn,
  CompactOn,
  CompactRadioButtonsOff,
  CompactRadioButtonsOn,
  DefaultOn,
  DesktopCompactOn,
  withDesktopCompactOn,
} from './Density';
export { DENSITY_TYPE, DensityContext } from './DensityContext';
export { getCompactModifiers, isCompact } from './densityRules';
export {
  useCompactModifiers,
  useIsCompact,
  useIsCompactFontIconButton,
  useIsCompactIconButton,
} from './useDensity';
