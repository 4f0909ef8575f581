import type { ReactNode } from 'react';
import { DefaultOn } from '../../density/Density';
import {
  ColorModeOffComp,
  DarkBackgroundThemingComp,
  LightBackgroundThemingComp,
} from '../../theming/themeSurfaces';
import { TouchScreenViewOff } from '../../touchScreen/TouchScreenView';

/** A popover's own surface: what the page around its anchor looks like doesn't reach into it. */
export function PopoverSurface({ isDark, children }: { isDark: boolean; children: ReactNode }) {
  const Background = isDark ? DarkBackgroundThemingComp : LightBackgroundThemingComp;
  return (
    <DefaultOn>
      <TouchScreenViewOff>
        <ColorModeOffComp>
          <Background>{children}</Background>
        </ColorModeOffComp>
      </TouchScreenViewOff>
    </DefaultOn>
  );
}
