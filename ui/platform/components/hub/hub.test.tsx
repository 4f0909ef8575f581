/*
 * Checks the shortening of groups and the number of columns as plain functions, and then the whole
 * layout in a real browser whose viewport is resized. The layout tests cover opening and closing
 * all links of a group, the return of the focus, link clicks, the phone accordion with its footer,
 * and articles in the card. The viewport, the mocks and the article loader are shared between
 * tests and are reset after each one.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SpaNavigator } from '../../core/navigators/navigators';
import { StyledButton } from '../buttons/StyledButton';
import { setUpPopupPage } from '../popups/fakePage';
import { articleSlot } from './articleSlot';
import { HubLayout } from './HubLayout';
import { getHubColumnCount, type HubGroup, shortenGroup } from './hubRecords';

/**
 * Numbers from 0, so toLinks('time', 9) ends with time8, the ninth link.
 */
const toLinks = (prefix: string, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    linkId: `${prefix}${index}`,
    label: `${prefix}${index}`,
    url: `${prefix}/${index}`,
    description: `About ${prefix}${index}`,
  }));
const toCategory = (categoryId: string, count: number) => ({
  categoryId,
  label: categoryId,
  links: toLinks(categoryId, count),
});

setUpPopupPage();
/**
 * Taken before any test resizes the viewport, so that it can be restored afterwards.
 */
const { innerWidth, innerHeight } = window;
beforeEach(() => {
  // Turns on each toggle that is asked for, so the results don't depend on the settings of an
  // account.
  vi.spyOn(User, 'isToggleEnabled').mockReturnValue(true);
});
afterEach(async () => {
  vi.restoreAllMocks();
  articleSlot.load = undefined;
  await page.viewport(innerWidth, innerHeight);
});

// The limit is 8 and covers the group's own links first, then the categories in order. With 5 own
// links and categories of 2, 4 and 3, the first category fits whole, the second keeps 1 link, and
// the third is dropped. Exactly 8 links already count as shortened, while 6 don't.
test.each([
  [7, [], 7, [], false],
  [8, [], 8, [], true],
  [9, [1], 8, [], true],
  [5, [2, 4, 3], 5, [2, 1], true],
  [0, [2, 4], 0, [2, 4], false],
])('of %i links and %j in categories come %i and %j', (own, inside, links, categories, isMore) => {
  const group = {
    id: 'a',
    label: 'A',
    links: toLinks('own', own),
    categories: inside.map((count, index) => toCategory(`c${index}`, count)),
  };
  const short = shortenGroup(group, 8);
  expect(short.links).toHaveLength(links);
  expect(short.categories.map((category) => category.links.length)).toEqual(categories);
  expect(short.isShortened).toBe(isMore);
});

// Custom breakpoints replace the default ones: with 500 as the lowest, 1700 gives its 4 columns,
// and 400 lies below it and falls back to 1.
test.each([
  [1000, undefined, 1],
  [1400, undefined, 2],
  [1700, undefined, 3],
  [1700, { 500: 4 }, 4],
  [400, { 500: 4 }, 1],
])('a hub of %i px with %j has %i columns', (width, breakpoints, count) => {
  expect(getHubColumnCount(width, breakpoints)).toBe(count);
});

/**
 * Time is long enough to be shortened and pay isn't, so there is a single button for all links,
 * and time8 is visible only after a click on it.
 */
const GROUPS: HubGroup[] = [
  { id: 'time', label: 'Time', links: toLinks('time', 9) },
  { id: 'pay', label: 'Pay', links: toLinks('pay', 1) },
];
const getLink = (name: string) => page.getByRole('link', { name, exact: true });
const getSeeAll = () => page.getByRole('button', { name: 'View all' });

// The widths lie on either side of the 1024 at which the view changes from popup to page.
test.each([
  [1200, 'Back to all categories', false],
  [900, 'Close', true],
])(
  'at %i px one gets to all links of a group, and back to its button',
  async (width, back, isPopup) => {
    await page.viewport(width, 800);
    const onCloseSeeAll = vi.fn();
    await render(<HubLayout groups={GROUPS} isSeeAllExpanded onCloseSeeAll={onCloseSeeAll} />);
    await getSeeAll().click();
    await expect.element(getLink('time8')).toBeVisible();
    expect(document.querySelector('[role=dialog]') !== null).toBe(isPopup);
    // The popup is closed by the keyboard and the view in the page by its link, so both ways of
    // closing are covered.
    if (isPopup) await userEvent.keyboard('{Escape}');
    else await page.getByRole('link', { name: back }).click();
    // In the page the button is mounted anew, and beneath the popup it was there all along; it has
    // to get the focus in both cases.
    await expect.element(getSeeAll()).toHaveFocus();
    await expect.element(getLink('time8')).not.toBeInTheDocument();
    expect(onCloseSeeAll).toHaveBeenCalledOnce();
  },
);

test('all links of a group stay open while the window changes, and are closed once', async () => {
  await page.viewport(900, 800);
  const onCloseSeeAll = vi.fn();
  await render(<HubLayout groups={GROUPS} isSeeAllExpanded onCloseSeeAll={onCloseSeeAll} />);
  await getSeeAll().click();
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toBeVisible();
  // Crossing the breakpoint unmounts the popup. That must not count as closing by the user, so the
  // group has to reappear in the page.
  await page.viewport(1200, 800);
  await expect.element(dialog).not.toBeInTheDocument();
  await expect.element(getLink('Back to all categories')).toBeVisible();
  await page.viewport(900, 800);
  // Takes the last button of that name, as the popup's footer comes after its header.
  await dialog.getByRole('button', { name: 'Close' }).last().click();
  await expect.element(dialog).not.toBeInTheDocument();
  await expect.element(getSeeAll()).toHaveFocus();
  // Counts over the whole test, so a call caused by the resizing would show up here as a second
  // one.
  expect(onCloseSeeAll).toHaveBeenCalledOnce();
});

test('a link opens its page; one to another site is left to the owner', async () => {
  // Replaces the navigation, so that the test page stays where it is and the requested route can
  // be read from the calls.
  const navigate = vi
    .spyOn(SpaNavigator, 'navigateWithSavedState')
    .mockReturnValue(undefined as never);
  const onClickLink = vi.fn();
  const outside = { linkId: 'outside', label: 'Outside', url: 'https://example.com' };
  const groups = [{ id: 'a', label: 'A', links: [...toLinks('in', 1), outside] }];
  await render(<HubLayout groups={groups} onClickLink={onClickLink} showDescriptionsToggle />);
  // The toggle starts off, so the description checked next can only come from this click.
  await page.getByRole('checkbox', { name: 'Show descriptions' }).click({ force: true });
  await expect.element(getLink('in0')).toHaveAccessibleDescription('About in0');
  await getLink('Outside').click();
  await getLink('in0').click();
  // Both clicks are reported, in order, but only the inner link leads to a navigation.
  expect(onClickLink.mock.calls).toEqual([['outside'], ['in0']]);
  expect(navigate.mock.calls).toMatchObject([[{ spaUrl: 'in/0' }]]);
});

test('on phones groups open by their titles, and what can be done is in the footer', async () => {
  await page.viewport(500, 800);
  // Has to be in the document before rendering, because the layout's footer looks for it only
  // once, on its first render.
  const footer = document.createElement('div');
  footer.id = '_page-footer';
  document.body.append(footer);
  const button = <StyledButton key="new" label="New company" />;
  const screen = await render(<HubLayout title="Hub" groups={GROUPS} actionButtons={[button]} />);
  // The button is drawn outside the container of the rendered layout, in the element added above.
  expect(footer.textContent).toBe('New company');
  await expect.element(getLink('pay0')).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Pay' }).click();
  await expect.element(getLink('pay0')).toBeVisible();
  await page.viewport(900, 800);
  // Polls, because the layout renders again some time after the viewport has changed. The buttons
  // then move from the footer to the header.
  await expect.poll(() => footer.textContent).toBe('');
  expect(screen.container.textContent).toContain('New company');
  // Added by hand and outside the rendered tree, so the test has to remove it itself.
  footer.remove();
});

test('an article of the card opens once the part that draws it is there', async () => {
  // No externalUrl, but a recentLinkUrl, which is what makes this link open an article.
  const link = {
    linkId: 'week',
    label: 'The first week',
    url: '',
    recentLinkUrl: 'week',
    tag: 'A',
  };
  const card = { categories: [{ categoryId: 'read', label: 'Read', links: [link] }] };
  await render(<HubLayout card={card} />);
  // Set after rendering on purpose of the check: the loader only has to be there at the click.
  articleSlot.load = async () => ({
    default: ({ selectedArticleLinkData }) => <p>Tagged {selectedArticleLinkData.tag}</p>,
  });
  await getLink('The first week').click();
  await expect.element(page.getByText('Tagged A')).toBeVisible();
});
