/*
 * Renders `QuickActions` in a browser and reads from the DOM which actions are buttons, which are
 * in the menu, and in which order. Two helpers gather the labels from these two places. The
 * viewport is reset before each test, because one test narrows it to phone width.
 */
import type { ReactNode } from 'react';
import { beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CollapsibleItem } from '../buttonRows/collapsible/collapsibleItems';
import { Button } from '../buttons/Button';
import { QuickActions } from './QuickActions';

beforeEach(() => page.viewport(900, 700));

const listButtons = () =>
  [...document.querySelectorAll('.l-quick-actions__links button')].map((b) => b.textContent);
/**
 * Fails if there is no menu, so call it only when some actions are expected there.
 */
const listMenu = async () => {
  await page.getByRole('button', { name: 'More actions' }).click();
  return page
    .getByRole('menuitem')
    .elements()
    .map((item) => item.textContent);
};

const LETTERS = [...'ABCDEFGH'];
const letters = LETTERS.map((label) => <Button key={label} label={label} />);

// Eight actions with the default limit of 6 leave G and H for the menu. 2.5 isn't a whole number,
// so it counts as no limit, just as `isShowAll` overrides the 2.
test.each([
  [{}, 'ABCDEF', 'GH'],
  [{ maximumVisible: 0 }, '', 'ABCDEFGH'],
  [{ maximumVisible: 2.5 }, 'ABCDEFGH', ''],
  [{ maximumVisible: 2, isShowAll: true }, 'ABCDEFGH', ''],
])('with %o the buttons are "%s", and in the menu are "%s"', async (options, shown, others) => {
  await render(
    <QuickActions {...options}>
      <QuickActions.Buttons>{letters}</QuickActions.Buttons>
    </QuickActions>,
  );
  expect(listButtons().join('')).toBe(shown);
  if (others) expect((await listMenu()).join('')).toBe(others);
  else expect(page.getByText('More actions').elements()).toHaveLength(0);
});

test('weights make the order, and phones have one of their own', async () => {
  const { MOST_SIGNIFICANT_MOBILE_ONLY } = CollapsibleItem.BUTTONS_SPECIFIC_WEIGHTS;
  // These weights aren't in the expected order, so children that are passed on unsorted make the
  // test fail.
  const weights = [MOST_SIGNIFICANT_MOBILE_ONLY, 3, undefined, 1, 'LINKS_DEFAULT'] as const;
  await page.viewport(640, 700);
  await render(
    <QuickActions>
      <QuickActions.Buttons>
        {weights.map((weight) => (
          <CollapsibleItem key={String(weight)} weight={weight}>
            <Button label={String(weight)} buttonClasses="own" />
          </CollapsibleItem>
        ))}
      </QuickActions.Buttons>
    </QuickActions>,
  );
  const others = ['undefined', '1', '3', 'LINKS_DEFAULT'];
  expect(listButtons()).toEqual([MOST_SIGNIFICANT_MOBILE_ONLY, ...others]);
  // One pixel less than 640 is already phone width. The new order comes with a later render, hence
  // the polling.
  await page.viewport(639, 700);
  await expect.poll(listButtons).toEqual([...others, MOST_SIGNIFICANT_MOBILE_ONLY]);
  // The button inside the `CollapsibleItem` is restyled too, and keeps its own class.
  await expect.element(page.getByRole('button', { name: '3' })).toHaveClass('own', 'mb-3');
});

test('the section of its own stands first, and nothing is drawn for nothing', async () => {
  const mount = (custom: ReactNode) => (
    <QuickActions>
      <QuickActions.CustomSection>{custom}</QuickActions.CustomSection>
      <QuickActions.Buttons />
    </QuickActions>
  );
  const { container, rerender } = await render(mount(<p>Due on Friday</p>));
  // The one child is the custom section: an empty `Buttons` adds neither a list nor a menu.
  expect(container.querySelector('.l-quick-actions')?.children).toHaveLength(1);
  await rerender(mount(null));
  expect(container.childElementCount).toBe(0);
});
