/*
 * Works through a team's hours as a manager does: adding and correcting ends of work, approving,
 * filtering, searching and changing the period, at phone, tablet and desktop widths. Cells are
 * found by their accessible names, which join the hours with the employee and the day, so a
 * corrected cell is found again under its new hours. Where a test measures positions, it first
 * waits for a sign that the layout has changed, or polls. The last test leaves the hours and opens
 * an employee's account in a second page.
 */
import { expect, test } from './journey';

test('a manager adds a missing end, and puts a wrong one right', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1');
  await page.getByRole('button', { name: 'Team', exact: true }).click();
  await page.getByRole('link', { name: 'Hours', exact: true }).click();
  // The first missing end of another employee's day, since the first row may be the manager's own.
  const missing = page.getByRole('button', { name: /^Add end: (?!Amélie)/ }).first();
  // Keeps what follows the colon: "Add end: Ann Lee, Wed" would give "Ann Lee, Wed". The empty
  // defaults satisfy the types when there is no label or no match.
  const [, place = ''] =
    /^Add end: (.*)/.exec((await missing.getAttribute('aria-label')) ?? '') ?? [];
  // Finds the same cell under whatever hours it has by now, since the place stays and only the
  // part before the colon changes.
  const findHours = (hours: string) =>
    page.getByRole('button', { name: `${hours}: ${place}`, exact: true });
  const day = page.getByRole('dialog', { name: /Wednesday/ });
  // Selects what the field holds before typing, so that the new time replaces a proposed or
  // earlier one. The keys are sent one by one, as a person would type them.
  const enter = async (name: string, time: string) => {
    await day.getByLabel(name).press('ControlOrMeta+a');
    await day.getByLabel(name).pressSequentially(time);
  };

  // Hours can't be approved before the end is added.
  const row = page.getByRole('row').filter({ has: findHours('Add end') });
  await expect(row.getByRole('checkbox')).toBeDisabled();

  await missing.click();
  // The place begins with the employee's name, up to the first comma, and the popup has to show
  // that name.
  await expect(day).toContainText(place.split(',')[0] ?? '');
  await enter('Start', '8:00a');
  await enter('End', '4:30p');
  await day.getByRole('button', { name: 'Save' }).click();
  await expect(findHours('Add end')).toHaveCount(0);

  // The popup has proposed a break of half an hour, so 8:30 hours became 8:00.
  await findHours('8:00').click();
  // From 8:00 am to 5:30 pm is 9:30 hours, and the break of half an hour leaves the 9:00 expected
  // below.
  await enter('End', '5:30p');
  await day.getByRole('button', { name: 'Save' }).click();
  await expect(findHours('9:00')).toBeVisible();
  await expect(
    page
      .getByRole('row')
      .filter({ has: findHours('9:00') })
      .getByRole('checkbox'),
  ).toBeEnabled();

  // The Tab key stops only once in a row of days, or it would lead through thousands of them.
  const corrected = page.getByRole('row').filter({ has: findHours('9:00') });
  const days = corrected.locator('.site-hours__open button');
  // Exactly one day button in the row lacks tabindex -1, so it is the one that Tab reaches. The
  // arrow keys lead from it to the others.
  await expect(corrected.locator('.site-hours__open button:not([tabindex="-1"])')).toHaveCount(1);
  await days.first().focus();
  await page.keyboard.press('ArrowRight');
  await expect(days.nth(1)).toBeFocused();
});

test('on a phone, a manager adds a missing end, and opens a person’s days', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await page.goto('/ta/acme.home?demo=1#team/hours');
  await page.getByRole('checkbox', { name: /^Only without/ }).check();
  // The days are closed at first, but a missing end is visible.
  await expect(page.getByRole('columnheader', { name: 'Mon' })).toHaveCount(0);
  await page.getByRole('button', { name: /^Add end: Amélie Novak/ }).click();
  const day = page.getByRole('dialog');
  await day.getByLabel('End').press('ControlOrMeta+a');
  await day.getByLabel('End').pressSequentially('5:00p');
  await day.getByRole('button', { name: 'Save' }).click();
  // The row has left the list, so a message says what was saved.
  await expect(page.getByText(/^Saved for Amélie Novak: .* to 5:00 pm$/)).toBeVisible();
  // With its end added, the day no longer fits the filter, which is still on.
  await expect(page.getByRole('button', { name: /^Add end: Amélie Novak/ })).toHaveCount(0);

  await page.getByRole('checkbox', { name: /^Only without/ }).uncheck();
  await expect(page.getByText('Your manager approves')).toHaveCount(1);
  const person = page.getByRole('button', { name: /^Days of Amélie Novak/ });
  // The same button opens and closes the person's days, and the "Mon" column header exists only
  // while they are open.
  await person.click();
  await expect(page.getByRole('columnheader', { name: 'Mon' })).toBeVisible();
  await expect(page.getByRole('button', { name: /Amélie Novak, Wed, Dec 23$/ })).toBeVisible();
  await person.click();
  await expect(page.getByRole('columnheader', { name: 'Mon' })).toHaveCount(0);

  await page.getByRole('button', { name: 'View totals' }).click();
  // In the patterns below, \s also matches a no-break space, and \S* lets a character that isn't a
  // space, such as a word joiner, follow the dash.
  const totals = page.getByRole('dialog', { name: 'Totals' });
  // A week's hours stand above those of its days, and days without hours are left out.
  await expect(
    totals.getByRole('row', { name: /^Nov\s30\s–\S*\sDec\s6, 2026 \d+:\d\d$/ }),
  ).toBeVisible();
  await expect(totals.getByRole('row', { name: /^Mon, Nov 30 \d+:\d\d$/ })).toBeVisible();
  await expect(totals.getByText(/^Sun/)).toHaveCount(0);
});

/** Whether nothing lies over the upper edge of an element. */
function isUncovered(element: Element) {
  // Asks the browser what is painted at the middle of the top edge. The element itself or a
  // descendant counts as uncovered. A point outside the viewport gives null, and contains(null) is
  // false. The function runs inside the page through evaluate, so it can't use variables of this
  // module.
  const { left, width, top } = element.getBoundingClientRect();
  return element.contains(document.elementFromPoint(left + width / 2, top));
}

test('a manager approves all hours at once, and sees whose still lack an end', async ({ page }) => {
  await page.goto('/ta/acme.home?demo=1#todo/todoList');
  const task = page.getByRole('listitem').filter({ hasText: 'Approve your team’s hours' });
  await task.getByRole('button', { name: /^Open/ }).click();
  const table = page.getByRole('table').first();
  // The first checkbox of the table selects everyone, which the count of 200 to 299 in the
  // button's name confirms.
  await table.getByRole('checkbox').first().check();
  const approve = page.getByRole('button', { name: /^Approve \(2\d\d\)$/ });
  // The bar at the top replaces the page's own header early, when the site's header still has its full height.
  await page.getByRole('searchbox').hover();
  // The wheel acts where the pointer is, hence the hover before it. A distance of 50 pixels is
  // small enough to catch the moment when both headers could overlap.
  await page.mouse.wheel(0, 50);
  await expect(page.getByRole('button', { name: 'Back to top' })).toBeVisible();
  // This check runs once and doesn't retry, so it has to come after the wait for "Back to top",
  // which shows that the bar is there.
  expect(await approve.evaluate(isUncovered)).toBe(true);
  // Far down the table, the button is still in view.
  await table.getByRole('checkbox').last().scrollIntoViewIfNeeded();
  await expect(approve).toBeInViewport();
  await approve.click();
  await expect(page.getByText(/^2\d\d approved\. 7 still lack an end of work\.$/)).toBeVisible();
  await page.getByRole('checkbox', { name: 'Only without an end of work (7)' }).check();
  await expect(page.getByRole('button', { name: /^Add end: .*Wed/ })).toHaveCount(14);
  // Approved hours have an end, so none may be left in the filtered list.
  await expect(page.getByText('Approved', { exact: true })).toHaveCount(0);
});

test('a search that only the filter keeps from success leads on without the filter', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1#team/hours');
  const filter = page.getByRole('checkbox', { name: /^Only without/ });
  await filter.check();
  const search = page.getByRole('searchbox');
  // Nobody has this name, with or without the filter, so the page can only advise on spelling.
  // "Rossi" does exist outside the filter, and there the page offers to search everyone.
  await search.fill('Nobody');
  await expect(page.getByText('Check the spelling')).toBeVisible();
  await search.fill('Rossi');
  await page.getByRole('button', { name: 'Search everyone' }).click();
  await expect(page.getByRole('row', { name: /Élodie Rossi/ }).first()).toBeVisible();
  // The button has cleared the filter, and the focus goes to the checkbox whose state has changed.
  await expect(filter).toBeFocused();
  await expect(filter).not.toBeChecked();
});

test('a tablet shows the days of a working week, and wherever it is scrolled, whole hours beside the names', async ({
  page,
}) => {
  await page.setViewportSize({ width: 768, height: 1024 });
  await page.goto('/ta/acme.home?demo=1#team/hours');
  const findHead = (name: string) => page.getByRole('columnheader', { name, exact: true });
  await expect(findHead('Fri 4')).toBeInViewport({ ratio: 1 });
  // Rounds to whole pixels, so that fractions in the layout don't make two touching edges unequal.
  const getEdge = (name: string, side: 'left' | 'right') =>
    findHead(name).evaluate((head, key) => Math.round(head.getBoundingClientRect()[key]), side);
  await page
    .getByRole('table')
    .first()
    .evaluate((table) => table.closest('.c-table-box')?.scrollTo(350, 0));
  // A scroll by 350 pixels need not end at the edge of a column. The table has to settle so that
  // "Fri 4" starts exactly where the column of names ends, which may take a moment, hence the
  // poll.
  await expect.poll(() => getEdge('Fri 4', 'left')).toBe(await getEdge('Name', 'right'));
});

test('a manager corrects a day of this week, and stays in it', async ({ page, request }) => {
  // March 18, 2027 is a Thursday, so the period that starts on March 15 is the current one, and no
  // later period can be opened.
  await request.post('/sandbox/clock', { data: { now: '2027-03-18T12:00-04:00' } });
  await page.goto('/ta/acme.home?demo=1#team/hours');
  const next = page.getByRole('button', { name: 'Show next period' });
  // Leaves out copies of the text that are in the document but hidden.
  const findPeriod = (text: RegExp) => page.getByText(text).filter({ visible: true });
  await expect(findPeriod(/^Feb\s15\s–/)).toBeVisible();
  await page
    .getByRole('row', { name: /Anil D’Angelo/ })
    .first()
    .getByRole('checkbox')
    .check();
  await next.click();
  await expect(findPeriod(/^Mar\s15\s–/)).toBeVisible();
  await expect(next).toBeDisabled();
  // A disabled button can't keep the focus, so it moves to the neighbour, and keyboard users don't
  // lose their place.
  await expect(page.getByRole('button', { name: 'Show previous period' })).toBeFocused();
  // What was selected in the other period must not be approved from here.
  await expect(page.getByRole('button', { name: 'Approve', exact: true })).toBeDisabled();

  await page.getByRole('button', { name: /Brigitte Weiß, Tue, Mar 16/ }).click();
  const day = page.getByRole('dialog', { name: /Tuesday/ });
  await day.getByLabel('End').press('ControlOrMeta+a');
  await day.getByLabel('End').pressSequentially('8:00p');
  await day.getByRole('button', { name: 'Save' }).click();
  await expect(day).toHaveCount(0);
  // An end at 8:00 pm makes the day ten hours or longer, so its hours begin with 1 and a second
  // digit.
  await expect(page.getByRole('button', { name: /^1\d:\d\d: Brigitte Weiß/ })).toBeVisible();
  await expect(findPeriod(/^Mar\s15\s–/)).toBeVisible();
  // Posts the clock without a time, since the one set above is held by the sandbox and not by the
  // page.
  await request.post('/sandbox/clock', { data: {} });
});

test('the account of an employee opens each page at its top, with the notice whose it is', async ({
  page,
  context,
}) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/ta/acme.home?demo=1#team/people');
  await page
    .getByRole('row')
    .filter({ hasText: 'Ada Lindgren' })
    .getByRole('button')
    .last()
    .click();
  // Starts listening before the click, or the new page could open unnoticed.
  const opened = context.waitForEvent('page');
  await page.getByText('Sign in as this employee').click();
  const account = await opened;
  await account.setViewportSize({ width: 1280, height: 800 });
  await account.getByRole('main').getByText('Timesheet').click();
  // The focus and a sixth row show that the new page has loaded. Focusing the main area could
  // scroll the notice above it out of view, which the last line rules out.
  await expect(account.getByRole('main')).toBeFocused();
  await expect(account.getByRole('row').nth(5)).toBeVisible();
  // Waits, since the page could still scroll after it has got the focus.
  await account.waitForTimeout(400);
  await expect(account.getByText('You’re viewing Ada Lindgren’s account.')).toBeInViewport();
});
