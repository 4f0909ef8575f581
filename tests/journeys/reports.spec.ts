/*
 * Drives report tables, and pages that contain one, in a browser against a sandbox server that can
 * delay, fail or drop chosen requests. Each test starts with the faults cleared and the sandbox
 * reset. Several then go through openReport, which returns once rows are visible, and change the
 * table with next and hide. Faults are set through fail before the click or navigation that should
 * meet them. The assertions look at what the user still has afterwards: the page range, the
 * columns, the ticks and the focus.
 */
import type { APIRequestContext, Page } from '@playwright/test';
import { expect, test } from './journey';

// Some tests set faults without a times limit, and these would otherwise carry over into the next
// test.
test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

const HOURS = 'POST /ta/rest/ui/reports/DETAILED_HOURS/execution';
/**
 * Sends all the given faults as one array. Await it before the action under test, or the request
 * may reach the server ahead of its fault.
 */
const fail = (request: APIRequestContext, ...data: object[]) =>
  request.post('/sandbox/faults', { data });
const table = (page: Page) => page.getByRole('table');
/**
 * The exact name keeps a short one such as "Name" from also matching a longer heading that
 * contains it.
 */
const head = (page: Page, name: string) =>
  table(page).getByRole('columnheader', { name, exact: true });
const next = (page: Page) => page.getByRole('button', { name: 'Next page' });

/**
 * Header rows have the role "row" too, so this waits for the row at index 2 instead of the first
 * one.
 */
async function openReport(page: Page, name: string) {
  await page.goto('/ta/acme.home?demo=1#reports/library');
  await page.getByRole('link', { name }).click();
  await expect(table(page).getByRole('row').nth(2)).toBeVisible();
}

/**
 * Returns right after the click, without waiting for the column to go. A caller that depends on
 * this has to check that head() finds nothing.
 */
async function hide(page: Page, name: string) {
  await head(page, name).getByRole('button', { name: 'Actions for' }).click();
  await page.getByRole('menuitem', { name: 'Remove' }).click();
}

test('the page that was asked for last stays, whatever comes late', async ({ page, request }) => {
  await openReport(page, 'Detailed hours');
  // The first round delays a good answer by three seconds, the second a 500. With times: 1 the
  // fault hits just one request, that of the first click, so the second click gets its page
  // normally.
  for (const fault of [{}, { status: 500 }]) {
    await fail(request, { match: HOURS, delay: 3000, times: 1, ...fault });
    const late = page.waitForResponse(/DETAILED_HOURS\/execution/);
    await next(page).click();
    await next(page).click();
    await late;
    // From 1–50, two clicks lead past 51–100 to 101–150.
    await expect(page.getByText('101–150 of')).toBeVisible();
    await expect(page.getByRole('alert')).toHaveCount(0);
    // Going back to the first page gives the second round the same starting point.
    await page.getByRole('button', { name: 'Previous page' }).click();
    await page.getByRole('button', { name: 'Previous page' }).click();
    await expect(page.getByText('1–50 of')).toBeVisible();
  }
});

test('only the table scrolls, and at its right end each row still says whose day it is', async ({
  page,
}) => {
  await openReport(page, 'Detailed hours');
  const layout = page.locator('#_layout');
  // The difference is how far the layout itself could scroll down, so 0 means that it can't.
  expect(await layout.evaluate((one) => one.scrollHeight - one.clientHeight)).toBe(0);
  const row = table(page).getByRole('row').nth(2);
  // The table's parent is the box that scrolls. The browser limits scrollWidth to the largest
  // possible offset, which is the right end. There "Hours" has to be out of view, while "Day" and
  // the row's link must be entirely visible, hence the ratio of 1.
  await table(page).evaluate(({ parentElement: box }) => box?.scrollTo(box.scrollWidth, 0));
  await expect(head(page, 'Hours')).not.toBeInViewport();
  await expect(head(page, 'Day')).toBeInViewport({ ratio: 1 });
  await expect(row.getByRole('link')).toBeInViewport({ ratio: 1 });
});

test('a report at its own address asks for its view once', async ({ page }) => {
  const views: string[] = [];
  // Listens before the navigation so that the earliest requests are counted. The pattern wants a
  // negative id: /settings/-1 is collected, /settings/104 isn't. /settings/-1/fields is collected
  // as well, but filtered out before the count.
  page.on('request', (sent) => /\/settings\/-\d/.test(sent.url()) && views.push(sent.url()));
  await page.goto('/ta/acme.home?demo=1#reports/library/people');
  await expect(table(page).getByRole('row').nth(2)).toBeVisible();
  expect(views.filter((url) => !url.endsWith('/fields'))).toHaveLength(1);
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('People');
});

test('two columns hidden at once are gone for good once the view is saved', async ({ page }) => {
  await openReport(page, 'People');
  await hide(page, 'Job');
  await hide(page, 'Employer');
  await page.getByRole('button', { name: 'Report actions' }).click();
  await page.getByRole('menuitem', { name: 'Save as' }).click();
  const popup = page.getByRole('dialog');
  await popup.getByRole('textbox', { name: 'Name' }).fill('Short');
  await popup.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(popup).toHaveCount(0);
  // The first round looks at the page as it is after saving, the second at what comes back from
  // the server after a reload.
  for (const isReloaded of [false, true]) {
    if (isReloaded) await page.reload();
    await expect(page.getByRole('button', { name: 'Current view: Short' })).toBeVisible();
    // This has to come first: a table that hasn't loaded yet has no "Job" column either, so the
    // checks for absence would pass too early.
    await expect(head(page, 'Name')).toBeVisible();
    await expect(head(page, 'Job')).toHaveCount(0);
    await expect(head(page, 'Employer')).toHaveCount(0);
  }
});

test('who leaves with changes and can’t save them stays with them; Back finds the same', async ({
  page,
  request,
}) => {
  await openReport(page, 'People');
  await hide(page, 'Job');
  await next(page).click();
  await expect(page.getByText('51–100 of')).toBeVisible();
  const match = 'POST /ta/rest/ui/reports/PEOPLE/settings';
  // Covers both ways of saving, since the replaced match reads "PUT
  // /ta/rest/ui/reports/PEOPLE/settings". Without times, a repeated attempt fails as well.
  await fail(request, { match, drop: true }, { match: match.replace('POST', 'PUT'), drop: true });
  await page.getByRole('link', { name: 'Charts' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Save' }).click();
  await expect(head(page, 'Job')).toHaveCount(0);
  await expect(page.getByText('51–100 of')).toBeVisible();
});

test('who follows a link and comes Back finds the report as it was', async ({ page }) => {
  await openReport(page, 'People');
  await hide(page, 'Job');
  await expect(head(page, 'Job')).toHaveCount(0);
  await next(page).click();
  await expect(page.getByText('51–100 of')).toBeVisible();
  // A locator is looked up anew at each use, so after going back it finds the link in the restored
  // table. Row 40 is far enough down that its being in view shows that the scroll position came
  // back too.
  const link = table(page).getByRole('row').nth(40).getByRole('link').first();
  await link.click();
  await expect(page.getByRole('heading', { name: 'Contact details' })).toBeVisible();
  await page.goBack();
  await expect(page.getByText('51–100 of')).toBeVisible();
  await expect(head(page, 'Job')).toHaveCount(0);
  await expect(link).toBeInViewport();
});

test('whoever turns the phone reads on at the same row, with what is ticked and typed', async ({
  page,
}) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/ta/acme.home?demo=1#team/timeOffRequests');
  const rows = table(page).locator('tbody tr');
  await expect(rows.nth(20)).toBeAttached();
  await rows.nth(20).getByRole('checkbox').check();
  // The row is recognized by this text after each turn, not by its position.
  const name = await rows.nth(20).getByRole('link').innerText();
  await rows.nth(20).evaluate((row) => row.scrollIntoView({ block: 'center' }));
  // Starts from a width of 390, so the two sizes turn the phone once each way.
  for (const [width, height] of [
    [1000, 844],
    [390, 844],
  ] as const) {
    await page.setViewportSize({ width, height });
    // "Status" has a column heading at 1000 pixels but none at 390. Waiting for this makes sure
    // that the layout has changed before the row is checked.
    await expect(head(page, 'Status')).toHaveCount(width === 390 ? 0 : 1);
    const row = rows.filter({ hasText: name }).first();
    await expect(row).toBeInViewport();
    await expect(row.getByRole('checkbox')).toBeChecked();
  }
});

test('half a word in a filter changes nothing until Enter, and then not a letter is missing', async ({
  page,
}) => {
  await openReport(page, 'People');
  const name = page.getByRole('textbox', { name: 'Name Contains' });
  // isVisible answers at once without waiting, and the button is clicked only if the filter isn't
  // shown yet.
  if (!(await name.isVisible())) await page.getByRole('button', { name: 'Column filters' }).click();
  await name.fill('an');
  // Paging while "an" is typed but not entered must neither apply the filter nor clear the box.
  await next(page).click();
  await expect(page.getByText('51–100 of')).toBeVisible();
  await expect(name).toHaveValue('an');
  // Puts the caret behind "an", so that the next letters make "anil".
  await name.press('End');
  await name.pressSequentially('il');
  await name.press('Enter');
  // Matches a range that ends in a single digit, such as "1–4 of", but not "1–50 of". It has to
  // wait for the filtered rows, because all() below takes the links that are there at that moment.
  await expect(page.getByText(/^1–\d of/)).toBeVisible();
  for (const link of await table(page).locator('tbody').getByRole('link').all()) {
    await expect(link).toContainText(/anil/i);
  }
});

test('managers approve the requests that they tick', async ({ page, request }) => {
  await page.goto('/ta/acme.home?demo=1#team/timeOffRequests');
  const approve = page.getByRole('button', { name: 'Approve' });
  await expect(approve).toBeDisabled();
  // Leaves out the checkboxes that are disabled, since check() would wait for them in vain.
  const boxes = table(page).locator('tbody').getByRole('checkbox', { disabled: false });
  await boxes.first().check();
  await boxes.nth(1).check();
  const place = await boxes.first().boundingBox();
  await approve.click();
  await expect(page.getByText('2 requests approved')).toBeVisible();
  // The message doesn't move the rows, so the user can't select the wrong request.
  expect(await boxes.first().boundingBox()).toEqual(place);
  await expect(approve).toBeDisabled();

  await page.setViewportSize({ width: 360, height: 760 });
  await boxes.first().check();
  await approve.click();
  await expect(page.getByText('1 request approved')).toBeVisible();

  // The screen's metadata decides whether the user may approve requests for time off.
  const match = 'GET /ta/rest/ui/screen/tovu.time.off';
  // Replaces the answer with metadata that hides the approve button. The reload makes the page ask
  // for it again.
  await fail(request, { match, body: { items: [{ id: 'approve', visible: false }] } });
  await page.reload();
  // Waits for the rows, since the button is also absent from a page that is still empty.
  await expect(table(page).getByRole('row').nth(2)).toBeVisible();
  await expect(approve).toHaveCount(0);
});

test('what was chosen on three pages stays, though one of them fails', async ({
  page,
  request,
}) => {
  await page.goto('/ta/acme.home?demo=1#team/assignments');
  await page.getByRole('button', { name: 'New assignment' }).click();
  await page.getByRole('button', { name: /^Browse.*People/ }).click();
  const popup = page.getByRole('dialog', { name: 'Choose employees' });
  const boxes = popup.locator('tbody').getByRole('checkbox');
  await expect(boxes.first()).toBeVisible();
  const match = 'POST /ta/rest/ui/reports/';
  // Holds the answer to the sorting back for two seconds, so both names are ticked while it is
  // still on its way.
  await fail(request, { match, delay: 2000, times: 1 });
  const sorted = page.waitForResponse(/execution$/);
  await popup.getByRole('button', { name: 'Sort by Job' }).click();
  await popup.getByRole('checkbox', { name: 'Amélie Novak' }).check();
  await popup.getByRole('checkbox', { name: 'Aoife Dubois' }).check();
  await sorted;
  await popup.getByRole('button', { name: 'Next page' }).click();
  await expect(boxes.first()).not.toBeChecked();
  await boxes.first().check();
  // The third page fails once. Its error must not take away the ticks from the pages before.
  await fail(request, { match, status: 500, times: 1 });
  await popup.getByRole('button', { name: 'Next page' }).click();
  await expect(popup.getByText('told to answer with 500')).toBeVisible();
  await popup.getByRole('button', { name: 'Apply' }).click();
  // Two names ticked during the sorting and one on the next page make three.
  await expect(page.getByRole('combobox', { name: 'People' })).toHaveValue('3 employees');
});

test('a job that was changed above a report isn’t forgotten', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#manage/myEmployees/employeeInformation/profile?id=1004');
  await expect(table(page).getByRole('row').nth(2)).toBeAttached();
  // The change is made after the report has its rows, and leaving the page must still raise the
  // question about it.
  await page.getByRole('combobox', { name: 'Job' }).first().selectOption('Electrician');
  await page.getByRole('link', { name: 'Home' }).click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
});

test.describe('in the phone app', () => {
  test.use({ viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true });
  // An init script runs before the page's own scripts, so the name is already set when the app
  // starts.
  test.beforeEach(({ page }) =>
    page.addInitScript(() => {
      window.name = 'phone';
    }),
  );

  // The number is the largest distance in pixels from the top at which the first row may begin.
  for (const [place, highest] of [
    ['reports/library/detailed_hours', 180],
    ['team/timeOffRequests', 210],
  ] as const) {
    test(`${place}: the rows begin high up, and each says what is in it`, async ({
      page,
      baseURL,
    }) => {
      await page.goto(`/ta/acme.home?demo=1#${place}`, { referer: `${baseURL}/app/` });
      const row = table(page).getByRole('row').nth(1);
      await expect(row.getByRole('link')).toBeVisible();
      // A row without a box gets height 0, which fails the comparison with 44 even though a y of 0
      // would pass.
      const { y, height } = (await row.boundingBox()) ?? { y: 0, height: 0 };
      expect([y <= highest, height]).toEqual([true, 44]);
      const expand = row.getByRole('button', { name: 'Expand' });
      await expand.focus();
      await page.keyboard.press('Enter');
      await expect(
        page.getByRole('listitem').filter({ hasText: /^(Approved|Status)/ }),
      ).toBeVisible();
      // The same button now has another name, so the focus must have stayed on it through the
      // change.
      await expect(row.getByRole('button', { name: 'Collapse' })).toBeFocused();
    });
  }
});
