import type { ReactNode } from 'react';
import { DefaultOn } from '../../density/Density';
import {
  ColorModeOffComp,
  DarkBackgroundThemingComp,
  LightBackgroundThemingComp,
} from '../../theming/themeSurfaces';
import { TouchScreenViewOff } from '../../touchScreen/TouchScreenView';

/** Renders a popover's content for a light or dark background, whatever the page around it looks like. */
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
