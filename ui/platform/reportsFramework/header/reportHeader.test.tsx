/*
 * Renders the report header in a real browser, alone or as part of a whole report, and checks its
 * layout, focus, search, view menus and reset. Tests with a whole report first set up
 * `fakeReportService`, then render, then let run 1 succeed before they use the header. Layout
 * tests render `ReportHeaderLayout` directly and read the places of its buttons from the browser.
 * The helpers near the top tell the requests for one view from those for the list of views.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { IconButton } from '../../components/buttons/IconButton';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { SettingsAccessType } from '../../services/reports/reportTypes';
import { INITIAL_REPORT_STATE } from '../model/ReportState';
import { ReportSize } from '../model/reportSizes';
import { createViewOf, fakeReportService } from '../owner/fakeReport';
import { InlineReport } from '../report/InlineReport';
import ReportBasedLookupEntry from '../report/ReportBasedLookupEntry';
import { ReportOfState } from '../reportTable/ReportOfState.example';
import { ReportHeaderLayout } from './ReportHeaderLayout';
import { ReportInlineMessages } from './ReportInlineMessages';
import { ReportViewSwitcher } from './views/ReportViewSwitcher';

// This component renders whenever the header does, so the test counts its calls.
vi.mock('./ReportInlineMessages', { spy: true });
setUpPopupPage();
/**
 * The empty ending yields the bare `REPORTS_UI_MODERNIZATION`; the others append to it, as in
 * `REPORTS_UI_MODERNIZATION_R102`.
 */
const TOGGLES = ['', '_R102', '_R104', '_R105'].map((end) => `REPORTS_UI_MODERNIZATION${end}`);
// One test narrows the viewport to 360 px, so the width has to be set again before the next test.
// The company is copied with its other fields, and just its toggles are replaced.
beforeEach(async () => {
  User.set({ company: { ...User.company, toggles: TOGGLES } });
  await page.viewport(1280, 800);
});

const search = { name: 'Words', type: 'TextSearch', is_visible: true, parameters: {}, options: {} };
/**
 * Replaces the view's selectors with a single text search, so that tests can compare the sent
 * selectors with a list of one.
 */
const createSearchable = (id: number) => {
  const view = createViewOf(id);
  return { ...view, report: { ...view.report, selectors: [search] } };
};
/**
 * Matches a GET for one view, such as `settings/7`. The optional minus admits negative ids too.
 */
const isAskedForView = ({ method, url }: Request) =>
  method === 'GET' && /settings\/-?\d+/.test(url);
/**
 * Here `settings` has to end the address or be followed by a query, so `settings/7` doesn't count
 * as a request for the list.
 */
const isAskedForList = ({ method, url }: Request) => method === 'GET' && /settings(\?|$)/.test(url);
/**
 * Gives `false` for other requests, and view 7 whichever id was asked for.
 */
const answerView = (request: Request) => isAskedForView(request) && createSearchable(7);

/**
 * A locator searches anew at each use, so it can be created before anything is rendered.
 */
const menu = page.getByRole('button', { name: 'Report actions' });
/**
 * Names match in part unless `exact` is set, so this also finds "Current view: View 7".
 */
const views = page.getByRole('button', { name: 'Current view' });
test('a tick in a row leaves the head as it is', async () => {
  const { getRun } = fakeReportService(answerView);
  await render(<ReportBasedLookupEntry reportURI="/people" isMultiSelect />);
  (await getRun(1)).succeed();
  const box = page.getByRole('checkbox', { name: 'Row 2' });
  await expect.element(box).toBeVisible();
  // The spy's `calls` grows with later renders, so the number before the click is kept separately.
  const { calls } = vi.mocked(ReportInlineMessages).mock;
  const before = calls.length;
  await userEvent.click(box);
  await expect.element(box).toBeChecked();
  // A difference of 0 would also result if the component had never rendered, so the first value
  // proves that the spy was called at all.
  expect([before > 0, calls.length - before]).toEqual([true, 0]);
});

// At 360 px an inline report folds its search into a button, while a lookup of the same width
// keeps the field.
test.each([
  { width: 1280, isLookup: false, field: true },
  { width: 360, isLookup: false, field: false },
  { width: 360, isLookup: true, field: true },
])('$width px wide, lookup: $isLookup, the search is a field: $field', async (seen) => {
  await page.viewport(seen.width, 800);
  const { getRun } = fakeReportService(answerView);
  await render(
    seen.isLookup ? (
      <ReportBasedLookupEntry reportURI="/people" isMultiSelect />
    ) : (
      <InlineReport reportURI="/hours" settingsId={7} />
    ),
  );
  (await getRun(1)).succeed();
  await expect.element(menu).toBeEnabled();
  // Exact names keep "Search" from also counting a button whose longer name contains that word.
  const count = (role: 'searchbox' | 'button', name: string) =>
    page.getByRole(role, { name, exact: true }).elements().length;
  // Repeats the count until it fits, since the header may still be changing. The checks after it
  // run once and rely on this wait.
  await expect.poll(() => count('searchbox', 'Quick find')).toBe(seen.field ? 1 : 0);
  if (!seen.field) {
    expect(count('button', 'Search')).toBe(1);
    // Without space for a separate button, the view modes are in the menu.
    expect(count('button', 'Table')).toBe(0);
    await userEvent.click(menu);
    await expect.element(page.getByText('Row height')).toBeVisible();
    return;
  }
  await userEvent.fill(page.getByRole('searchbox'), 'crane');
  await userEvent.keyboard('{Enter}');
  // Enter starts run 2. The array must have exactly one selector, with the typed text among its
  // parameters.
  expect((await getRun(2)).sent.selectors).toMatchObject([{ parameters: { SearchText: 'crane' } }]);
});

test('however wide, the button for the full screen shares the row of the last actions', async () => {
  // All these buttons are 28 px high, so an equal top edge means the same row.
  const button = (name: string, looks = '') => (
    <button type="button" className={looks} style={{ width: 28, height: 28 }} aria-label={name} />
  );
  const screen = await render(
    <ReportHeaderLayout
      hasTitleArea
      size={ReportSize.LARGE}
      title={<h1 className="c-report-title">Time off</h1>}
      fullScreenBtn={button('Full screen', 'c-report-full-screen')}
      renderSearch={() => <input />}
      pills={<span className="c-report-pill">Only what waits</span>}
      actions={button('Actions')}
    />,
  );
  const getTop = (name: string) =>
    Math.round(screen.getByRole('button', { name }).element().getBoundingClientRect().top);
  // Tries 900, 908 and so on up to 1292 px. Just the container's width changes while `size` stays
  // `LARGE`, so this covers what the styles do between two size classes.
  for (let width = 900; width < 1300; width += 8) {
    screen.container.style.width = `${width}px`;
    // The width is on both sides so that a failed comparison tells at which width the rows parted.
    expect([width, getTop('Full screen')]).toEqual([width, getTop('Actions')]);
  }
});

// The number of expected lines also sets `hasTitleArea`: two lines go with a title in the head,
// one line with a title outside it.
test.each([
  {
    title: 'in the head',
    lines: [
      ['Search', 'Full screen', 'Actions'],
      ['Filters', 'Kind: Vacation'],
    ],
  },
  {
    title: 'of the page',
    lines: [['Filters', 'Kind: Vacation', 'Search', 'Full screen', 'Actions']],
  },
])(
  'on a phone with the title $title, buttons fit a finger and pills share a line',
  async (seen) => {
    const button = (name: string) => <IconButton iconName="icon-search" ariaLabel={name} />;
    const screen = await render(
      <div style={{ width: 328 }}>
        <ReportHeaderLayout
          hasTitleArea={seen.lines.length > 1}
          size={ReportSize.XSMALL}
          title={<h1 className="c-report-title">What the team has asked for this year</h1>}
          fullScreenBtn={button('Full screen')}
          renderSearch={() => button('Search')}
          globalFiltersBar={<button type="button">Filters</button>}
          pills={<button type="button">Kind: Vacation</button>}
          actions={button('Actions')}
        />
      </div>,
    );
    const buttons = screen.getByRole('button').elements();
    // Groups by the vertical centre in steps of 4 px, so that height doesn't matter: a button of
    // 44 px at top 10 and one of 28 px at top 18 both have their centre at 32 and the key 8. The
    // map keeps the order in which its keys were added, so the lines follow the document.
    const lines = Map.groupBy(buttons, (element) => {
      const { top, height } = element.getBoundingClientRect();
      return Math.round((top + height / 2) / 4);
    });
    // Icon buttons are named by their aria label; the plain buttons have none and give their text.
    const getName = (element: Element) => element.ariaLabel ?? element.textContent;
    expect([...lines.values()].map((line) => line.map(getName))).toEqual(seen.lines);
    for (const name of ['Search', 'Full screen', 'Actions']) {
      const { width, height } = screen
        .getByRole('button', { name })
        .element()
        .getBoundingClientRect();
      expect([width, height]).toEqual([44, 44]);
    }
  },
);

// At 1096 px the pill has the second row for itself; at 720 px the actions join it there. Each row
// lists its buttons in document order.
test.each([
  {
    width: 1096,
    size: ReportSize.LARGE,
    rows: ['Search, Filters, Guided analysis, Explorer, Actions', 'Kind: Vacation'],
  },
  {
    width: 720,
    size: ReportSize.MEDIUM,
    rows: ['Search, Filters', 'Kind: Vacation, Guided analysis, Explorer, Actions'],
  },
])('$width px wide, the head takes two rows, which Tab follows', async ({ width, size, rows }) => {
  const action = (name: string) => (
    <IconButton iconName="icon-pivot" modifiers="only-desktop" ariaLabel={name}>
      {name}
    </IconButton>
  );
  const screen = await render(
    <div style={{ width }}>
      <ReportHeaderLayout
        hasTitleArea
        size={size}
        title={<h1 className="c-report-title">Worked hours of all departments</h1>}
        renderSearch={() => <button type="button">Search</button>}
        globalFiltersBar={<button type="button">Filters</button>}
        pills={<button type="button">Kind: Vacation</button>}
        guidedAnalysisButton={action('Guided analysis')}
        exploreButton={action('Explorer')}
        actions={<IconButton iconName="icon-more" ariaLabel="Actions" />}
      />
    </div>,
  );
  // Elements come in document order, which Tab follows as long as no positive `tabindex` changes
  // it.
  const seen = screen.getByRole('button').elements();
  const getPlace = (element: Element) => {
    const { top, height, left } = element.getBoundingClientRect();
    return { row: Math.round((top + height / 2) / 16), left };
  };
  // Sorts by row and then from the left, and expects the document order to be the same. `toSorted`
  // returns a copy; sorting `seen` in place would compare the array with itself and always pass.
  expect(
    seen.toSorted((a, b) => {
      const [one, other] = [getPlace(a), getPlace(b)];
      return one.row - other.row || one.left - other.left;
    }),
  ).toEqual(seen);
  const lines = Map.groupBy(seen, (element) => getPlace(element).row);
  const getName = (element: Element) => element.ariaLabel ?? element.textContent;
  expect([...lines.values()].map((line) => line.map(getName).join(', '))).toEqual(rows);
});

test('a pill keeps the focus when the report becomes narrower or wider', async () => {
  // Both sizes use the same elements, so a lost focus means that the layout created the button
  // anew instead of keeping it.
  const getHead = (size: ReportSize) => (
    <ReportHeaderLayout
      hasTitleArea
      size={size}
      pills={<button type="button">Kind: Vacation</button>}
      actions={<button type="button">Actions</button>}
    />
  );
  const screen = await render(getHead(ReportSize.LARGE));
  for (const name of ['Kind: Vacation', 'Actions']) {
    const button = screen.getByRole('button', { name });
    (button.element() as HTMLElement).focus();
    // The focus is set once per button and has to survive both the change to `MEDIUM` and the one
    // back to `LARGE`.
    for (const size of [ReportSize.MEDIUM, ReportSize.LARGE]) {
      await screen.rerender(getHead(size));
      await expect.element(button).toHaveFocus();
    }
  }
});

test('views are listed when somebody looks, after a failure with another try', async () => {
  // The handler below reads this at each request, so changing it later lets the next try succeed.
  let isDown = true;
  const shared = { type: SettingsAccessType.COMPANY };
  // Ids 7 to 13, of which 8 is the default. Seven views are more than the five that a menu shows,
  // which makes "More..." appear.
  const saved_settings = Array.from({ length: 7 }, (_, index) => ({
    id: index + 7,
    name: `Shared ${index + 7}`,
    access: shared,
    default: index === 1,
  }));
  const { getRun, requests } = fakeReportService((request) => {
    if (!isAskedForList(request)) return answerView(request);
    if (!isDown) return { saved_settings };
    return Response.json({ errors: [{ message: 'Out for lunch.' }] }, { status: 500 });
  });
  await render(<InlineReport reportURI="/hours" settingsId={7} />);
  (await getRun(1)).succeed();
  await expect.element(views).toHaveTextContent('View 7');
  // Loading the report alone must not ask for the list; opening the menu does.
  expect(requests.filter(isAskedForList)).toHaveLength(0);

  await userEvent.click(views);
  await expect.element(page.getByText('Out for lunch.')).toBeVisible();
  isDown = false;
  // The menu stays open after this click, and the loaded views take the place of the message.
  await userEvent.click(page.getByRole('menuitem', { name: 'Try again' }));
  const entry = (name: string) => page.getByRole('menu').getByText(name, { exact: true });
  await expect.element(entry('Shared 7')).toBeVisible();
  await expect.element(entry('(default)')).toBeVisible();
  // The seventh view is beyond the first five, so it can be reached just through the popup.
  expect(entry('Shared 13').query()).toBeNull();
  await userEvent.click(entry('Shared views'));
  // The menu lists only five views. "More..." opens a popup with all of them.
  await userEvent.click(entry('More...'));
  await userEvent.click(
    page.getByRole('dialog').getByRole('button', { name: 'Shared 13', exact: true }),
  );
  // The request follows the click with a delay, hence the wait. `\b` keeps an id such as 130 from
  // matching.
  await vi.waitFor(() => expect(requests.filter(isAskedForView).at(-1)?.url).toMatch(/\/13\b/));
});

test('beside related reports, the views share one menu, which tells what is open', async () => {
  // Hides the locator `views` of the module within this test. When no `showUrlRef` fits the page's
  // address, the first view counts as selected, here "Hours".
  const views = ['Hours', 'Days'].map((label) => ({
    label: `${label} of a month`,
    shortLabel: label,
    showUrl: label,
    showUrlRef: label,
  }));
  const onViewChange = vi.fn();
  await render(
    <ReportOfState
      state={{
        ...INITIAL_REPORT_STATE,
        settingsId: 7,
        name: 'Mine',
        navigationStructure: { views },
      }}
      getActions={() => ({ onSavedSettingsListUpdated: async () => {} })}
      frame={{ isDisplayViewSubViewSwitcher: true }}
    >
      <ReportViewSwitcher onViewChange={onViewChange} />
    </ReportOfState>,
  );
  await userEvent.click(page.getByRole('button', { name: 'Current view: Mine' }));
  // The entry's name joins the label of the related reports with the short label of the selected
  // one.
  await userEvent.click(page.getByRole('menuitem', { name: 'Report Hours' }));
  await userEvent.click(page.getByRole('menuitemradio', { name: 'Days' }));
  expect(onViewChange).toHaveBeenCalledExactlyOnceWith(views[1]);
});

test('reset asks before it drops what was changed', async () => {
  const { getRun, runs } = fakeReportService(answerView);
  await render(<InlineReport reportURI="/hours" settingsId={7} />);
  (await getRun(1)).succeed();
  const reset = page.getByRole('menuitem', { name: 'Reset' });
  await userEvent.click(menu);
  // Nothing has been changed yet, so there is nothing to reset. The search that follows makes the
  // difference.
  await expect.element(reset).toBeDisabled();
  await userEvent.keyboard('{Escape}');
  await userEvent.fill(page.getByRole('searchbox'), 'crane');
  await userEvent.keyboard('{Enter}');
  (await getRun(2)).succeed();
  await expect.element(menu).toBeEnabled();
  await userEvent.click(menu);
  await userEvent.click(reset);
  // Still two runs: the entry merely opens the question, and the third run needs the confirmation.
  expect(runs).toHaveLength(2);
  await userEvent.click(page.getByRole('button', { name: 'Confirm' }));
  // This run is awaited but never answered, so the field has to be empty without its result.
  await getRun(3);
  await expect.element(page.getByRole('searchbox')).toHaveValue('');
});
