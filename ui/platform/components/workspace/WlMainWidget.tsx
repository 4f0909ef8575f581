import type { ReactNode } from 'react';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './WlMainWidget.css';

/** A card in the middle of a workspace. */
export const WlMainWidget = ({ title, children }: { title?: ReactNode; children?: ReactNode }) => (
  <LightBackgroundThemingComp>
    <div className="c-wsl-widget">
      {title && <h2 className="c-wsl-widget__title">{title}</h2>}
      <div className="c-wsl-widget__body">{children}</div>
    </div>
  </LightBackgroundThemingComp>
);
