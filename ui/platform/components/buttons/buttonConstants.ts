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

/** Attributes of a button that works on what is selected. The page's footer stays while it can be pressed. */
export const FOR_SELECTION = { 'data-for-selection': '' };

/** The class of each variant in today's look. */
export const BUTTON_VARIANT_CLASS: Record<ButtonVariant, string> = {
  PRIMARY: 'm-primary',
  SECONDARY: '',
  DESTRUCTIVE: 'm-destructive',
  'DESTRUCTIVE-SECONDARY': 'm-destructive-secondary',
};
