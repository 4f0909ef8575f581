export const BADGE_CONSTANTS = {
  /** A larger counter is no longer shown. */
  MAX_COUNTER: 999,
  SIZE: { XSMALL: 'm-x-small', SMALL: 'm-small', MEDIUM: 'm-medium', LARGE: 'm-large' },
  COLOR: { BLUE: 'm-blue' },
} as const;
