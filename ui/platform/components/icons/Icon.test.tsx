/*
 * Checks `Icon` in a real browser: first the order of its classes and attributes, then the mask
 * image that the stylesheets give to each glyph.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { GLYPHS } from './glyphs';
import { Icon } from './Icon';

test('the classes name glyph and size, and given attributes win', async () => {
  const { container } = await render(
    <Icon icon="icon-note" size={2} className="mark" attrs={{ 'aria-hidden': 'false' }} />,
  );
  const icon = container.querySelector('i');
  expect(icon?.className).toBe('c-icon icon-note icon-2x mark');
  expect(icon?.getAttribute('aria-hidden')).toBe('false');
});

test('every glyph has a drawing that the browser can read', async () => {
  const { container } = await render(
    Object.keys(GLYPHS).map((glyph) => <Icon key={glyph} icon={glyph} />),
  );
  // A failed `decode()` becomes the icon's class name instead of a rejection, so the test waits
  // for all glyphs and names each bad one.
  const unreadable = await Promise.all(
    [...container.querySelectorAll('i')].map((icon) => {
      // The browser returns the address in double quotes, which the pattern relies on.
      const address = /url\("(.*)"\)/.exec(getComputedStyle(icon).maskImage)?.[1] ?? '';
      const image = new Image();
      image.src = address;
      return image.decode().then(
        () => [],
        () => [icon.className],
      );
    }),
  );
  expect(unreadable.flat()).toEqual([]);
});
