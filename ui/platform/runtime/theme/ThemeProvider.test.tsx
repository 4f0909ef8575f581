/*
 * Checks the way of a theme from the attributes of the `html` element to the components. The
 * reader tests set `data-theme` and `data-theme-settings` and call the reader directly, which
 * reads the attributes anew on each call. The last test renders components and changes the shared
 * store instead. That store reads the attributes once, at import, before any test sets them, so it
 * starts with Teal.
 */
import { useContext } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ThemeContext } from './ThemeContext';
import { ThemeProvider } from './ThemeProvider';
import { ThemeSettingsReader } from './ThemeSettingsReader';
import { ThemeTransform } from './ThemeTransform';
import { changeTheme } from './themeStore';

const root = document.documentElement;

// The tests share one document, so attributes left behind would change what the reader returns in
// the next test.
afterEach(() => {
  vi.restoreAllMocks();
  delete root.dataset.theme;
  delete root.dataset.themeSettings;
});

test('a page without theme attributes has the default theme', () => {
  expect(ThemeSettingsReader.get()).toMatchObject({
    name: 'Teal',
    __themeName: 'Neutral',
    isMaximumThemingEnabled: true,
    main: { colorTheme800: 'hsl(187, 60%, 30%)' },
  });
});

/**
 * This id belongs to no system theme, so the palette is calculated from the brand colour. The name
 * tests the decoding: "%e2" alone is no valid UTF-8, and the bare "%" has to survive in plain
 * JSON.
 */
const record = { id: 22, name: 'Château 50%', brand_color: '#336699' };
/**
 * Has a `main` section, by which the reader recognises a theme that needs no conversion.
 */
const finished = ThemeTransform.transform(record);

test.each([
  ['a record', JSON.stringify(record)],
  ['an encoded record', encodeURIComponent(JSON.stringify(record))],
  [
    'a record with single-byte escapes',
    JSON.stringify(record).replace(/[^a-z0-9]/gi, (c) => `%${c.charCodeAt(0).toString(16)}`),
  ],
  [
    'a record with four-digit escapes',
    JSON.stringify(record).replace(
      /[^a-z0-9]/gi,
      (c) => `%u${c.charCodeAt(0).toString(16).padStart(4, '0')}`,
    ),
  ],
  ['a finished theme', JSON.stringify(finished)],
  ['an encoded finished theme', encodeURIComponent(JSON.stringify(finished))],
])('the page names its theme by %s', (_, settings) => {
  root.dataset.theme = 'Ocean';
  root.dataset.themeSettings = settings;
  expect(ThemeSettingsReader.get()).toMatchObject({
    name: 'Ocean',
    __themeName: 'Château 50%',
    main: { colorTheme800: 'hsl(210, 60%, 30%)' },
  });
});

test('settings that cannot be read are logged and give the default theme', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // The first two are still invalid JSON after decoding: "%7B%" becomes "{%". The last two parse,
  // but hold no record.
  for (const settings of ['{"main": ', '%7B%', '[1]', '12']) {
    root.dataset.themeSettings = settings;
    expect(ThemeSettingsReader.get().__themeName).toBe('Neutral');
  }
  expect(log).toHaveBeenCalledTimes(4);
});

test('components follow the theme of the page, and have one without a provider', async () => {
  const Name = () => useContext(ThemeContext).name;
  const screen = await render(
    <>
      <Name />{' '}
      <ThemeProvider>
        <Name />
      </ThemeProvider>
    </>,
  );
  await expect.element(screen.container).toHaveTextContent('Default Teal');
  // Replaces the whole theme, not just its name. The component outside the provider keeps the
  // context's default.
  changeTheme({ name: 'Ocean' });
  await expect.element(screen.container).toHaveTextContent('Default Ocean');
});
