export const BUTTON_VARIANT = {
  PRIMARY: 'PRIMARY',
  SECONDARY: 'SECONDARY',
  DESTRUCTIVE: 'DESTRUCTIVE',
  DESTRUCTIVE_SECONDARY: 'DESTRUCTIVE-SECONDARY',
} as const;
export type ButtonVariant = (typeof BUTTON_VARIANT)[keyof typeof BUTTON_VARIANT];

export const BUTTON_SIZE = { DEFAULT: 'DEFAULT', LARGE: 'LARGE' } as const;
export type ButtonSize = keyof typeof BUTTON_SIZE;

export const AI_BUTTON_SIZE = { DEFAULT: 'DEFAULT', LARGE: 'LARGE', SMALL: 'SMALL' } as const;
export type AIButtonSize = keyof typeof AI_BUTTON_SIZE;

/** Attributes of a button for selected rows. The page's footer stays visible while such a button is enabled. */
export const FOR_SELECTION = { 'data-for-selection': '' };

/** The class of each variant in the modern look. */
export const BUTTON_VARIANT_CLASS: Record<ButtonVariant, string> = {
  PRIMARY: 'm-primary',
  SECONDARY: '',
  DESTRUCTIVE: 'm-destructive',
  'DESTRUCTIVE-SECONDARY': 'm-destructive-secondary',
};
