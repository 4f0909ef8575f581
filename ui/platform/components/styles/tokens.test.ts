import { ThemeTransform } from '@tovu/runtime';
import { expect, test } from 'vitest';
import { getThemeCss } from '../theming/ThemeCssVariables';

const canvas = document.createElement('canvas').getContext('2d');

/** The contrast between a token's colour and white, as the browser renders it. */
function getContrast(token: string) {
  const probe = document.createElement('i');
  probe.style.color = `var(${token})`;
  document.body.append(probe);
  const { color } = getComputedStyle(probe);
  probe.remove();
  if (!canvas) throw new Error('No canvas');
  canvas.fillStyle = color;
  canvas.fillRect(0, 0, 1, 1);
  const [red = 0, green = 0, blue = 0] = [...canvas.getImageData(0, 0, 1, 1).data].map((channel) =>
    channel > 10 ? ((channel / 255 + 0.055) / 1.055) ** 2.4 : channel / 255 / 12.92,
  );
  return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
}

test('whatever its colour, a brand has readable buttons and visible edges', () => {
  const theme = document.createElement('style');
  document.head.append(theme);
  for (const brand_color of ['#ffee00', '#66cc00', '#00cc99', '#00b8d4', '#ff6600', '#3344ff']) {
    theme.textContent = getThemeCss(ThemeTransform.transform({ id: 22, brand_color }));
    expect(getContrast('--color-brand-edge'), `edge of ${brand_color}`).toBeGreaterThan(3.2);
    expect(getContrast('--color-brand'), `button of ${brand_color}`).toBeGreaterThan(4.5);
  }
  theme.remove();
});

test('surfaces, inks and lines come from the tokens', () => {
  const sheets = import.meta.glob<string>(['/ui/**/*.css', '!/ui/**/tokens.css'], {
    query: '?raw',
    import: 'default',
    eager: true,
  });
  // Finds colours written as hex codes or `rgb()`, which should be variables of the design. `#0000` is only
  // transparent. Components with a palette of their own use other colour functions.
  const color = /:[^;{}]*?(#(?!0000\b)[\da-f]{3,8}\b|rgba?\()/gi;
  const found = Object.entries(sheets).flatMap(([path, css]) =>
    [...css.matchAll(color)].map(([value]) => `${path} ${value}`),
  );
  expect(Object.keys(sheets).length).toBeGreaterThan(50);
  expect(found).toEqual([]);
});

test('each variable that a style sheet reads is set somewhere', () => {
  const sources = import.meta.glob<string>(
    ['/ui/**/*.{css,ts,tsx}', '!/ui/**/*.{test,example}.{ts,tsx}'],
    { query: '?raw', import: 'default', eager: true },
  );
  // The CSS variables that are set somewhere. The build sets `--glyph`, the drawing of an icon.
  const names = new Set(['--glyph']);
  for (const source of Object.values(sources)) {
    for (const [name] of source.matchAll(/(?<!var\(\s*)--[a-z][\w-]*/g)) names.add(name);
  }
  const found = Object.entries(sources).flatMap(([path, source]) =>
    [...source.matchAll(/var\(\s*(--[\w-]+)\s*\)/g)].flatMap(([, name = '']) =>
      names.has(name) ? [] : `${path} ${name}`,
    ),
  );
  expect(names.size).toBeGreaterThan(100);
  expect(found).toEqual([]);
});
