import './texts';

export const COLOR_BRIGHTNESS = { LIGHT: 'light', DARK: 'dark', DEFAULT: 'default' } as const;
export type ColorBrightness = (typeof COLOR_BRIGHTNESS)[keyof typeof COLOR_BRIGHTNESS];

/** The tick on a colour is black from `LUMA_DARK` on. From `LUMA_LIGHT` on, the colour has an edge. */
export const LUMA_DARK = 102;
export const LUMA_LIGHT = 250;

/** Colours at least as light as `WHITE` count as light, and those at least as dark as `BLACK` as dark. */
const LUMA_COLOR = { BLACK: '#3E3E3E', WHITE: '#FFEBF4' };
const WEIGHTS = [0.2126, 0.7152, 0.0722];

/** The distance of each shade from the colour itself. Positive counts are lighter, negative ones darker. */
const STEPS: Record<ColorBrightness, { size: number; counts: readonly number[] }> = {
  light: { size: 0.1, counts: [0, -1, -2, -3, -4, -5, -6, -7] },
  dark: { size: 0.1, counts: [7, 6, 5, 4, 3, 2, 1, 0] },
  default: { size: 0.2, counts: [4, 3, 2, 1, 0, -1, -2, -3] },
};

const number = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => `${name}${index + 1}`);

const LABELS: Record<ColorBrightness, readonly string[]> = {
  light: ['customColor', ...number('lightCustomColor', 7)],
  dark: [...number('darkCustomColor', 7), 'customColor'],
  default: [...number('lightCustomColor', 4), 'customColor', ...number('darkCustomColor', 3)],
};

/** The text keys for the names of a custom colour's shades, in the order of the shades. */
export const getCustomShadeLabels = (brightness: ColorBrightness) =>
  LABELS[brightness].map((key) => `core.colors.${key}`);

const readChannels = (color: string) =>
  [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));

/** The perceived brightness of a colour, from 0 to 255. */
export function getLuma(color: string) {
  return readChannels(color).reduce((sum, value, index) => sum + value * (WEIGHTS[index] ?? 0), 0);
}

export function getBrightness(color: string): ColorBrightness {
  const luma = getLuma(color);
  if (luma >= getLuma(LUMA_COLOR.WHITE)) return COLOR_BRIGHTNESS.LIGHT;
  return luma <= getLuma(LUMA_COLOR.BLACK) ? COLOR_BRIGHTNESS.DARK : COLOR_BRIGHTNESS.DEFAULT;
}

/** Eight shades around a colour of the user's own, from light to dark. */
export function buildCustomShades(color: string) {
  const channels = readChannels(color);
  const { size, counts } = STEPS[getBrightness(color)];
  return counts.map((count) => {
    const factor = size * Math.abs(count);
    const shade = channels.map((value) =>
      count > 0 ? value + Math.round((255 - value) * factor) : value - Math.round(value * factor),
    );
    return color.charAt(0) + shade.map(toHex).join('');
  });
}

function toHex(value: number) {
  const channel = Math.min(255, Math.max(0, value)) || 0;
  return channel.toString(16).padStart(2, '0').toUpperCase();
}
