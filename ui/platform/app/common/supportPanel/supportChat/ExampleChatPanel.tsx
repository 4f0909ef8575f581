import type { ReactNode } from 'react';
import { LightBackgroundThemingComp } from '../../../../components/theming/themeSurfaces';

/** Imitates the support panel in examples, with its size and its light background. */
export const ExampleChatPanel = ({ children }: { children: ReactNode }) => (
  <LightBackgroundThemingComp>
    <div
      style={{
        '--focus-ring': 'var(--on-light-focus-ring)',
        position: 'relative',
        width: 400,
        maxWidth: '100%',
        height: 640,
        border: '1px solid var(--color-line)',
        background: 'var(--color-surface)',
        color: 'var(--color-ink)',
      }}
    >
      {children}
    </div>
  </LightBackgroundThemingComp>
);
