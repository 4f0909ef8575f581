import type { ReactNode } from 'react';
import { ColorModeOffComp, LightBackgroundThemingComp } from '../../theming/themeSurfaces';

/** For a part of the frame that stays light on a themed page. */
export const PlainSurface = ({ children }: { children: ReactNode }) => (
  <LightBackgroundThemingComp>
    <ColorModeOffComp>{children}</ColorModeOffComp>
  </LightBackgroundThemingComp>
);
