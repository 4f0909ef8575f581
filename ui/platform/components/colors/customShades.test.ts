/*
 * Checks how custom colours are classed by brightness and shaded, and that the fixed palette is
 * consistent.
 */
import { expect, test } from 'vitest';
import { BASE_COLORS, COLOR_SHADES, findBaseColor } from './baseColors';
import { buildCustomShades, getBrightness } from './customShades';

// The last two colours are the limits themselves, which still count as light and dark. In the
// first row, 33 is 51, and four steps of 0.2 give 51 + round(204 * 0.8) = 214, or D6.
test.each([
  ['#3366CC', 'default', '#D6E0F5 #ADC2EB #85A3E0 #5C85D6 #3366CC #2952A3 #1F3D7A #142952'],
  ['#F0F0FF', 'light', '#F0F0FF #D8D8E5 #C0C0CC #A8A8B2 #909099 #78787F #606066 #48484C'],
  ['#202020', 'dark', '#BCBCBC #A6A6A6 #909090 #797979 #636363 #4D4D4D #363636 #202020'],
  ['#FFEBF4', 'light', undefined],
  ['#3E3E3E', 'dark', undefined],
])('%s is %s, with the shades %s', (color, brightness, shades) => {
  expect(getBrightness(color)).toBe(brightness);
  if (shades) expect(buildCustomShades(color).join(' ')).toBe(shades);
});

test('every base colour is one of its own shades, and no colour stands in two rows', () => {
  const all = Object.values(COLOR_SHADES).flat();
  // Nine base colours with eight shades each.
  expect(new Set(all.map(({ color }) => color)).size).toBe(72);
  expect(new Set(all.map(({ tooltip }) => tooltip)).size).toBe(72);
  for (const [name, color] of Object.entries(BASE_COLORS)) expect(findBaseColor(color)).toBe(name);
  expect(findBaseColor('#911800')).toBe('RED');
});
