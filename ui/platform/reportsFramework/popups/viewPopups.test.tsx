/*
 * Tests sharing, saving and managing views, mostly by rendering the real components in a browser
 * and clicking through them. `fakeService` answers the requests, often from a variable that a test
 * changes halfway to play a server whose data or health changes. The callbacks are mocks, and
 * their calls show what would be saved or opened. The order of the rows is checked directly on
 * `listViewRows`, without rendering.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { fakeService } from '../../core/http/fakeService';
import type { SettingsAccessType } from '../../services/reports/reportTypes';
import type {
  ReportAccessRights,
  ReportSettingsResponse,
  SavedReportSetting,
} from '../../services/reports/reportViewRecords';
import { createView } from '../model/views/fakeView';
import { SharingOptions } from './sharing/SharingOptions';
import type { Sharing } from './sharing/sharing';
import { ManageViewsPopupContainer } from './views/ManageViewsPopupContainer';
import { listViewRows } from './views/manageViews';
import { SaveViewPopupContainer } from './views/SaveViewPopupContainer';

/**
 * Has the id that `beforeEach` gives to `User`, so a view with this owner counts as the user's
 * own. `COLLEAGUE` has another id and stands for everyone else.
 */
const ME = { account_id: 1 };
const COLLEAGUE = { account_id: 2, display_name: 'Bram' };

setUpPopupPage();
// Ownership is read from `User` while the controls are drawn, so the account must be set before a
// test renders anything.
beforeEach(() => {
  User.account_id = ME.account_id;
});
afterEach(() => vi.restoreAllMocks());

/**
 * Matches the whole name, so a longer label that contains the same word isn't found by mistake.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });

test('a view is shared step by step, and becomes that of who shares it', async () => {
  const onChange = vi.fn();
  // Plays the parent that stores the sharing. `SharingOptions` has no state, so without this the
  // second step would still find a private view, which has no radio buttons.
  function Options() {
    // `later` stands for a right that the component doesn't know. It must come through each step
    // unchanged.
    const [sharing, setSharing] = useState<Sharing>({
      access: { type: 'PERSONAL', edit_company_settings: true, later: 'right' },
      owner: ME,
    });
    const change = (changed: Sharing) => {
      onChange(changed);
      setSharing(changed);
    };
    return <SharingOptions {...sharing} onChange={change} />;
  }
  await render(<Options />);
  // The order matters, as each click needs controls that an earlier one brought up: "Default"
  // appears only once the type is `COMPANY`, and the radio buttons only once the view is shared.
  // The last step leads back to `PERSONAL`, where the path began.
  const steps: [role: 'checkbox' | 'radio', name: string, type: SettingsAccessType][] = [
    ['checkbox', 'Share', 'PUBLIC'],
    ['radio', 'Share with the whole company', 'COMPANY'],
    ['checkbox', 'Default', 'COMPANY_DEFAULT'],
    ['checkbox', 'Default', 'COMPANY'],
    ['radio', 'Share with others', 'PUBLIC'],
    ['checkbox', 'Share', 'PERSONAL'],
  ];
  for (const [role, name, type] of steps) {
    await page.getByRole(role, { name, exact: true }).click();
    const access = { type, edit_company_settings: true, later: 'right' };
    expect(onChange).toHaveBeenLastCalledWith({ access, owner: ME });
  }
});

// `COLLEAGUE` owns the view in each case, so ownership never helps. The company right doesn't open
// a `PUBLIC` view, a `COMPANY` view without the right stays closed, and only both together show
// the controls.
test.each<[string, ReportAccessRights, typeof ME, boolean]>([
  ['a view of a colleague', { type: 'PUBLIC', edit_company_settings: true }, COLLEAGUE, false],
  ['the company’s, for others', { type: 'COMPANY' }, COLLEAGUE, false],
  ['the company’s', { type: 'COMPANY', edit_company_settings: true }, COLLEAGUE, true],
])('the sharing can be changed by who may: %s', async (_, access, owner, isShown) => {
  await render(<SharingOptions access={access} owner={owner} onChange={() => {}} />);
  expect(page.getByRole('checkbox').elements().length > 0).toBe(isShown);
});

/**
 * Opens the popup for a view of `ME`, with the fields of `view` laid over the defaults. Returns
 * the mock, so that a test can read what was saved or make a save fail.
 */
function showSavePopup(view: Partial<ReportSettingsResponse>, isCreateNew = false) {
  // The unused parameter gives the mock a typed argument, which tests read through
  // `mock.lastCall`.
  const onSave = vi.fn(async (_state: unknown) => {});
  ViewPopupService.showPopup({
    componentElement: (
      <SaveViewPopupContainer
        currentSetting={{ ...createView(), owner: ME, ...view }}
        isCreateNew={isCreateNew}
        onSave={onSave}
      />
    ),
  });
  return onSave;
}
/**
 * A locator searches the page each time it is used, so it can be defined before any popup is open.
 */
const name = page.getByRole('textbox', { name: 'Name' });

test('a copy is private, unlocked and nobody’s default', async () => {
  // Each value that a copy must reset is set to the opposite here: locked, default and shared with
  // the company. The name and the description are there to be carried over.
  const view = { name: 'Q3', description: 'Sums', locked: true, default: true };
  const onSave = showSavePopup({ ...view, access: { type: 'COMPANY' } }, true);
  await expect.element(name).toHaveValue('Copy of Q3');
  await button('Save').click();
  expect(onSave.mock.lastCall?.[0]).toMatchObject({
    name: 'Copy of Q3',
    description: 'Sums',
    locked: false,
    default: false,
    access: { type: 'PERSONAL', employee_selector: null },
    owner: ME,
    isCreateNew: true,
  });
});

test('a name is asked for, and a refused view stays open with its reason', async () => {
  const onSave = showSavePopup({ id: -1 }, true);
  // With no name filled in, this click must stop in the popup and not reach `onSave`.
  await button('Save').click();
  expect(onSave).not.toHaveBeenCalled();
  await name.fill('Mine');
  // Rejects the next call only. The popup must show the message from `errors` and keep the typed
  // name, so that the user can correct it.
  onSave.mockRejectedValueOnce({ errors: [{ message: 'There is one already.' }] });
  await button('Save').click();
  await expect.element(page.getByText('There is one already.')).toBeVisible();
  await expect.element(name).toHaveValue('Mine');
});

test('chosen people go with the view as a copy, and never without one', async () => {
  // The empty object counts as a failed load. The popup then offers no "Save" until "Try again"
  // gets a usable answer, since saving before that would lose the chosen people.
  let answer = () => Response.json({});
  fakeService(() => answer());
  const onSave = showSavePopup({
    access: { type: 'PUBLIC', employee_selector: { id: 3 } },
    schedule: { enabled: true },
  });
  await expect.element(page.getByText('The view couldn’t be loaded')).toBeVisible();
  expect(button('Save').query()).toBeNull();
  answer = () => Response.json({ id: 4, counters: { total: 2, visible: 2 } });
  await button('Try again').click();
  await expect.element(page.getByText(/on a schedule/)).toBeVisible();
  await button('Save').click();
  // The view came with selection 3 and the service answered with 4. Finding 4 here proves that the
  // copy is saved, not the original selection.
  expect(onSave.mock.lastCall?.[0]).toMatchObject({ access: { employee_selector: { id: 4 } } });
});

/**
 * Covers the awkward cases of sorting: a name with an umlaut, two views with the same name, and
 * views without a date or an owner.
 */
const VIEWS: SavedReportSetting[] = [
  { id: 7, name: 'Own', access: { type: 'PERSONAL' }, owner: ME, created: '2024-01-02T00:00:00Z' },
  { id: 8, name: 'Äpfel', access: { type: 'PUBLIC' }, owner: COLLEAGUE, default: true },
  { id: 9, name: 'Company', access: { type: 'COMPANY' }, created: '2024-01-01T00:00:00Z' },
  { id: 5, name: 'Company', access: { type: 'SYSTEM' } },
  { id: 6, name: 'Found', access: { type: 'PUBLIC' }, owner: ME, source_template: 'sums' },
];

// Equal values are ordered by rising id in both directions: of the two views named "Company", 5
// comes before 9 either way. Rising by `created`, the undated 5, 6 and 8 come first, then 9, which
// is a day older than 7. With the default first, 8 leads and the others follow as 5, 6, 7, 9.
test.each([
  ['name', false, [8, 5, 9, 6, 7]],
  ['name', true, [7, 6, 5, 9, 8]],
  ['created', false, [5, 6, 8, 9, 7]],
  ['default', true, [8, 5, 6, 7, 9]],
  ['ownerDisplayName', false, [8, 9, 7, 6, 5]],
])('views are sorted by %s, descending: %s', (column, isDescending, ids) => {
  const rows = listViewRows(VIEWS, { sorting: [{ name: column, isDescending }] });
  expect(rows.map(({ id }) => id)).toEqual(ids);
});

/** A report that records what the list of its views calls. */
const createReport = () => ({
  onOpenSavedSettingsById: vi.fn(async () => {}),
  onRun: vi.fn(async () => {}),
  onMarkViewAsDeleted: vi.fn(),
  onSavedSettingsListUpdated: vi.fn(async () => {}),
  onPersistReportViewAttributes: vi.fn(async () => {}),
});

test('an odd view takes no other out of the list', async () => {
  // An entry that is null, one without access or owner, and one whose owner is null.
  const odd = [null, { id: 3, name: 'Bare' }, { id: 4, name: 'Nobody’s', owner: null }];
  // The odd entries stand before the regular ones, so the test also shows that "Own" still appears
  // after them.
  fakeService(() => Response.json({ saved_settings: [...odd, ...VIEWS] }));
  ViewPopupService.showPopup({
    componentElement: (
      <ManageViewsPopupContainer reportKey="42" currentSettingsId={7} {...createReport()} />
    ),
  });
  for (const shown of ['Bare', 'Nobody’s', 'Own']) {
    await expect.element(button(shown)).toBeVisible();
  }
});

test('a deleted view gives way to the user’s default, whatever became of the answer', async () => {
  // What each GET returns. It changes only when a write gets past the gateway.
  let views = VIEWS;
  let isGatewayDown = true;
  // While the gateway is down, a write gets an HTML page with status 404 and the list stays whole.
  // Afterwards the write removes view 7 but still answers with a network error, like a success
  // whose response is lost.
  const requests = fakeService(({ method }) => {
    if (method === 'GET') return Response.json({ saved_settings: views });
    if (isGatewayDown) return new Response('<html>Not here</html>', { status: 404 });
    views = VIEWS.filter(({ id }) => id !== 7);
    return Response.error();
  });
  const report = createReport();
  ViewPopupService.showPopup({
    componentElement: (
      <ManageViewsPopupContainer reportKey="42" currentSettingsId={7} {...report} />
    ),
  });
  // Selecting the current default view again sends no request.
  await page.getByRole('radio', { name: /Äpfel/ }).click();
  // The one request is the GET for the list.
  expect(requests).toHaveLength(1);
  // Opens the menu of the row, chooses "Delete" there and then confirms with the button of the
  // same name.
  const deleteOwn = async () => {
    await button('Actions for Own').click();
    await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
    await button('Delete').click();
  };
  await deleteOwn();
  // An error page of a gateway doesn't mean that the view is deleted, so the popup shows a failure.
  await expect.element(page.getByText(/^Something went wrong/)).toBeVisible();
  // The failed attempt must leave the report untouched, since view 7 still exists.
  expect(report.onMarkViewAsDeleted).not.toHaveBeenCalled();
  isGatewayDown = false;
  await deleteOwn();
  // The second write also ends in an error, yet the row must go, because the service no longer
  // lists view 7.
  await expect.element(button('Own')).not.toBeInTheDocument();
  expect(report.onMarkViewAsDeleted).toHaveBeenCalledOnce();
  await button('Close').last().click();
  // Closing the popup opens view 8, the user's default, in place of the deleted one. Exactly one
  // call is allowed, so the failed attempt must not have caused another.
  await vi.waitFor(() => expect(report.onOpenSavedSettingsById).toHaveBeenCalledExactlyOnceWith(8));
});

test('a filter that hides the current view doesn’t make the popup open another one', async () => {
  let views = VIEWS;
  fakeService(({ method }) => {
    // Any request other than a GET makes view 5 the only default, and the next list shows it.
    if (method !== 'GET') views = VIEWS.map((view) => ({ ...view, default: view.id === 5 }));
    return Response.json({ saved_settings: views });
  });
  const report = createReport();
  // The filter shows system views, so the current view 7, a personal one, is out of sight though
  // it is still in the list. The popup must not take it for deleted.
  ViewPopupService.showPopup({
    componentElement: (
      <ManageViewsPopupContainer
        reportKey="42"
        currentSettingsId={7}
        initialUiTypeFilter="SYSTEM"
        {...report}
      />
    ),
  });
  await page
    .getByRole('radio', { name: /Company/ })
    .first()
    .click();
  // Waits until the changed list has been reported, so that the popup is closed after the change
  // and not in the middle of it.
  await vi.waitFor(() => expect(report.onSavedSettingsListUpdated).toHaveBeenCalled());
  await button('Close').last().click();
  // The popup must be gone before the next check, which could otherwise pass just because closing
  // hadn't finished.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(report.onOpenSavedSettingsById).not.toHaveBeenCalled();
});
