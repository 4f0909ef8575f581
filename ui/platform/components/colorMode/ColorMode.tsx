import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { surrounder } from '../../core/react/wrapper';

export const COLOR_MODE_TYPE = { DEFAULT: 'DEFAULT', DARK_BLUE: 'DARK_BLUE' } as const;
type ColorModeType = keyof typeof COLOR_MODE_TYPE;
export const COLOR_MODE_CLASS = { DEFAULT: '', DARK_BLUE: 'm-cm-dark' } as const;
/** Whether the small header of a scrolled page adapts to a dark background around it. */
export const COLOR_MODE_TOGGLE = { ON: 'ON', OFF: 'OFF' } as const;

export interface ColorMode {
  __internalColorModeType: ColorModeType;
  isEnabled: boolean;
}

export const ColorModeContext = createContext<ColorMode>({
  __internalColorModeType: COLOR_MODE_TYPE.DEFAULT,
  isEnabled: true,
});

export const getColorModeClass = (mode?: ColorMode) =>
  COLOR_MODE_CLASS[mode?.isEnabled ? mode.__internalColorModeType : COLOR_MODE_TYPE.DEFAULT];

/** The class for widgets in a dark region. Empty elsewhere. */
export const useColorModeModifier = () => getColorModeClass(useContext(ColorModeContext));

export function ColorModeModifier({ children }: { children?: (modifier: string) => ReactNode }) {
  const modifier = useColorModeModifier();
  return typeof children === 'function' ? children(modifier) : null;
}

interface ColorModeRootProps {
  colorModeType?: ColorModeType;
  /** Whether the page's `_feature` element gets the colour mode's class, too, so that its styles adapt. */
  isApplyBackgroundGlobalStyles?: boolean;
  children?: ReactNode;
}

/** A region with a colour mode. With `DARK_BLUE`, its content adapts to a dark background. */
export function ColorModeRoot({
  colorModeType = COLOR_MODE_TYPE.DEFAULT,
  isApplyBackgroundGlobalStyles = true,
  children,
}: ColorModeRootProps) {
  const mode = useMemo(
    () => ({ __internalColorModeType: colorModeType, isEnabled: true }),
    [colorModeType],
  );
  useEffect(() => {
    if (isApplyBackgroundGlobalStyles) return markFeature(getColorModeClass(mode));
  }, [mode, isApplyBackgroundGlobalStyles]);
  return <ColorModeContext value={mode}>{children}</ColorModeContext>;
}

function markFeature(className: string) {
  const feature = findFeature();
  if (!className || !feature || feature.classList.contains(className)) return undefined;
  feature.classList.add(className);
  return () => findFeature()?.classList.remove(className);
}

function findFeature() {
  const feature = document.getElementById('_feature');
  if (!feature) console.error('DOM element with id _feature is missing.');
  return feature;
}

/** The children keep their usual colours, even in a region with a dark background. */
export function ColorModeOff({ children }: { children?: ReactNode }) {
  const mode = useContext(ColorModeContext);
  const off = useMemo(() => ({ ...mode, isEnabled: false }), [mode]);
  return <ColorModeContext value={off}>{children}</ColorModeContext>;
}

/** Keeps a component's usual colours on dark backgrounds. The options have no effect. */
export const WithToggleColorMode = (_options?: { isToggleOn?: boolean }) =>
  surrounder('WithToggleColorMode', ColorModeOff);
