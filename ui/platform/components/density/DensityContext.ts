import { createContext } from 'react';

export const DENSITY_TYPE = { COMPACT: 'COMPACT', DEFAULT: 'DEFAULT' } as const;
export type DensityType = keyof typeof DENSITY_TYPE;

/** Scopes: types of controls that can be even smaller within a compact subtree. */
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

/** How compact a subtree is, and which types of controls are even smaller in it. */
export interface DensityValue {
  type?: DensityType;
  scopeArray: readonly DensityScope[];
}

export const DensityContext = createContext<DensityValue | undefined>(undefined);
