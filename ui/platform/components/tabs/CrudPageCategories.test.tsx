/*
 * Tests the row of tabs in a real browser, where widths, focus and fonts behave as they do for
 * users. Record holds the chosen id in state, so a click changes the selection, and also reports
 * it to a shared mock. Before each test, the mock, the user's toggles and the viewport are reset.
 * Several tests set the width of a surrounding box, which decides how many tabs fit.
 */
import { User } from '@tovu/runtime';
import { type ReactNode, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { classicHost } from '../../core/navigation/classicHost';
import { Router } from '../../core/router/Router';
import { CrudPageCategories } from './CrudPageCategories';
import { PageLayoutTabsContext } from './PageLayoutTabsContext';
import type { CategoryId } from './parseCategories';

const { Category, CategoryGroup } = CrudPageCategories;
const TITLES = [
  'Übersicht',
  'Persönliche Angaben',
  'Beschäftigung',
  'Vergütung und Zuschläge',
  'Pläne',
  'Abwesenheiten',
  'Bank',
  'Steuern und Versicherung',
  'Dokumente',
  'Änderungsverlauf',
];
/**
 * The ids are the indexes of the titles, so "Dokumente" has the id 8.
 */
const tabs = TITLES.map((title, id) => <Category key={title} id={id} title={title} />);
const onCategoryChange = vi.fn();

beforeEach(async () => {
  User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } });
  onCategoryChange.mockClear();
  // Wider than the widest box of the resizing test, which is 1390 pixels.
  await page.viewport(1400, 800);
});

type Props = Omit<Parameters<typeof CrudPageCategories>[0], 'children'>;

function Record({
  children = tabs,
  first,
  ...props
}: Props & { children?: ReactNode; first: CategoryId }) {
  // The prop just gives the initial choice. Rendering again with the same first keeps what was
  // chosen since, on which the popover test relies.
  const [chosen, setChosen] = useState(first);
  const choose = (id: CategoryId) => {
    setChosen(id);
    onCategoryChange(id);
  };
  return (
    <CrudPageCategories {...props} selectedCategoryId={chosen} onCategoryChange={choose}>
      {children}
    </CrudPageCategories>
  );
}

const getStrip = () => document.querySelector('.c-page-tabs') as HTMLElement;
/**
 * Finds elements with the role tab, so neither the popover's button nor its entries are counted.
 */
const listTabs = () =>
  page
    .getByRole('tab')
    .elements()
    .map((tab) => tab.textContent);

/** Waits until the browser has painted the next frame. */
async function waitForPicture() {
  // A frame callback runs before the browser paints; the timeout then waits for a later task.
  await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve));
}

test.each([
  ['first', 0],
  ['longest', 3],
  ['last', 9],
])(
  'tabs make way one by one; nothing overlaps, and the %s one, chosen, can be read',
  async (_, first) => {
    const screen = await render(
      <div>
        <Record first={first} onEditTabs={() => {}} />
      </div>,
    );
    const box = screen.container.firstElementChild as HTMLElement;
    // A font that arrives later would change the widths of the texts in the middle of the test.
    await document.fonts.ready;
    const counts = new Set<number>();
    // Goes through 63 widths, from 1390 down to 150 pixels.
    for (let width = 1390; width >= 150; width -= 20) {
      box.style.width = `${width}px`;
      await waitForPicture();
      const parts = [...getStrip().querySelectorAll('button')].map((part) =>
        part.getBoundingClientRect(),
      );
      // Each button has to start where the previous one ends or further right; the first is
      // compared with 0.
      for (const [index, { left }] of parts.entries()) {
        expect(left).toBeGreaterThanOrEqual(parts[index - 1]?.right ?? 0);
      }
      expect(parts.at(-1)?.right).toBeLessThanOrEqual(box.getBoundingClientRect().right);
      // Searches the whole strip, since the chosen title may be on the popover's button instead of
      // a tab. If it's nowhere, the next expectation fails on undefined.
      const chosen = [...getStrip().querySelectorAll('.c-page-tabs__tab-button-text')].find(
        ({ textContent }) => textContent === TITLES[first],
      );
      // A text that is cut off has a scrollWidth greater than its clientWidth.
      expect(chosen?.scrollWidth).toBeLessThanOrEqual(chosen?.clientWidth ?? 0);
      counts.add(listTabs().length);
    }
    // A set keeps the order of first appearance, so new counts have to turn up from high to low as
    // the box shrinks.
    expect([...counts]).toEqual([...counts].toSorted((a, b) => b - a));
    expect(counts.size).toBeGreaterThan(6);
    // In the narrowest boxes, the row has no tabs left and just the popover offers them.
    expect(counts).toContain(0);
  },
);

test('the popover has the tabs without room, and its button the name of the chosen one', async () => {
  const screen = await render(
    <div style={{ width: 620 }}>
      <Record first={0} />
    </div>,
  );
  await waitForPicture();
  const visible = listTabs();
  expect(visible.length).toBeGreaterThan(1);
  // The chosen tab is the first one, so the visible tabs are the beginning of the list and the
  // hidden ones its end.
  const hidden = TITLES.slice(visible.length);
  await page.getByRole('button', { name: `More tabs (${hidden.length})` }).click();
  const entries = page.getByRole('menuitem').elements();
  expect(entries.map(({ textContent }) => textContent)).toEqual(hidden);
  await page.getByRole('menuitem', { name: 'Dokumente' }).click();
  expect(onCategoryChange).toHaveBeenCalledExactlyOnceWith(8);
  // The button now names the chosen tab, and its counter covers just the other hidden ones: with 4
  // hidden tabs, "More tabs (4)" becomes "Dokumente (3+)".
  const more = page.getByRole('button', { name: `Dokumente (${hidden.length - 1}+)` });
  await more.click();
  // The chosen entry now has the role menuitemradio. Picking it again closes the matter without
  // another call, because CategoryListViewInner ignores the id that is already selected.
  await page.getByRole('menuitemradio', { name: 'Dokumente' }).click();
  expect(onCategoryChange).toHaveBeenCalledOnce();

  await screen.rerender(
    <div style={{ width: 620 }}>
      <Record first={0} isDropdownView />
    </div>,
  );
  expect(listTabs()).toEqual([]);
  // An exact name shows that the counter is gone in the dropdown view.
  await page.getByRole('button', { name: 'Dokumente', exact: true }).click();
  expect(page.getByRole('menuitemradio').elements()).toHaveLength(10);
});

test('arrow keys lead through the tabs and the popover’s button, and past the edit button', async () => {
  const onEditTabs = vi.fn();
  await render(
    <div style={{ width: 500 }}>
      <Record first={1} onEditTabs={onEditTabs} />
    </div>,
  );
  await userEvent.tab();
  await expect.element(page.getByRole('tab', { selected: true })).toHaveFocus();
  // End stops at the popover's button, although the edit button comes after it, because the icon
  // buttons are excluded from the arrow keys' path.
  await userEvent.keyboard('{End}');
  const more = page.getByRole('button', { name: 'More tabs' });
  await expect.element(more).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  const lastEntry = page.getByRole('menuitem').last();
  await userEvent.keyboard('{End}');
  await expect.element(lastEntry).toHaveFocus();
  // React also reports keys pressed in the open menu to the row of tabs. If the row handled them,
  // focus would leave the menu's entry.
  await userEvent.keyboard('{ArrowRight}{ArrowLeft}');
  await expect.element(lastEntry).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  await expect.element(more).toHaveFocus();
  // From the last stop, the arrow wraps round to the first tab.
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(page.getByRole('tab', { name: 'Übersicht' })).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  // Exactly one call also proves that moving the focus alone doesn't choose a tab.
  expect(onCategoryChange).toHaveBeenCalledExactlyOnceWith(0);
  await page.getByRole('button', { name: 'Edit tabs' }).click();
  expect(onEditTabs).toHaveBeenCalledOnce();
});

test('groups are set apart; what is no tab is reported and skipped', async () => {
  // Replaces console.error, both to keep the expected message out of the output and to check it
  // below.
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const onToggleTabs = vi.fn();
  const mount = (children: ReactNode) => (
    <PageLayoutTabsContext value={{ hasTabs: false, onToggleTabs }}>
      <Record first="a">{children}</Record>
    </PageLayoutTabsContext>
  );
  const screen = await render(
    mount([
      <CategoryGroup key="1" id="one">
        <Category id="a" title="A" />
        <Category id="b" title="B" />
      </CategoryGroup>,
      <CategoryGroup key="2" id="empty" />,
      <CategoryGroup key="3" id="two">
        <p>No tab</p>
        <Category id="c" title="C" />
      </CategoryGroup>,
    ]),
  );
  expect(listTabs()).toEqual(['A', 'B', 'C']);
  const separated = [...document.querySelectorAll('.m-last-in-group')];
  // B ends a group that another one follows. C ends the last group, so it isn't set apart.
  expect(separated.map(({ textContent }) => textContent)).toEqual(['B']);
  expect(report).toHaveBeenCalledWith('Unknown category type. It will be skipped.');
  expect(onToggleTabs).toHaveBeenLastCalledWith(true);
  // Without children there are no tabs, and the context has to hear of that too.
  await screen.rerender(mount([]));
  expect(onToggleTabs).toHaveBeenLastCalledWith(false);
  report.mockRestore();
});

test('without a handler of its own, the edit button leads to the page for it', async () => {
  const navigate = vi.spyOn(Router, 'navigate').mockImplementation(() => {});
  const params = { id: 7 };
  const edit = page.getByRole('button', { name: 'Edit tabs' });
  const screen = await render(
    <Record first={0} editTabsButtonConfig={{ spaUrl: 'tabs/edit', params }} />,
  );
  await edit.click();
  expect(navigate.mock.calls[0]?.[0]).toContain('tabs/edit?id=7');

  const classic = <Record first={0} editTabsButtonConfig={{ impl: 'EditTabs', params }} />;
  await screen.rerender(classic);
  await expect.element(edit).not.toBeInTheDocument();
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  // The same element in the same place would let React skip rendering it. The added div makes it
  // mount anew and ask isInClassicHost again.
  await screen.rerender(<div>{classic}</div>);
  await expect.element(edit).toBeVisible();
});
