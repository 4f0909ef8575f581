import type { ReactNode } from 'react';
import { ColorModeOffComp, LightBackgroundThemingComp } from '../../theming/themeSurfaces';

/** Keeps a part of the page's frame light on a themed page. */
export const PlainSurface = ({ children }: { children: ReactNode }) => (
  <LightBackgroundThemingComp>
    <ColorModeOffComp>{children}</ColorModeOffComp>
  </LightBackgroundThemingComp>
);
