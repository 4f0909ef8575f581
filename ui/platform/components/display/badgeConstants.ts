export const BADGE_CONSTANTS = {
  /** Greater numbers aren't shown. The badge is a dot instead. */
  MAX_COUNTER: 999,
  SIZE: { XSMALL: 'm-x-small', SMALL: 'm-small', MEDIUM: 'm-medium', LARGE: 'm-large' },
  COLOR: { BLUE: 'm-blue' },
} as const;
