/*
 * Renders whole pages in a real browser and checks the resulting DOM at a phone's and a desktop's
 * width. Before each test, the navigation, the address and the router are set up and the two
 * elements are added in which the site takes up parts of a page; afterwards they are removed
 * again. Width, desktop scrolling and the custom renderer are global state, so a test that changes
 * them relies on this reset or undoes the change itself. Many checks wait, since a resize or a
 * portal takes effect only after a further render.
 */
import { PageLayoutState, User } from '@tovu/runtime';
import type { ComponentProps, ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import { NavigationTransform } from '../../core/navigation/NavigationTransform';
import { Router } from '../../core/router/Router';
import { toggleDesktopScrollingClass } from '../../core/scrolling/desktopScrollUtils';
import type { AskRequest } from '../../runtime/events/ask';
import { Event } from '../../runtime/events/Event';
import { emitter } from '../../runtime/events/emitter';
import { StyledButton } from '../buttons/StyledButton';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { PageLayout } from './PageLayout';
import { pageTitleOnPhone } from './pageTitleOnPhone';

const { Header, SubHeader, MiniSubHeader, Content, Footer } = PageLayout;
const { SubHeaderItem, SubHeaderLayout, Categories } = SubHeader;

/**
 * Widths on either side of the mobile breakpoint: at 500 the actions are expected in the footers,
 * at 1280 in the header.
 */
const PHONE = 500;
const DESKTOP = 1280;

/** Resolves once the page has received the resize event. */
async function resize(width: number) {
  // The browser sends no resize event if the width stays the same, so waiting for one would never
  // end.
  if (window.innerWidth === width) return;
  // The listener is added before the viewport changes, so that the event cannot be missed.
  const known = new Promise((resolve) =>
    window.addEventListener('resize', resolve, { once: true }),
  );
  await page.viewport(width, 800);
  await known;
}

beforeEach(async () => {
  User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } });
  // The label matters to the test of the title on phones: a page called "People" at this address
  // has the same title as its menu item.
  const people = { url: 'team/people', label: 'People', visible: true };
  NavigationModel.set(NavigationTransform.navigation({ manager: [people] }));
  history.pushState(null, '', '#team/people');
  Router.init();
  // These elements lie outside the rendered page. The tests look in `_page-footer` for the second
  // copy of the footer.
  for (const id of ['_mini-sub-header', '_page-footer']) {
    document.body.append(Object.assign(document.createElement('div'), { id }));
  }
  await resize(DESKTOP);
});

afterEach(() => {
  Router.stop();
  // A page reads this setting when it mounts, so a leftover `true` would give the desktop pages of
  // later tests a footer.
  toggleDesktopScrollingClass(false);
  for (const id of ['_mini-sub-header', '_page-footer']) document.getElementById(id)?.remove();
  vi.restoreAllMocks();
});

const find = (selector: string) => document.querySelector(selector);
/**
 * Gives an empty list, not an error, if nothing matches the selector, so a missing footer compares
 * equal to `[]`.
 */
const getButtons = (selector: string) =>
  [...document.querySelectorAll(`${selector} button`)].map(({ textContent }) => textContent);

const share = <StyledButton label="Share" />;
const exportButton = <StyledButton label="Export" />;

test('what can be done stands in the header, and on phones in both footers', async () => {
  const screen = await render(
    <PageLayout>
      <Header title="Hours">
        <Header.HeaderActions buttons={share} />
      </Header>
      <Content>40 hours</Content>
      <Footer>
        <Footer.FooterActions buttons={exportButton} />
      </Footer>
    </PageLayout>,
  );
  const where = () =>
    ['.l-page-layout-header__actions', '.l-page-layout-footer', '#_page-footer'].map(getButtons);
  // In order: the header's actions, the footer within the page, the site's footer. On a desktop
  // just the first has a button.
  expect(where()).toEqual([['Share'], [], []]);
  await resize(PHONE);
  // "Export" replaces "Share" on phones: where the footer has actions of its own, the header's are
  // not added to them.
  await vi.waitFor(() => expect(where()).toEqual([[], ['Export'], ['Export']]));
  await expect.element(screen.getByText('40 hours')).toBeVisible();
});

// The first text of each row completes the test's name. Buttons placed directly in the header move
// to the footer, whereas those in `HeaderActions` do not, and a footer with nothing but links is
// not rendered.
test.each<[string, ReactNode, ReactNode, string[]]>([
  ['an older header gives its buttons', exportButton, null, ['Export']],
  ['a new header gives none', <Header.HeaderActions key="1" buttons={share} />, null, []],
  ['links alone are no reason', null, <Footer.FooterActions key="1" links={share} />, []],
])('on phones, %s to the footer', async (_rule, headerChildren, footerChildren, expected) => {
  await resize(PHONE);
  await render(
    <PageLayout>
      <Header title="Hours">
        <Header.SuperHeader>Team</Header.SuperHeader>
        {headerChildren}
      </Header>
      <Content />
      <Footer>{footerChildren}</Footer>
    </PageLayout>,
  );
  expect(getButtons('#_page-footer')).toEqual(expected);
  expect(Boolean(find('.l-page-layout-footer'))).toBe(expected.length > 0);
  // The super header stays on top although the header's other children are replaced on phones.
  expect(find('.l-page-layout-header')?.firstElementChild?.textContent).toBe('Team');
});

test('wide windows have a footer only where the page scrolls as a whole', async () => {
  const extra = <Footer.ExtraRow mode="desktop">3 of 40 are chosen</Footer.ExtraRow>;
  const layout = (props?: ComponentProps<typeof PageLayout>) => (
    <PageLayout {...props}>
      <Header title="Hours">{share}</Header>
      <Content />
      <Footer>{extra}</Footer>
    </PageLayout>
  );
  // The page is unmounted before the setting changes, because a mounted page keeps the value that
  // it read first. A mere re-render would still show no footer.
  const still = await render(layout());
  expect(find('.l-page-layout-footer')).toBeNull();
  await still.unmount();
  toggleDesktopScrollingClass(true);
  const screen = await render(layout());
  // The text is exactly that of the extra row, which shows that "Share" stays out of the footer on
  // a desktop.
  expect(find('#_page-footer')?.textContent).toBe('3 of 40 are chosen');
  // This prop is read on each render, so here a re-render is enough.
  await screen.rerender(layout({ isFooterAllowedInDesktop: false }));
  expect(find('.l-page-layout-footer')).toBeNull();
});

test('on phones the title that the menu shows too is left to the site, with the way back', async () => {
  await resize(PHONE);
  const layout = (header: ComponentProps<typeof Header>) => (
    <PageLayout>
      <Header title="People" backButtonFallback="team/home" {...header} />
      <Content />
    </PageLayout>
  );
  const screen = await render(layout({}));
  // No prop asks for the back button: it is displayed unless the header or the site turns it off.
  const left = { title: 'People', hasBackButton: true, backButtonFallback: 'team/home' };
  expect([find('.l-page-layout-header'), pageTitleOnPhone.value]).toEqual([null, left]);

  // The title still equals the menu's label, but the menu cannot show custom content, so the
  // header returns and the site's title is cleared.
  await screen.rerender(layout({ renderCustomContent: () => 'All employers' }));
  expect(find('.l-page-layout-header')?.textContent).toContain('All employers');
  expect(pageTitleOnPhone.value).toBeUndefined();

  // "Person" differs from the menu's "People", so the page has to show this title itself.
  await screen.rerender(layout({ title: 'Person' }));
  await expect.element(screen.getByRole('heading', { name: 'Person' })).toBeVisible();
  await screen.rerender(layout({}));
  // The same title that was left out on the phone is back in the header on a desktop, even though
  // the menu shows it too.
  await resize(DESKTOP);
  await expect.element(screen.getByRole('heading', { name: 'People' })).toBeVisible();
  expect(pageTitleOnPhone.value).toBeUndefined();
});

test('content from elsewhere fills the rows of the footer as they come and go', async () => {
  await resize(PHONE);
  const warn = vi.spyOn(console, 'warn');
  // The text is given inside `Content` but appears in the row of the footer, so the two can mount
  // and unmount independently.
  const layout = (hasRow: boolean) => (
    <PageLayout>
      <Header title="Hours">{share}</Header>
      <Content>
        <Footer.ExtraRowContent>40 hours</Footer.ExtraRowContent>
      </Content>
      <Footer>{hasRow && <Footer.ExtraRow mode="mobile" hasVerticalPadding={false} />}</Footer>
    </PageLayout>
  );
  const screen = await render(layout(true));
  const getRows = () =>
    [...document.querySelectorAll('.m-extra-row.only-mobile.m-no-vertical-paddings')].map(
      ({ textContent }) => textContent,
    );
  // Two entries for one row, because on phones the footer is rendered both in the page and in
  // `_page-footer`.
  await vi.waitFor(() => expect(getRows()).toEqual(['40 hours', '40 hours']));
  await screen.rerender(layout(false));
  expect(getRows()).toEqual([]);
  // The content stayed mounted while it had no row. It has to find the new row, not hold on to the
  // removed one.
  await screen.rerender(layout(true));
  await vi.waitFor(() => expect(getRows()).toEqual(['40 hours', '40 hours']));
  expect(warn).not.toHaveBeenCalled();
});

test('rows for all windows do not go with others', async () => {
  await resize(PHONE);
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // A row without a mode applies to all windows and would compete with the desktop row, so the
  // whole footer is refused with an error.
  await render(
    <PageLayout>
      <Header title="Hours">{share}</Header>
      <Content />
      <Footer>
        <Footer.ExtraRow>a</Footer.ExtraRow>
        <Footer.ExtraRow mode="desktop">b</Footer.ExtraRow>
      </Footer>
    </PageLayout>,
  );
  expect(find('.c-page-footer')).toBeNull();
  expect(error).toHaveBeenCalledWith('Unsupportable configuration of footer');
});

test('tabs make the content their panel, and several bars stand one below the other', async () => {
  const tabs = (
    <Categories selectedCategoryId="week">
      <Categories.Category id="week" title="Week" />
    </Categories>
  );
  // The second bar has just a right cell. Its left cell is still rendered, empty, and takes the
  // dashboard class from the page's appearance.
  const screen = await render(
    <PageLayout appearance="DASHBOARD">
      <Header title="Hours" />
      <SubHeader>
        <SubHeaderItem>{tabs}</SubHeaderItem>
        <SubHeaderItem>
          <SubHeaderLayout rightCell="June" />
        </SubHeaderItem>
      </SubHeader>
      <Content>40 hours</Content>
    </PageLayout>,
  );
  await expect.element(screen.getByRole('tabpanel')).toHaveTextContent('40 hours');
  expect(document.querySelectorAll('.l-page-layout-sub-header__bar')).toHaveLength(2);
  expect(find('.l-page-layout-sub-header__categories')).toBeNull();
  expect(find('.c-sub-header-layout__left-cell.m-dashboard')?.textContent).toBe('');
  // Without tabs, the content must lose its role as a panel, or assistive technology would
  // announce a panel that belongs to no tab.
  await screen.rerender(
    <PageLayout>
      <Header title="Hours" />
      <Content>40 hours</Content>
    </PageLayout>,
  );
  await expect.element(screen.getByRole('tabpanel')).not.toBeInTheDocument();
});

test('the small header has what the page gives it, and nothing empty', async () => {
  await render(
    <PageLayout>
      <Header title="Hours" />
      <MiniSubHeader
        actions={<MiniSubHeader.Actions buttons={[]} />}
        customContentExtraItems={
          <MiniSubHeader.CustomItems>
            <MiniSubHeader.CustomItems.CustomItem />
            <MiniSubHeader.CustomItems.CustomItem>saved</MiniSubHeader.CustomItems.CustomItem>
          </MiniSubHeader.CustomItems>
        }
      >
        <b>Hours</b>
        <MiniSubHeader.Item />
        <MiniSubHeader.Item layoutMode="noShrink">June</MiniSubHeader.Item>
      </MiniSubHeader>
      <Content />
    </PageLayout>,
  );
  // The bar may appear only after a further render, so the items are read once it is there.
  await vi.waitFor(() => expect(find('.c-mini-sub-header')).not.toBeNull());
  const items = [...document.querySelectorAll('.c-mini-sub-header__item')];
  // The item and the custom item without children add no entry. The separator and the ban on
  // shrinking are then checked by position, where "June" is the third entry.
  expect(items.map(({ textContent }) => textContent)).toEqual(['', 'Hours', 'June', 'saved']);
  expect(items.map((item) => item.matches('.m-left-separator'))).toEqual([
    false,
    false,
    true,
    false,
  ]);
  expect(items.map((item) => item.matches('.m-shrink-0'))).toEqual([true, false, true, false]);
});

test('a page that was opened with several people leads from one to the next', async () => {
  Router.stop();
  // The page's record is 7, the second of the three keys, hence "2 of 3" below. It comes from
  // `account`, so the test would fail if the header used the default parameter `id`.
  history.pushState({ objectScrollerData: { objects: '5,7,9' } }, '', '#team/person?account=7');
  Router.init();
  const layout = (isShowObjectScroller: boolean) => (
    <PageLayout>
      <Header
        title="Person"
        objectIdParameter="account"
        isShowObjectScroller={isShowObjectScroller}
      />
      <Content />
    </PageLayout>
  );
  const screen = await render(layout(true));
  await expect.element(screen.getByText('2 of 3')).toBeVisible();
  await screen.rerender(layout(false));
  expect(find('.m-with-object-scroller')).toBeNull();
});

// The first two rows each lack one mandatory child. In the third, the loose "b" next to a
// `SubHeaderItem` is the mistake.
test.each<[string, ReactNode]>([
  ['Header is a mandatory child of page layout!', <Content key="1" />],
  ['Content is a mandatory child of page layout!', <Header key="1" title="Hours" />],
  [
    '<PageLayoutSubHeader> misconfiguration',
    <>
      <Header title="Hours" />
      <SubHeader>
        <SubHeaderItem>a</SubHeaderItem>b
      </SubHeader>
      <Content />
    </>,
  ],
])('a page without what it needs says so: %s', async (message, children) => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  await render(
    <ErrorBoundary>
      <PageLayout>{children}</PageLayout>
    </ErrorBoundary>,
  );
  // An error may be logged as an object among other arguments. Flattening the calls and turning
  // each argument into a string finds its message in either case.
  expect(report.mock.calls.flat().map(String).join()).toContain(message);
});

test('the site learns that a page uses the whole width, also while one such page replaces another', async () => {
  const getWidth = () =>
    getComputedStyle(document.documentElement).getPropertyValue('--page-width').trim();
  // Keys by name make React keep "Team" mounted while "Start" is removed, which is the case that a
  // simple on and off would get wrong.
  const Pages = ({ names }: { names: readonly string[] }) =>
    names.map((name) => (
      <PageLayout key={name} appearance={name === 'Hours' ? undefined : 'DASHBOARD'}>
        <Header title={name} />
        <Content>{name}</Content>
      </PageLayout>
    ));
  const screen = await render(<Pages names={['Hours']} />);
  const usual = getWidth();
  const widths = [];
  // The number of wide pages goes from 0 to 1, 2, 1 and back to 0. In the third step one page
  // leaves while another remains, so the width must stay.
  for (const names of [['Start'], ['Start', 'Team'], ['Team'], ['Hours']]) {
    await screen.rerender(<Pages names={names} />);
    widths.push(getWidth());
  }
  // Without this check, the comparison below would also pass if the width never changed.
  expect(usual).not.toBe('100vw');
  expect(widths).toEqual(['100vw', '100vw', '100vw', usual]);
});

test('an extension may draw all pages; without it they are as ever', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  type Props = { color?: string; title?: string; pageContent?: ReactNode };
  // The function itself draws nothing; the page is drawn by its `Component`, which gets the
  // extension's props and those of the page together.
  const renderer = Object.assign(() => null, {
    Component: ({ color, title, pageContent }: Props) => (
      <article>
        {color} {title}: {pageContent}
      </article>
    ),
  });
  // Plays the part of the extension: it knows one key and rejects any other.
  const answer = ({ payload, resolve, reject }: AskRequest) => {
    if (payload === 'plain-pages') resolve({ default: renderer });
    else reject('not found');
  };
  emitter.on(Event.LoadExtPageLayouts, answer);
  const screen = await render(
    <PageLayout>
      <Header title="Hours" />
      <Content>40 hours</Content>
    </PageLayout>,
  );
  // A renderer that cannot be loaded is reported, and the usual page stays.
  PageLayoutState.setCustomRenderer({ componentKey: 'unknown' });
  await vi.waitFor(() => expect(error).toHaveBeenCalled());
  await expect.element(screen.getByRole('heading', { name: 'Hours' })).toBeVisible();
  PageLayoutState.setCustomRenderer({
    componentKey: 'plain-pages',
    componentProps: { color: 'blue' },
  });
  // "blue" comes from `componentProps`, the title and the content from the page.
  await expect.element(screen.getByRole('article')).toHaveTextContent('blue Hours: 40 hours');
  // The renderer is global state and would otherwise draw the pages of later tests too.
  PageLayoutState.resetCustomRenderer();
});
