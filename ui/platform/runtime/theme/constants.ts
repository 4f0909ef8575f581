/*
 * Holds the fixed values that the theme code shares: base colours, text colours with their
 * variants, default names and settings, options and CSS classes. The variants are calculated while
 * the module loads, so `colorUtils` has to be ready by then and must not import from here.
 */
import { darken, lighten } from './colorUtils';

/**
 * Keep white in lower case: `getFontColors` lowers the case of a colour before comparing it with
 * this one.
 */
export const COLORS = {
  WHITE: '#ffffff',
  BLACK: '#000000',
  LOCHMARA: '#0a75c2',
  DEEP_BLUE: '#0f3c61',
};

export const LIGHT_FONT_COLOR = COLORS.WHITE;
export const DARK_FONT_COLOR = COLORS.BLACK;

/**
 * "Light" and "dark" describe the text, not its background. The variants are #e6e6e6 and #cccccc
 * for light, #191919 and #333333 for dark. Only the outer object is frozen.
 */
export const FONT_COLORS = Object.freeze({
  light: {
    main: LIGHT_FONT_COLOR,
    hover: darken(LIGHT_FONT_COLOR, 10),
    disabled: darken(LIGHT_FONT_COLOR, 20),
  },
  dark: {
    main: DARK_FONT_COLOR,
    hover: lighten(DARK_FONT_COLOR, 10),
    disabled: lighten(DARK_FONT_COLOR, 20),
  },
});

/**
 * The reader uses this name when the page has no `data-theme` or an empty one.
 */
export const DEFAULT_THEME_NAME = 'Teal';

/**
 * The name is a list here, which `ThemeObject` allows beside a plain text.
 */
export const DEFAULT_THEME_SETTINGS = Object.freeze({
  name: [DEFAULT_THEME_NAME],
  isMaximumThemingEnabled: true,
  colors: {},
  isDarkBackground: false,
});

/** How much of the original colour its lighter variants contain, in percent. */
export const THEMING_SCALE_BRAND_TOKENS = {
  COLOR_MIX_DEGREE: { secondary3: 70, secondary2: 80, tertiary2: 20, tertiary3: 4 },
};

/** Options that a company can enable in its theme. */
export const THEME_MODIFIERS = {
  NEW_BRANDING: 'NEW_BRANDING',
  ROUNDED_CORNERS: 'ROUNDED_CORNERS',
  COLORED_BUTTONS: 'COLORED_BUTTONS',
} as const;

export type ThemeModifier = keyof typeof THEME_MODIFIERS;

/** The class of components whose theme enables rounded corners. */
export const ROUNDED_MODIFIER = 'm-rounded';

/**
 * Converted themes and the context's default refer to this same object, so a change to it at run
 * time would reach all of them.
 */
export const DEFAULT_THEME_CLASSES = {
  dashboardSuperHeader: {
    widget: {
      background: 'u-dark-background',
      textColor: 'u-main-color',
      pillBackground: 'u-extra-background',
    },
    employeeBanner: {
      textColor: 'u-main-color',
      uploadBtnBackground: 'u-main-background',
      userPhotoBorderColor: 'u-main-border',
      userPhotoDefaultBackground: 'u-main-background',
    },
    todaysTasks: {
      refresh: { textColor: 'u-main-color', background: 'u-main-background' },
      item: { textColor: 'u-main-color' },
    },
    todaysTasksPopover: { background: 'u-main-background' },
  },
};
