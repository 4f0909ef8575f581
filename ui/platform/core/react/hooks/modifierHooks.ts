import { ThemeContext } from '@tovu/runtime';
import { useContext, useEffect, useState } from 'react';
import { isMobile } from '../../dom/domUtils';
import { type WindowBreakpoints, WindowResizeService } from '../../dom/WindowResizeService';
import { hasNewLook } from '../../user/companyLook';

const NONE: string[] = [];
const DARK_SURFACE = ['m-cm-dark'];
const OLD_LOOK = ['m-visual-refresh-disabled'];

/** The modifier of a component that stands on a dark background. */
export function useBackgroundModifiers() {
  return useContext(ThemeContext).isDarkBackground ? DARK_SURFACE : NONE;
}

/** The modifier for companies that don't have the new look. */
export function useVisualRefreshModifier() {
  return hasNewLook() ? NONE : OLD_LOOK;
}

/** Whether the window is as narrow as a phone's. */
export function useIsMobileBreakpoint() {
  const [isNarrow, setIsNarrow] = useState(isMobile);
  useEffect(() => {
    const follow = (breakpoints: WindowBreakpoints) => setIsNarrow(breakpoints.isMobile);
    WindowResizeService.onBreakpointChange(follow);
    return () => WindowResizeService.offBreakpointChange(follow);
  }, []);
  return isNarrow;
}
