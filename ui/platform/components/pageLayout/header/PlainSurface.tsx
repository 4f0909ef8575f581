import type { ReactNode } from 'react';
import { ColorModeOffComp, LightBackgroundThemingComp } from '../../theming/themeSurfaces';

/** Keeps a part of the page's frame light where the company's theme makes the page dark or coloured. */
export const PlainSurface = ({ children }: { children: ReactNode }) => (
  <LightBackgroundThemingComp>
    <ColorModeOffComp>{children}</ColorModeOffComp>
  </LightBackgroundThemingComp>
);
