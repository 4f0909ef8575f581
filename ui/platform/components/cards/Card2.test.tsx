/*
 * Checks the card and its parts in a browser, by roles, text, classes and measured sizes. The
 * tests go from the card's name, the order of its parts and its scrolling to the actions in its
 * footer. Each render holds a single card, which `getCard` relies on, and the toggle set before
 * each test applies to all of them.
 */
import { User } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { Card2 } from './Card2';
import { SummaryCard } from './SummaryCard';

const { Header, Body, Footer } = Card2;
const { Featured } = Body;

beforeEach(() => User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } }));

/**
 * The cast hides a null, so a missing card only shows as an error where the result is used.
 */
const getCard = () => document.querySelector('.c-card') as HTMLElement;

// The level is that of the one heading expected, and 0 means that there is none. The first row
// passes 7, which is no valid heading level, and expects 2. In the second row, "Hours" must not
// become another heading of level 3.
test.each<[what: string, name: string, level: number, children: ReactNode]>([
  ['its title', 'Pay', 2, <Header key="1" title="Pay" headingLevel={7} />],
  [
    'the first of its titles',
    'Pay',
    3,
    [<Header key="1" title="Pay" headingLevel={3} />, <Header key="2" title="Hours" />],
  ],
  ['a general word, without a title', 'Information', 0, [false, <Body key="1">12</Body>, null]],
])('a card is named by %s', async (_, name, level, children) => {
  await render(<Card2>{children}</Card2>);
  await expect.element(page.getByRole('region', { name, exact: true })).toBeVisible();
  expect(page.getByRole('heading', { level }).elements()).toHaveLength(level ? 1 : 0);
  // The card may contain just one id, the one that its `aria-labelledby` refers to. With two
  // titles, this means that the second has no id.
  const ids = [...getCard().querySelectorAll('[id]')].map(({ id }) => id);
  expect(ids).toEqual([getCard().getAttribute('aria-labelledby')]);
});

test('dynamic content: the footer follows the body, if there is one of each', async () => {
  // Places the footer first and the header last. With one body, the card has to sort its parts;
  // with two, it keeps this order and goes without the class for dynamic content.
  const mount = (...bodies: string[]) => (
    <Card2 modifications={{ isDynamicContent: true }}>
      <Footer>Foot</Footer>
      {bodies.map((text) => (
        <Body key={text}>{text}</Body>
      ))}
      <Header title="Head" />
    </Card2>
  );
  const screen = await render(mount('Body'));
  expect(getCard().textContent).toBe('HeadBodyFoot');
  expect(getCard()).toHaveClass('m-dynamic-content');
  await screen.rerender(mount('One', 'Two'));
  expect(getCard().textContent).toBe('FootOneTwoHead');
  expect(getCard()).not.toHaveClass('m-dynamic-content');
});

test('a body that is too long for its card scrolls, by keys, too', async () => {
  await render(
    <div style={{ height: 200 }}>
      <Card2>
        <Header title="History" />
        <Body>
          <div style={{ height: 900 }}>Long ago</div>
        </Body>
        <Footer>End</Footer>
      </Card2>
    </div>,
  );
  // The wrapper allows 200 px while the content needs 900, so the body has to give way and scroll.
  expect(getCard().offsetHeight).toBe(200);
  const body = getCard().querySelector('.c-card__body') as HTMLElement;
  expect(body.scrollHeight).toBeGreaterThan(900);
  // Waits, since the tab index may be set only after the body has been measured. With 0, the body
  // can be reached by Tab and then scrolled by keys.
  await vi.waitFor(() => expect(body.tabIndex).toBe(0));
  const footer = getCard().querySelector('.c-card__footer') as HTMLElement;
  expect(footer.getBoundingClientRect().bottom).toBeLessThanOrEqual(
    getCard().getBoundingClientRect().bottom,
  );
});

test('only the parts of a card may stand in it', async () => {
  // Records the errors and keeps them out of the test's output. The arguments are turned into
  // strings below, as they can be error objects.
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  await render(
    <ErrorBoundary>
      <Card2>
        <p>Text</p>
      </Card2>
    </ErrorBoundary>,
  );
  expect(report.mock.calls.flat().map(String).join()).toContain(
    'Card2 contains unexpected children',
  );
  // Puts the real `console.error` back, since a later test watches it as well.
  report.mockRestore();
});

test('a summary keeps its look under what its owner changes', async () => {
  await render(
    <SummaryCard modifications={{ hasBorder: true }}>
      <Header title="Probation" />
      <Body>
        <Featured>
          <Featured.TimeProgress
            currentValue="2027-03-03T08:30"
            from="2027-03-01T08:30"
            to="2027-06-30"
          />
        </Featured>
      </Body>
    </SummaryCard>,
  );
  // `m-border` comes from the owner's modifications, and must add to the summary's own classes
  // instead of replacing them.
  expect(getCard()).toHaveClass('m-summary', 'm-border', 'm-themed-surface');
  // From March 1, 08:30, to March 3, 08:30, exactly two days have passed, hence "2 days" before
  // the dates of the whole range.
  expect(getCard()).toHaveTextContent('Probation2 daysMar 1, 2027 - Jun 30, 2027');
});

test('of a card’s quick actions four are at hand, and the others in a menu', async () => {
  const onClick = vi.fn();
  // Only watches, so messages still reach the console. React reports duplicate keys there, which
  // would happen if the actions were keyed by their icons.
  const reportError = vi.spyOn(console, 'error');
  // With six actions and `index % 3`, each icon class occurs twice: "Notes" and "Print" both have
  // `icon-0`.
  const icons = ['Notes', 'Files', 'History', 'Print', 'Share', 'Delete'].map((label, index) => ({
    label,
    ariaLabel: label,
    // Some actions have the same icon.
    iconClass: `icon-${index % 3}`,
    onClick: () => onClick(label),
  }));
  const move = { label: 'Move', onClick: () => onClick('Move') };
  await render(
    <Card2>
      <Footer>
        <Footer.QuickActions iconActions={icons} labelActions={[move]} />
      </Footer>
    </Card2>,
  );
  // Prefers the `aria-label`, because a button that shows just an icon has no text to compare.
  const names = (role: 'button' | 'menuitem') =>
    page
      .getByRole(role)
      .elements()
      .map((button) => button.getAttribute('aria-label') ?? button.textContent);
  // Six icons are two too many, so "Share" and "Delete" go to the menu, followed by "Move", which
  // has no icon.
  expect(names('button')).toEqual(['Notes', 'Files', 'History', 'Print', 'More actions']);
  await page.getByRole('button', { name: 'More actions' }).click();
  await expect.element(page.getByRole('menuitem', { name: 'Share' })).toBeVisible();
  expect(
    page
      .getByRole('menuitem')
      .elements()
      .map(({ textContent }) => textContent),
  ).toEqual(['Share', 'Delete', 'Move']);
  await page.getByRole('menuitem', { name: 'Delete' }).click();
  await page.getByRole('button', { name: 'Files' }).click();
  // One action was chosen from the menu and one from the row, so both ways must call the right
  // handler, once each.
  expect(onClick.mock.calls.flat()).toEqual(['Delete', 'Files']);
  expect(reportError).not.toHaveBeenCalled();
});

test('main actions share their row with quick ones, or have it for themselves', async () => {
  const onSelect = vi.fn();
  const mount = (width: number, iconActions = [{ label: 'Notes', iconClass: 'icon-note' }]) => (
    <Card2>
      <Footer>
        <Footer.MainAndQuickActionsFooter
          mainActions={[{ label: 'Open' }, { label: 'Copy', disabled: true }]}
          splitActions={[{ label: 'Approve' }]}
          quickActions={{ iconActions }}
          mainActionsRelativeWidth={width}
        />
        <Footer.SelectionWithQuickActions isSelected onSelect={onSelect} />
      </Footer>
    </Card2>
  );
  // Shares outside the range from 0 to 1 are limited to it: -0.2 becomes 0%, and 1.4 becomes 100%.
  const screen = await render(mount(-0.2));
  const getShare = () => document.querySelector<HTMLElement>('.c-card__footer-grid-item');
  expect(getShare()?.style.width).toBe('0%');
  await screen.rerender(mount(1.4));
  expect(getShare()?.style.width).toBe('100%');
  await screen.rerender(mount(0.5, []));
  // Without quick actions there is nothing to share the row with, so the element with the relative
  // width is gone.
  expect(getShare()).toBeNull();
  await expect.element(page.getByRole('button', { name: 'Approve' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Copy' })).toBeDisabled();
  await page.getByRole('button', { name: 'Selected' }).click();
  // The card is selected already, so the press asks for the opposite state.
  expect(onSelect).toHaveBeenCalledExactlyOnceWith(false);
});
