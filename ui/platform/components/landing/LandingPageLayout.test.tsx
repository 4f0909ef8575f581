/*
 * Tests the landing page layout in a real browser, along with the colour calculation that decides
 * whether a hero counts as dark. The layout tests read the rendered text: which background a block
 * reports, and in which order its parts follow each other.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { isDarkColor } from '../../runtime/theme/colorUtils';
import { LandingPageLayout } from './LandingPageLayout';
import { resolveOpaqueColor } from './resolveOpaqueColor';

const { Hero, Content } = LandingPageLayout;

afterEach(() => vi.restoreAllMocks());

// Translucent colours are judged as they look on white. Black at 0.8 leaves 255 × 0.2 = 51, which
// is #333333 and dark; at 0.5 it leaves 127, which is #7f7f7f and no longer dark.
test.each([
  ['#1c5fa8', '#1c5fa8', true],
  ['rgba(0, 0, 0, 0.5)', '#7f7f7f', false],
  ['rgba(0, 0, 0, 0.8)', '#333333', true],
  ['#00000080', '#7f7f7f', false],
  ['rgba(0, 0, 0, 0)', undefined, false],
  [undefined, undefined, false],
])('%s is seen as %s', (color, seen, isDark) => {
  expect(resolveOpaqueColor(color)).toBe(seen);
  expect(isDarkColor(seen)).toBe(isDark);
});

const Surface = () => <output>{useBackgroundModifiers().join('') || 'light'}</output>;

test('each block is drawn for its own background', async () => {
  // The null between the blocks stands for a block left out by a condition, which the layout must
  // accept.
  const screen = await render(
    <LandingPageLayout>
      <Hero backgroundColorToken="qnt_sys_color_info">
        <Surface />
      </Hero>
      {null}
      <Content title="Courses">
        <Surface />
      </Content>
    </LandingPageLayout>,
  );
  const surfaces = [...screen.container.querySelectorAll('output')];
  expect(surfaces.map(({ textContent }) => textContent)).toEqual(['m-cm-dark', 'light']);
});

test('what stands beside a title goes below the body on phones', async () => {
  const { innerWidth, innerHeight } = window;
  try {
    await page.viewport(800, 600);
    const screen = await render(
      <Content title="Courses" itemsArea="All">
        Body
      </Content>,
    );
    const readOrder = () => screen.container.textContent;
    expect(readOrder()).toBe('CoursesAllBody');
    await page.viewport(500, 600);
    // The component renders again some time after the resize, so the new order has to be awaited.
    await vi.waitFor(() => expect(readOrder()).toBe('CoursesBodyAll'));
  } finally {
    // The viewport outlives the test, so it is reset even after a failure.
    await page.viewport(innerWidth, innerHeight);
  }
});

test.each([
  ['a text', 'Hello'],
  ['another element', <p key="other">Hello</p>],
])('%s is no block', async (_, child) => {
  // React also logs errors thrown while rendering; this keeps the expected one out of the output.
  vi.spyOn(console, 'error').mockReturnValue();
  await expect(render(<LandingPageLayout>{child}</LandingPageLayout>)).rejects.toThrow(
    'LandingPageLayout contains unexpected children',
  );
});
