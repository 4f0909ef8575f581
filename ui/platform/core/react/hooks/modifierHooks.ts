import { ThemeContext, User } from '@tovu/runtime';
import { useContext } from 'react';
import { useWidthBreakpoints } from './windowResizeHooks';

const WIDER_THAN_A_PHONE = { 639.98: true };
const NONE: string[] = [];
const DARK_SURFACE = ['m-cm-dark'];
const OLD_LOOK = ['m-visual-refresh-disabled'];

/** The modifier of a component that lies on a dark surface. */
export function useBackgroundModifiers() {
  return useContext(ThemeContext).isDarkBackground ? DARK_SURFACE : NONE;
}

/** The modifier of companies that haven't got the new look. */
export function useVisualRefreshModifier() {
  return User.isToggleEnabled('ENABLE_VISUAL_REFRESH_STYLES') ? NONE : OLD_LOOK;
}

/** Whether the window is as narrow as a phone's. */
export function useIsMobileBreakpoint() {
  const [isWider] = useWidthBreakpoints(WIDER_THAN_A_PHONE);
  return !isWider;
}
