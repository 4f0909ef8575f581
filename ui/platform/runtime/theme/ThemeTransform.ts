/*
 * Converts the service's flat record with snake_case names into the nested theme that components
 * read. `transform` first chooses a palette, either a system theme's or one calculated from the
 * company's colours, and then fills each section from the record, the palette and a few mixed
 * tints. The helpers accept absent values and return an empty object, null or a default for them,
 * so a sparse record still gives a complete set of sections. Nothing here keeps state or changes
 * the record.
 */
import { type BrandPalette, buildBrandPalette } from './buildBrandPalette';
import {
  darken,
  getBestContrastColor,
  isDarkColor,
  isHexColor,
  lighten,
  mixOverlay,
} from './colorUtils';
import {
  COLORS,
  DARK_FONT_COLOR,
  DEFAULT_THEME_CLASSES,
  FONT_COLORS,
  LIGHT_FONT_COLOR,
  THEME_MODIFIERS,
  THEMING_SCALE_BRAND_TOKENS,
  type ThemeModifier,
} from './constants';
import { SYSTEM_THEMES } from './systemThemes';
import type { FontColors, ServerThemeRecord, ThemeObject, ThemePalette } from './themeTypes';

/**
 * Stands in for an absent id, so that a record without one gets the Neutral palette.
 */
const DEFAULT_ID = SYSTEM_THEMES.Neutral.id;

/** Turns the service's theme record into the theme that components read. */
export const ThemeTransform = {
  transform(record: ServerThemeRecord) {
    // In the light view the header's brand background is white, otherwise the palette's brand
    // colour. A record without the flag doesn't count as light.
    const isLightView = record.is_light_view ?? false;
    // The service may send null here, which a default in a destructuring pattern wouldn't replace.
    const header = record.header ?? {};
    const { primary_color: primary, secondary_color: secondary, accent_color: accent } = record;
    const palette = getPalette(record);
    // The tints build on each other: 3% over white, 10% over that result, then 6% over the second.
    // For #195d66 the first is #f8fafa. Without a secondary colour all three are undefined, since
    // `mixOverlay` needs both colours.
    const secondary3op = mixOverlay({ overlay: secondary, overlayOpacity: 3, base: COLORS.WHITE });
    const secondary10op = mixOverlay({
      overlay: secondary,
      overlayOpacity: 10,
      base: secondary3op,
    });

    // The record's name goes to `__themeName`; `name` is left to the reader, which takes it from
    // the page. `satisfies` checks the object but keeps its exact type, so callers can read `main`
    // or `header` without testing for undefined.
    return {
      isMaximumThemingEnabled: record.isMaximumThemingEnabled,
      isLightView,
      main: {
        modifiers: getModifiers(record.modifiers),
        primaryColor: primary,
        secondaryColor: secondary,
        accentColor: accent,
        font: getFontColors(record.font_color),
        fonts: getFonts(record.font_color),
        secondary2: record.secondary2_color,
        secondary3op,
        secondary10opOn3op: secondary10op,
        secondary6opOn10opOn3op: mixOverlay({
          overlay: secondary,
          overlayOpacity: 6,
          base: secondary10op,
        }),
        tertiary1: record.tertiary_color,
        tertiary2: record.tertiary2_color,
        tertiary3: mixOverlay({
          overlay: primary,
          overlayOpacity: THEMING_SCALE_BRAND_TOKENS.COLOR_MIX_DEGREE.tertiary3,
          base: COLORS.WHITE,
        }),
        white: COLORS.WHITE,
        featureIconLightColor: record.feature_icon_light_color,
        featureIconDarkColor: record.feature_icon_dark_color,
        illustrativeIconDark: record.illustrative_icon_dark,
        illustrativeIconMid: record.illustrative_icon_mid,
        illustrativeIconLight: record.illustrative_icon_light,
        ...toThemePalette(palette),
      },
      accent: { color: accent, font: getAccentFont(accent) },
      header: {
        logoPath: header.logo_path,
        logoText: header.logo_text,
        displayLogo: header.display_logo ?? true,
        bgBrandColor: isLightView ? COLORS.WHITE : palette.color_theme_brand,
        bgPrimaryColor: header.bg_primary_color,
        bgSecondary2Color: header.bg_secondary2_color,
        fontColor: getFontColors(header.font_color),
        primaryColor: primary,
        secondaryColor: secondary,
        font: getFontColors(primary),
        logoBgColor: header.logo_bg_color,
      },
      workspace: { primaryColor: primary, secondaryColor: secondary },
      classes: DEFAULT_THEME_CLASSES,
      __themeName: record.name,
      imageSet: getImageSet(record.page_image_set),
    } satisfies ThemeObject;
  },
};

/** The palette of a system theme. For other themes, it is calculated from the company's colours. */
function getPalette(record: ServerThemeRecord): BrandPalette {
  // Ids may arrive as text, so "16" has to match 16. Text that is no number becomes NaN, which
  // equals no id, and the palette is then calculated.
  const id = Number(record.id ?? DEFAULT_ID);
  const known = Object.values(SYSTEM_THEMES).find((theme) => theme.id === id);
  // Returns the whole system theme, not just its palette, and ignores the record's own brand
  // colour.
  if (known) return known;
  // The brand colour comes first. A value such as "blue" is passed over, because the calculation
  // reads hexadecimal digits and would give NaN.
  const color = [record.brand_color, record.primary_color].find(isHexColor);
  return color ? buildBrandPalette(color, record.accent_color) : SYSTEM_THEMES.Neutral;
}

/** Returns only the colours of the palette, under the names that components use. */
function toThemePalette(palette: BrandPalette) {
  // A system theme also has fields such as `id` and `primary_color`, which the prefix keeps out.
  // The renaming turns `color_theme_800` into `colorTheme800`, and `color_theme_text_OnLight` into
  // `colorThemeTextOnLight`.
  const colors = Object.entries(palette).filter(([name]) => name.startsWith('color_theme_'));
  return Object.fromEntries(
    colors.map(([name, color]) => [
      name.replace(/_(\w)/g, (_, first) => first.toUpperCase()),
      color,
    ]),
  ) as ThemePalette;
}

function getModifiers(switchedOn?: string[] | null) {
  // Starts from the known options, so each of them gets true or false, and unknown names from the
  // service are dropped.
  const names = Object.keys(THEME_MODIFIERS) as ThemeModifier[];
  return Object.fromEntries(
    names.map((name) => [name, switchedOn?.includes(name) ?? false]),
  ) as Record<ThemeModifier, boolean>;
}

function getFontColors(color?: string): FontColors {
  if (!color) return {};
  // White can't get lighter, so its variants are darker: #e6e6e6 and #cccccc. Other colours are
  // lightened, as black is to #191919 and #333333. The record may spell white in capitals, hence
  // the lower case.
  const shade = color.toLowerCase() === COLORS.WHITE ? darken : lighten;
  return { main: color, hover: shade(color, 10), disabled: shade(color, 20) };
}

function getFonts(color?: string) {
  // The company's colour takes the side it suits, and the other side gets plain black or white. An
  // absent colour isn't dark, so `light` is then empty and `dark` is black.
  return isDarkColor(color)
    ? { dark: getFontColors(color), light: getFontColors(LIGHT_FONT_COLOR) }
    : { dark: getFontColors(DARK_FONT_COLOR), light: getFontColors(color) };
}

function getAccentFont(accent?: string) {
  if (!accent) return null;
  // Light text wins a tie, as the first candidate. The winner is returned unchanged, so it can be
  // compared with the constant.
  const best = getBestContrastColor(accent, LIGHT_FONT_COLOR, DARK_FONT_COLOR);
  return best === LIGHT_FONT_COLOR ? FONT_COLORS.light : FONT_COLORS.dark;
}

function getImageSet(images: ServerThemeRecord['page_image_set']) {
  // A width can be present without an address, which would make a broken `srcSet` entry.
  const sources = Object.entries(images ?? {}).filter(([, address]) => address);
  if (!sources.length) return null;
  // The key "w768" becomes the descriptor "768w". `src` is undefined if there is no picture of
  // width 1920, even when others exist.
  return {
    srcSet: sources.map(([width, address]) => `${address} ${width.slice(1)}w`).join(','),
    src: images?.w1920,
  };
}
