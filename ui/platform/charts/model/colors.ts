let context: OffscreenCanvasRenderingContext2D | null | undefined;
const known = new Map<string, string | undefined>();

/**
 * Converts a colour from outside to `rgba(…)`, or returns `undefined` for an invalid one. Colours get into
 * style texts and exported drawings, so nothing else may pass.
 */
export function readColor(color: unknown) {
  if (typeof color !== 'string') return undefined;
  if (!known.has(color)) known.set(color, askBrowser(color));
  return known.get(color);
}

function askBrowser(color: string) {
  context ??= new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true });
  if (!context) return undefined;
  // Finds invalid colours: a canvas ignores them, and keeps the colour that was set before.
  for (const before of ['#010203', '#040506']) {
    context.fillStyle = before;
    context.fillStyle = color;
    if (context.fillStyle === before && color.toLowerCase() !== before) return undefined;
  }
  context.clearRect(0, 0, 1, 1);
  context.fillRect(0, 0, 1, 1);
  const [red = 0, green = 0, blue = 0, alpha = 0] = context.getImageData(0, 0, 1, 1).data;
  return `rgba(${red},${green},${blue},${Math.round((alpha / 255) * 100) / 100})`;
}

const readChannels = (color: string) => (color.match(/[\d.]+/g) ?? []).map(Number);

/** How bright a colour is, from 0 to 1. */
export function getBrightness(color: string) {
  const [red = 0, green = 0, blue = 0] = readChannels(readColor(color) ?? '');
  return (red * 0.299 + green * 0.587 + blue * 0.114) / 255;
}

/** Makes dark colours lighter, since they can't be seen on a dark background. */
export const toLight = (color: string) =>
  mixColors(color, '#fff', Math.max(0.75 - getBrightness(color), 0));

/** Mixes two colours. A `share` of 0 returns `from`, a share of 1 returns `to`. */
export function mixColors(from: string, to: string, share: number) {
  const [first, second] = [from, to].map((color) => readChannels(readColor(color) ?? ''));
  const mixed = (first ?? []).map((channel, i) => channel + ((second?.[i] ?? 0) - channel) * share);
  const [red = 0, green = 0, blue = 0, alpha = 1] = mixed;
  return `rgba(${[red, green, blue].map(Math.round).join(',')},${alpha})`;
}
