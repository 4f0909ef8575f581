type Rgb = [red: number, green: number, blue: number];
export type Hsl = [hue: number, saturation: number, lightness: number];

const SIX_DIGITS = /^#?[0-9a-f]{6}$/i;

/** Whether a text is # and six hexadecimal digits: the form of colour that most functions here take. */
export function isHexColor(text?: string): text is string {
  return /^#[0-9a-f]{6}$/i.test(text ?? '');
}

function hexToRgb(color: string): Rgb {
  const digits = color.replace('#', '');
  // Doubles the digits of short colours, such as #fff, which style sheets may contain.
  const whole = digits.length === 3 ? digits.replaceAll(/./g, '$&$&') : digits;
  const channel = (start: number) => Number.parseInt(whole.slice(start, start + 2), 16);
  return [channel(0), channel(2), channel(4)];
}

/** Values below 0 or above 255 are limited to this range. */
function rgbToHex(channels: number[]) {
  const digits = channels.map((channel) =>
    Math.min(Math.max(Math.round(channel), 0), 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${digits.join('')}`;
}

/** Hue in degrees, saturation and lightness in percent, all whole numbers. */
export function hexToHsl(color: string): Hsl {
  const [red, green, blue] = hexToRgb(color).map((channel) => channel / 255) as Rgb;
  const max = Math.max(red, green, blue);
  const range = max - Math.min(red, green, blue);
  const lightness = max - range / 2;
  if (range === 0) return [0, 0, Math.round(lightness * 100)];
  const saturation = range / (1 - Math.abs(2 * lightness - 1));
  const hue = Math.round(60 * getSector()) % 360;
  return [hue, Math.round(saturation * 100), Math.round(lightness * 100)];

  /** The position of the hue on the colour wheel, in sectors of 60 degrees. */
  function getSector() {
    if (max === red) return (green - blue) / range + 6;
    if (max === green) return (blue - red) / range + 2;
    return (red - green) / range + 4;
  }
}

export function hslToRgb([hue, saturation, lightness]: Hsl): Rgb {
  const light = lightness / 100;
  const chroma = (saturation / 100) * Math.min(light, 1 - light);
  const channel = (offset: number) => {
    const sector = (((offset + hue / 30) % 12) + 12) % 12;
    return Math.round(255 * (light - chroma * Math.max(-1, Math.min(sector - 3, 9 - sector, 1))));
  };
  return [channel(0), channel(8), channel(4)];
}

export function toHslText(color: Hsl) {
  const [hue, saturation, lightness] = color.map(Math.round);
  return `hsl(${hue}, ${saturation}%, ${lightness}%)`;
}

/** The contrast ratio of two colours as WCAG 2 defines it, 1 to 21. */
function getContrast(one: Rgb, other: Rgb) {
  const [darker = 0, lighter = 0] = [getLuminance(one), getLuminance(other)].sort((a, b) => a - b);
  return (lighter + 0.05) / (darker + 0.05);
}

function getLuminance(color: Rgb) {
  const [red, green, blue] = color.map((channel) => {
    const share = channel / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  }) as Rgb;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** The candidate with the highest contrast to the colour. If several are equal, the first of them. */
export function getBestContrastColor(color?: string, ...candidates: string[]) {
  if (!color) return undefined;
  const [first = '#ffffff', ...others] = candidates;
  const contrastOf = (candidate: string) => getContrast(hexToRgb(color), hexToRgb(candidate));
  return others.reduce(
    (best, candidate) => (contrastOf(candidate) > contrastOf(best) ? candidate : best),
    first,
  );
}

/** Whether white is easier to read on the colour than black. The colour may also be an `hsl()` text. */
export function isDarkColor(color?: string) {
  const rgb = readColor(color?.trim().replace(/;$/, '') ?? '');
  return rgb !== undefined && getContrast(rgb, [255, 255, 255]) > getContrast(rgb, [0, 0, 0]);
}

function readColor(text: string): Rgb | undefined {
  if (SIX_DIGITS.test(text)) return hexToRgb(text);
  if (!/^hsla?\(/i.test(text)) return undefined;
  const [hue, saturation, lightness] = readNumbers(text);
  return lightness === undefined ? undefined : hslToRgb([hue ?? 0, saturation ?? 0, lightness]);
}

/** Adds a share of full brightness, in percent, to each channel. */
export function lighten(color: string, percent?: number) {
  return shift(color, percent, 1);
}

export function darken(color: string, percent?: number) {
  return shift(color, percent, -1);
}

function shift(color: string, percent: number | undefined, direction: 1 | -1) {
  if (!percent || !SIX_DIGITS.test(color)) return color;
  const amount = Math.trunc((255 * percent) / 100) * direction;
  return rgbToHex(hexToRgb(color).map((channel) => channel + amount));
}

/** Lays a colour over another one; the opacity is in percent. */
export function mixOverlay({
  overlay,
  overlayOpacity,
  base,
}: {
  overlay?: string;
  overlayOpacity?: number;
  base?: string;
}) {
  if (!overlay || !overlayOpacity || !base) return undefined;
  const baseShare = (100 - overlayOpacity) / 100;
  const below = hexToRgb(base);
  return rgbToHex(
    hexToRgb(overlay).map((channel, i) => channel + baseShare * ((below[i] ?? 0) - channel)),
  );
}

export function hexToRgba(color: string, alphaPercent = 100) {
  return `rgba(${hexToRgb(color).join(', ')}, ${alphaPercent / 100})`;
}

/** Returns eight hexadecimal digits, or `undefined` if the text contains fewer than four numbers. */
export function rgbaToHex(text: string) {
  const [red, green, blue, alpha] = readNumbers(text);
  if (red === undefined || green === undefined || blue === undefined || alpha === undefined)
    return undefined;
  return rgbToHex([red, green, blue, alpha * 255]);
}

function readNumbers(text: string) {
  return (text.match(/-?(\d+(\.\d+)?|\.\d+)/g) ?? []).map(Number);
}
