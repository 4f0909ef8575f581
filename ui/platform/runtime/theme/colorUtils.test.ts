/*
 * Checks the colour arithmetic with exact results, above all at its edges: rounding, clipping,
 * absent arguments and texts in an unsupported form. The last test runs the palette calculation on
 * top of it, for a coloured brand, a hue at the wrap-around and a grey.
 */
import { expect, test } from 'vitest';
import { buildBrandPalette } from './buildBrandPalette';
import {
  darken,
  getBestContrastColor,
  hexToHsl,
  hexToRgba,
  isDarkColor,
  lighten,
  mixOverlay,
  rgbaToHex,
} from './colorUtils';

test('colours are lightened, darkened and mixed by channel', () => {
  // 10% of 255 is 25.5, cut to 25, which is 19 in hexadecimal.
  expect(lighten('#000000', 10)).toBe('#191919');
  // 240 + 25 = 265 is limited to 255.
  expect(lighten('#f0f0f0', 10)).toBe('#ffffff');
  expect(darken('#FFFFFF', 20)).toBe('#cccccc');
  expect(darken('#abcdef')).toBe('#abcdef');
  // Mixing rounds where shifting truncates: 127.5 becomes 128, or 80.
  expect(mixOverlay({ overlay: '#000000', overlayOpacity: 50, base: '#ffffff' })).toBe('#808080');
  // An opacity of 0 counts as absent, so the result isn't the base colour.
  expect(mixOverlay({ overlay: '#000000', overlayOpacity: 0, base: '#ffffff' })).toBe(undefined);
  expect(hexToRgba('#ff0080', 25)).toBe('rgba(255, 0, 128, 0.25)');
  expect(rgbaToHex('rgba(255, 0, 0, 0.5)')).toBe('#ff000080');
  // Three numbers aren't enough, since the alpha channel isn't assumed to be 1.
  expect(rgbaToHex('rgb(255, 0, 0)')).toBe(undefined);
});

test('the easiest to read of the candidates wins', () => {
  expect(getBestContrastColor('#ffff00', '#ffffff', '#000000')).toBe('#000000');
  // Without candidates the answer is white, however poor its contrast.
  expect(getBestContrastColor('#ffff00')).toBe('#ffffff');
  expect(getBestContrastColor(undefined, '#000000')).toBe(undefined);
});

test.each([
  ['hsl(240, 100%, 25%)', true],
  ['  HSLA(187deg 60% 20% / 50%); ', true],
  ['#FFFFFF;', false],
  ['1f707a', true],
  ['no colour', false],
  ['#123', false],
  [undefined, false],
])('%s is dark: %s', (color, isDark) => {
  // Outer spaces, one final semicolon and a missing "#" are accepted, but three digits aren't.
  // Unreadable colours count as not dark.
  expect(isDarkColor(color)).toBe(isDark);
});

test.each<[string, [number, number, number]]>([
  ['#1f707a', [187, 59, 30]],
  ['#ff0000', [0, 100, 50]],
  ['#ff0080', [330, 100, 50]],
  ['#336633', [120, 33, 30]],
  ['#808080', [0, 0, 50]],
])('%s is hue, saturation and lightness %o', (color, hsl) => {
  // For #ff0080 red is the maximum: (0 - 128) / 255 + 6 is about 5.5 sectors, or 330 degrees. The
  // 6 keeps the hue from being negative.
  expect(hexToHsl(color)).toEqual(hsl);
});

test('the palette of a brand keeps its hue, and a grey one has none', () => {
  const palette = buildBrandPalette('#336699');
  expect(palette).toMatchObject({
    color_theme_brand: '#336699',
    color_theme_100: 'hsl(210, 20%, 98%)',
    color_theme_700: 'hsl(210, 70%, 40%)',
    color_theme_800: 'hsl(210, 60%, 30%)',
    color_theme_accent: 'hsl(210, 60%, 80%)',
    color_theme_alpha_15: 'rgba(153, 191, 230, 0.15)',
  });
  // Red and green tie here, which gives 7 sectors or 420 degrees, so the remainder by 360 has to
  // bring it back to 60.
  expect(buildBrandPalette('#cccc33').color_theme_700).toBe('hsl(60, 70%, 40%)');
  // Leaves out the brand colour, the white text colour and the `rgba()` entries, which aren't
  // written as `hsl()`.
  const grey = Object.values(buildBrandPalette('#777777')).filter((color) =>
    color.startsWith('hsl'),
  );
  expect(grey.every((color) => color.includes(', 0%, '))).toBe(true);
});
