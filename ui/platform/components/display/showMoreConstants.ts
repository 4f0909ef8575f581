/**
 * Names the button variants of `ShowMoreGroup`, as values and as a type.
 */
export const SHOW_MORE_BUTTON_TYPES = { DEFAULT: 'default', COMPACT: 'compact' } as const;
export type ShowMoreButtonType =
  (typeof SHOW_MORE_BUTTON_TYPES)[keyof typeof SHOW_MORE_BUTTON_TYPES];
