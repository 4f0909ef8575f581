/*
 * Derives a whole palette from one brand colour. Its hue is combined with the fixed saturation and
 * lightness of each step, and the other entries are aliases of steps, the given colours or
 * translucent variants. The type of the result serves as the definition of a palette elsewhere.
 */
import { type Hsl, hexToHsl, hslToRgb, toHslText } from './colorUtils';

/** The saturation and lightness of each shade, in percent. The hue is that of the brand colour. */
const STEPS = {
  color_theme_100: [20, 98],
  color_theme_150: [25, 96],
  color_theme_155: [46, 93],
  color_theme_200: [46, 93],
  color_theme_300: [48, 88],
  color_theme_350: [48, 83],
  color_theme_400: [60, 80],
  color_theme_500: [60, 75],
  color_theme_600: [60, 65],
  color_theme_700: [70, 40],
  color_theme_800: [60, 30],
  color_theme_900: [60, 25],
  color_theme_1000: [60, 20],
  color_theme_login_bg: [58, 96],
} as const;

type Step = keyof typeof STEPS;

/** Calculates a theme's palette from a brand colour with six hexadecimal digits. */
export function buildBrandPalette(brandColor = '', accentColor = '') {
  // The brand's own lightness is dropped, and its saturation matters only when it is 0. Greys have
  // hue 0, which is red, so the fixed saturations would otherwise tint their palette.
  const [hue, brandSaturation] = hexToHsl(brandColor);
  const colorOf = (saturation: number, lightness: number): Hsl => [
    hue,
    brandSaturation === 0 ? 0 : saturation,
    lightness,
  ];
  const steps = Object.fromEntries(
    Object.entries(STEPS).map(([step, [saturation, lightness]]) => [
      step,
      toHslText(colorOf(saturation, lightness)),
    ]),
  ) as Record<Step, string>;

  // The same shade as `color_theme_500`, but as channels, which `rgba()` needs. For #336699 they
  // are 153, 191, 230.
  const glaze = hslToRgb(colorOf(60, 75)).join(', ');
  return {
    ...steps,
    color_theme_brand: brandColor,
    color_theme_accent: accentColor || steps.color_theme_400,
    color_theme_accentIcon_light: steps.color_theme_600,
    color_theme_accentIcon_dark: steps.color_theme_900,
    color_theme_illustrativeIcon_dark: steps.color_theme_800,
    color_theme_illustrativeIcon_mid: steps.color_theme_700,
    color_theme_illustrativeIcon_light: steps.color_theme_500,
    color_theme_text_OnLight: steps.color_theme_1000,
    color_theme_text_OnDark: '#FFFFFF',
    color_theme_alpha_10: `rgba(${glaze}, 0.1)`,
    color_theme_alpha_15: `rgba(${glaze}, 0.15)`,
    color_theme_alpha_25: `rgba(${glaze}, 0.25)`,
  };
}

/**
 * A new entry above thus becomes part of the system themes' required shape and, in camel case, of
 * `ThemePalette`.
 */
export type BrandPalette = ReturnType<typeof buildBrandPalette>;
