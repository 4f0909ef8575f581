/*
 * Turns a theme into one CSS text and keeps that text on the page in a style element. The text
 * starts with a root rule that declares a variable for each colour with a value, followed by extra
 * blocks for the switches that are on. The style element depends on the text alone, so a new theme
 * object that yields the same text leaves the element in place.
 */
import { THEME_MODIFIERS, type ThemeObject } from '@tovu/runtime';
import { GlobalStyles } from './GlobalStyles';
import { useCurrentTheme } from './useCurrentTheme';

/**
 * A step serves both as part of a theme key and as part of a variable name: 155 reads
 * `colorTheme155` and writes `--color_theme_155`. Changing a number here changes both.
 */
const PALETTE_STEPS = [100, 150, 155, 200, 300, 350, 400, 500, 600, 700, 800, 900, 1000] as const;

/** Sets the theme's colours as CSS variables on the document root, for all style sheets. */
export function ThemeCssVariables() {
  return <GlobalStyles css={getThemeCss(useCurrentTheme())} />;
}

export function getThemeCss(theme: ThemeObject) {
  // A colour without a value becomes an empty string and is filtered out below. Declaring it
  // anyway would write the word "undefined" into the style sheet, and `var()` fallbacks would no
  // longer apply.
  const variables = Object.entries(getVariables(theme)).map(([name, value]) =>
    value ? `--${name}: ${value};` : '',
  );
  const { modifiers } = theme.main ?? {};
  // The root rule is written even if it has no variables. A switch that is off or absent leaves a
  // falsy entry, which the filter removes.
  return [
    `:root { ${variables.filter(Boolean).join(' ')} }`,
    modifiers?.[THEME_MODIFIERS.COLORED_BUTTONS] && getClassicButtonsCss(theme),
    modifiers?.[THEME_MODIFIERS.ROUNDED_CORNERS] && ROUNDED_CORNERS,
  ]
    .filter(Boolean)
    .join('\n');
}

/**
 * Sections of the theme may be absent, so the lookups are optional and give undefined, which the
 * caller skips. The property names are the variable names without the leading dashes.
 */
function getVariables({ main, accent, header }: Partial<ThemeObject>) {
  const palette = PALETTE_STEPS.map((step) => [`color_theme_${step}`, main?.[`colorTheme${step}`]]);
  return {
    qnt_sys_color_theme_primary: main?.primaryColor,
    qnt_sys_color_theme_secondary_1: main?.secondaryColor,
    qnt_sys_color_theme_secondary_2: main?.secondary2,
    qnt_sys_color_theme_tertiary_1: main?.tertiary1,
    qnt_sys_color_theme_tertiary_2: main?.tertiary2,
    qnt_sys_color_theme_pxp: main?.accentColor,
    qnt_sys_color_theme_featureIcon_light: main?.featureIconLightColor,
    qnt_sys_color_theme_featureIcon_dark: main?.featureIconDarkColor,
    qnt_sys_color_theme_illustrativeIcon_dark: main?.illustrativeIconDark,
    qnt_sys_color_theme_illustrativeIcon_mid: main?.illustrativeIconMid,
    qnt_sys_color_theme_illustrativeIcon_light: main?.illustrativeIconLight,
    qnt_sys_color_theme_headerBackground_primary: header?.bgPrimaryColor,
    qnt_sys_color_theme_headerBackground_secondary_2: header?.bgSecondary2Color,
    qnt_sys_color_theme_main_font_main: main?.font?.main,
    qnt_sys_color_theme_main_font_hover: main?.font?.hover,
    qnt_sys_color_theme_main_font_disabled: main?.font?.disabled,
    qnt_sys_color_theme_accent_font_main: accent?.font?.main,
    qnt_sys_color_theme_accent_font_hover: accent?.font?.hover,
    qnt_sys_color_theme_accent_font_disabled: accent?.font?.disabled,
    color_theme_brand: main?.colorThemeBrand,
    ...(Object.fromEntries(palette) as Record<string, string | undefined>),
    color_theme_accent: main?.colorThemeAccent,
    color_theme_accentIcon_light: main?.colorThemeAccentIconLight,
    color_theme_accentIcon_dark: main?.colorThemeAccentIconDark,
    color_theme_illustrativeIcon_dark: main?.colorThemeIllustrativeIconDark,
    color_theme_illustrativeIcon_mid: main?.colorThemeIllustrativeIconMid,
    color_theme_illustrativeIcon_light: main?.colorThemeIllustrativeIconLight,
    color_theme_text_OnLight: main?.colorThemeTextOnLight,
    color_theme_text_OnDark: main?.colorThemeTextOnDark,
    color_theme_alpha_10: main?.colorThemeAlpha10,
    color_theme_alpha_15: main?.colorThemeAlpha15,
    color_theme_alpha_25: main?.colorThemeAlpha25,
    color_theme_login_bg: main?.colorThemeLoginBg,
    color_theme_logo_bg: header?.logoBgColor,
  };
}

/** Styles for dialogs of the service's classic pages, which have to override the pages' own styles. */
function getClassicButtonsCss({ main }: ThemeObject) {
  // Disabled buttons are left out of the three rules. The rule for active, hovered and focused
  // buttons has one class more than the two before it, so it wins over them although they are
  // marked important too.
  const button = '#legacy_modal .btn:not([disabled])';
  const { primaryColor, secondaryColor, font } = main ?? {};
  return `
${button}.btn-primary { background-color: ${primaryColor} !important; border-color: ${primaryColor} !important; }
${button}.btn-secondary { border-color: ${primaryColor} !important; color: ${primaryColor} !important; }
${button}:is(.btn-primary, .btn-secondary):is(.active, :active, :hover, :focus) { background-color: ${secondaryColor} !important; border-color: ${secondaryColor} !important; color: ${font?.main} !important; }`;
}

const ROUNDED_CORNERS = `
:root { --radius-button: 999px; }
#legacy_modal .modal-head { border-top-width: 10px !important; }
#legacy_modal ._overlay { border-radius: 5px; }`;
