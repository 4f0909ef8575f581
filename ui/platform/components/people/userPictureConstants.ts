export const USER_PICTURE_SIZES = {
  SMALL: 'small',
  MEDIUM: 'medium',
  LARGE: 'large',
  X_LARGE: 'x-large',
  XX_LARGE: 'xx-large',
} as const;
export type UserPictureSize = (typeof USER_PICTURE_SIZES)[keyof typeof USER_PICTURE_SIZES];

/** The classes of photos that aren't square: wider than they are high, or higher than wide. */
export const PICTURE_FILL = {
  HORIZONTAL: 'm-fill-horizontal',
  VERTICAL: 'm-fill-vertical',
} as const;

export const USER_PICTURE_CONSTANTS = { USER_PICTURE_SIZES, PICTURE_FILL } as const;

export const USER_PICTURE_COLORS = {
  TEAL: 'm-teal',
  BLUE: 'm-blue',
  GREEN: 'm-green',
  YELLOW: 'm-yellow',
  ORANGE: 'm-orange',
  RED: 'm-red',
  PURPLE: 'm-purple',
  ORCHID: 'm-orchid',
} as const;
export type UserPictureColor = (typeof USER_PICTURE_COLORS)[keyof typeof USER_PICTURE_COLORS];
