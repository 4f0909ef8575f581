/*
 * Checks the conversion of service records into themes: the defaults for absent fields, the
 * colours derived from a company's own, the choice of the palette's source and the background
 * picture. The expected colours are exact, so a change to the rounding or to the shade table shows
 * up here.
 */
import { expect, test } from 'vitest';
import { FONT_COLORS } from './constants';
import { ThemeTransform } from './ThemeTransform';

test('a record with next to nothing in it gives the default theme', () => {
  // Without an id the record counts as the Neutral theme, hence the teal of hue 187.
  const theme = ThemeTransform.transform({});
  expect(theme.main.modifiers).toEqual({
    NEW_BRANDING: false,
    ROUNDED_CORNERS: false,
    COLORED_BUTTONS: false,
  });
  expect(theme.main.colorTheme800).toBe('hsl(187, 60%, 30%)');
  expect(theme.header.displayLogo).toBe(true);
  expect(theme.accent.font).toBe(null);
  expect(theme.imageSet).toBe(null);
});

test("a company's own colours", () => {
  const { main, header, accent } = ThemeTransform.transform({
    id: 22,
    brand_color: '#336699',
    primary_color: '#000000',
    accent_color: '#ffff00',
    font_color: '#FFFFFF',
    modifiers: ['ROUNDED_CORNERS'],
  });
  expect(main.colorThemeBrand).toBe('#336699');
  expect(main.colorThemeAccent).toBe('#ffff00');
  expect(main.modifiers.ROUNDED_CORNERS).toBe(true);
  // Black at 4% over white: 255 - 0.04 * 255 = 244.8, rounded to 245, which is f5.
  expect(main.tertiary3).toBe('#f5f5f5');
  expect(main.font).toEqual({ main: '#FFFFFF', hover: '#e6e6e6', disabled: '#cccccc' });
  // White text isn't dark, so it fills `fonts.light`, and `fonts.dark` falls back to black.
  expect(main.fonts.dark.main).toBe('#000000');
  expect(header.bgBrandColor).toBe('#336699');
  expect(accent.font).toBe(FONT_COLORS.dark);
});

test.each([
  [{ id: 22, brand_color: '#336699' }, 'hsl(210, 60%, 30%)'],
  [{ id: '99', primary_color: '#336699' }, 'hsl(210, 60%, 30%)'],
  [{ id: 99, brand_color: 'blue', primary_color: '#336699' }, 'hsl(210, 60%, 30%)'],
  [{ id: 99 }, 'hsl(187, 60%, 30%)'],
])('filled buttons of theme %o have a colour', (record, color) => {
  // The records cover a brand colour, a primary colour in its place, a brand colour in the wrong
  // form, which is skipped, and no colour at all, which gives the Neutral palette.
  const { main } = ThemeTransform.transform(record);
  expect(main.colorTheme800).toBe(color);
  expect(main.colorThemeAccent).toBe(main.colorTheme400);
});

test('a background picture comes in the widths that there are', () => {
  const page_image_set = { w768: '/a.jpg', w1920: '/b.jpg' };
  expect(ThemeTransform.transform({ page_image_set }).imageSet).toEqual({
    srcSet: '/a.jpg 768w,/b.jpg 1920w',
    src: '/b.jpg',
  });
});
