/** Constants that the layout of a page and the tabs in it share. */
export const PAGE_LAYOUT_CONSTANTS = {
  STYLING: {
    DEFAULT: 'default',
    GRAY: 'gray',
    GRAY_WHITE: 'gray-white',
    SVG_BACKGROUND: 'svg-background',
    LIGHT_GRAY: 'light-gray',
    THEMED: 'themed',
  },
  STYLING_CLASSES: {
    default: 'm-styling-default',
    gray: 'm-styling-gray',
    'svg-background': 'm-svg-background',
    'light-gray': 'm-styling-light-gray',
    themed: 'm-styling-themed',
  },
  PADDINGS: { NO: 'no', SMALL: 'small', BIG: 'big' },
  PADDING_CLASSES: { no: 'm-no-padding', small: 'm-small-padding', big: 'm-big-padding' },
  APPEARANCE: { DEFAULT: 'DEFAULT', DASHBOARD: 'DASHBOARD', WORKSPACE: 'WORKSPACE' },
  /** Ids of additional rows in a page's footer. `FIXED_EXTRA_ROW_IDS` are for its always visible copy. */
  EXTRA_ROW_IDS: {
    MOBILE: 'page_layout_extra_row_mobile',
    DESKTOP: 'page_layout_extra_row_desktop',
  },
  FIXED_EXTRA_ROW_IDS: {
    MOBILE: 'page_layout_extra_row_fixed_mobile',
    DESKTOP: 'page_layout_extra_row_fixed_desktop',
  },
  /** How much of a page's background picture is covered by the picture's gradient. */
  BACKGROUND_HEIGHT_FACTOR: 0.4,
} as const;

type Constants = typeof PAGE_LAYOUT_CONSTANTS;
export type PageAppearance = keyof Constants['APPEARANCE'];
export type PageStyling = Constants['STYLING'][keyof Constants['STYLING']];
