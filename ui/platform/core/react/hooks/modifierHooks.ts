import { ThemeContext } from '@tovu/runtime';
import { useContext, useEffect, useState } from 'react';
import { isMobile } from '../../dom/domUtils';
import { type WindowBreakpoints, WindowResizeService } from '../../dom/WindowResizeService';
import { hasNewLook } from '../../user/companyLook';

const NONE: string[] = [];
const DARK_SURFACE = ['m-cm-dark'];
const OLD_LOOK = ['m-visual-refresh-disabled'];

/** The modifier of a component that lies on a dark surface. */
export function useBackgroundModifiers() {
  return useContext(ThemeContext).isDarkBackground ? DARK_SURFACE : NONE;
}

/** The modifier of companies that haven't got the new look. */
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
