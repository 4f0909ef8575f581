import type { BrandPalette } from './buildBrandPalette';
import type { DEFAULT_THEME_CLASSES, ThemeModifier } from './constants';

/** A company's theme, as the service sends it. Colours are "#" and six hexadecimal digits. */
export interface ServerThemeRecord {
  id?: number | string;
  name?: string;
  /** The names of the enabled options, as in `THEME_MODIFIERS`. */
  modifiers?: string[] | null;
  isMaximumThemingEnabled?: boolean;
  /** Whether the site's header is white. */
  is_light_view?: boolean;
  primary_color?: string;
  secondary_color?: string;
  secondary2_color?: string;
  tertiary_color?: string;
  tertiary2_color?: string;
  accent_color?: string;
  brand_color?: string;
  font_color?: string;
  header?: {
    logo_path?: string;
    logo_text?: string;
    display_logo?: boolean;
    bg_primary_color?: string;
    bg_secondary2_color?: string;
    font_color?: string;
    logo_bg_color?: string;
  } | null;
  /** Addresses of the page's background picture, by the picture's width. */
  page_image_set?: Partial<Record<'w768' | 'w1366' | 'w1920' | 'w2560' | 'w3840', string>> | null;
  feature_icon_light_color?: string;
  feature_icon_dark_color?: string;
  illustrative_icon_dark?: string;
  illustrative_icon_mid?: string;
  illustrative_icon_light?: string;
}

/** A text colour and its variants. Empty if the theme doesn't define the colour. */
export interface FontColors {
  main?: string;
  hover?: string;
  disabled?: string;
}

type CamelCase<Name extends string> = Name extends `${infer Head}_${infer Tail}`
  ? `${Head}${Capitalize<CamelCase<Tail>>}`
  : Name;

/** The brand palette under the names that components use: `colorTheme800`. */
export type ThemePalette = { [Name in keyof BrandPalette as CamelCase<Name>]: string };

export interface ThemeMain extends Partial<ThemePalette> {
  modifiers?: Partial<Record<ThemeModifier, boolean>> | null;
  primaryColor?: string;
  secondaryColor?: string;
  accentColor?: string;
  font?: FontColors;
  /** Text colours: `dark` for light backgrounds, and `light` for dark backgrounds. */
  fonts?: { dark: FontColors; light: FontColors };
  secondary2?: string;
  secondary3op?: string;
  secondary10opOn3op?: string;
  secondary6opOn10opOn3op?: string;
  tertiary1?: string;
  tertiary2?: string;
  tertiary3?: string;
  white?: string;
  featureIconLightColor?: string;
  featureIconDarkColor?: string;
  illustrativeIconDark?: string;
  illustrativeIconMid?: string;
  illustrativeIconLight?: string;
}

export interface ThemeHeader {
  logoPath?: string;
  logoText?: string;
  displayLogo?: boolean;
  bgBrandColor?: string;
  bgPrimaryColor?: string;
  bgSecondary2Color?: string;
  fontColor?: FontColors;
  primaryColor?: string;
  secondaryColor?: string;
  font?: FontColors;
  logoBgColor?: string;
}

/** The theme that components read. Any section can be missing, since parts of a page may remove some. */
export interface ThemeObject {
  name?: string | readonly string[];
  isMaximumThemingEnabled?: boolean;
  isLightView?: boolean;
  main?: ThemeMain;
  accent?: { color?: string; font?: FontColors | null };
  header?: ThemeHeader;
  dashboard?: { font?: FontColors };
  workspace?: { primaryColor?: string; secondaryColor?: string };
  classes?: typeof DEFAULT_THEME_CLASSES;
  colors?: Record<string, string>;
  imageSet?: { srcSet: string; src?: string } | null;
  __themeName?: string;
  /** Whether the page may use the theme's colours for its background. */
  isBackgroundModeAllowed?: boolean;
  isContentBackgroundDisabled?: boolean;
  /** Whether this part of the page has a dark background. */
  isDarkBackground?: boolean;
  /** The background colour of this part of the page. */
  backgroundColor?: string;
}
