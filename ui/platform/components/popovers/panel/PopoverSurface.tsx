import type { ReactNode } from 'react';
import { DefaultOn } from '../../density/Density';
import {
  ColorModeOffComp,
  DarkBackgroundThemingComp,
  LightBackgroundThemingComp,
} from '../../theming/themeSurfaces';
import { TouchScreenViewOff } from '../../touchScreen/TouchScreenView';

/** The background of a popover. The look of the page around the anchor doesn't affect the content. */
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
