import { createContext } from 'react';

export const DENSITY_TYPE = { COMPACT: 'COMPACT', DEFAULT: 'DEFAULT' } as const;
export type DensityType = keyof typeof DENSITY_TYPE;

/** Kinds of control that a compact subtree can make more compact still. */
export const DENSITY_SCOPES = {
  COMPACT: {
    ICON_BUTTON: 'ICON_BUTTON',
    RADIO_BUTTON: 'RADIO_BUTTON',
    ICON_BUTTON_FONT_SIZE: 'ICON_BUTTON_FONT_SIZE',
  },
  DEFAULT: {},
} as const;
export type DensityScope = keyof typeof DENSITY_SCOPES.COMPACT;

export const DENSITY_CLASSES = { COMPACT: 'm-compact-size', DEFAULT: '' } as const;

/** How tightly a subtree is laid out. */
export interface DensityValue {
  type?: DensityType;
  scopeArray: readonly DensityScope[];
}

export const DensityContext = createContext<DensityValue | undefined>(undefined);
