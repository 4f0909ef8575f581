/*
 * Follows a report into the explorer and back, and checks that totals, collapsed groups, views and
 * charts survive the way. The tests work on the table only after waitForTable, as the explorer has
 * to load its rows first. Saving runs through the sandbox, where faults can make a request fail or
 * take longer. Faults and data outlive a single test, so both are cleared before each one.
 */
import type { Page } from '@playwright/test';
import { table, waitForTable } from './explorerTable';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * Matches the whole name, or “Save” would find “Save as” too.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a report is explored: its total is the report’s, and the table comes back as it was saved', async ({
  page,
  request,
}) => {
  await page.goto('/ta/acme.home?demo=1#reports/library/detailed_hours');
  // Asks the service for the total from within the page, so that the request carries the cookies
  // of its session. One row is enough, since the total is read from the footer and not summed from
  // rows.
  const total = await page.evaluate(async () => {
    // Takes what stands between the equals sign and the next semicolon: “XSRF-TOKEN=abc; lang=en”
    // gives “abc”.
    const token = /XSRF-TOKEN=([^;]+)/.exec(document.cookie)?.[1] ?? '';
    const response = await fetch('/ta/rest/ui/reports/DETAILED_HOURS/execution', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'X-XSRF-TOKEN': token },
      body: JSON.stringify({ fields: ['Hours'], page: { number: 0, size: 1 } }),
    });
    return (await response.json()).footer.report_totals[0].value as string;
  });
  await button(page, 'Insights Explorer').click();
  await waitForTable(page);
  await expect(table(page).getByRole('row', { name: /^Total/ })).toContainText(total);

  // A collapsed year is still collapsed when the user returns.
  const year = table(page).getByRole('columnheader', { name: '2025' });
  await expect(button(page, 'Save')).toBeDisabled();
  await button(page, 'Collapse 2025').click();
  await expect(year).toHaveAttribute('aria-expanded', 'false');

  const errors = [{ message: 'The service rests' }];
  // The fault applies once, so the first click on “Save” fails and the second one gets through.
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/reports', status: 500, body: { errors }, times: 1 }],
  });
  await button(page, 'Save').click();
  await expect(page.getByText('The service rests')).toBeVisible();
  await button(page, 'OK').click();
  // The failed save must leave the table counted as changed, so leaving it still asks the user.
  await button(page, 'View report data').click();
  const question = page.getByText('Discard your changes?');
  await expect(question).toBeVisible();
  await button(page, 'Keep editing').click();
  await expect(question).toHaveCount(0);

  await button(page, 'Save').click();
  await expect(page.getByText('The table is saved.')).toBeVisible();
  await button(page, 'OK').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await page.reload();
  await waitForTable(page);
  // The locator is looked up anew after the reload, so this reads the state that came back from
  // the service.
  await expect(year).toHaveAttribute('aria-expanded', 'false');
});

test('a changed report that is saved on the way to the explorer is explored as the new view', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1#reports/library/time_off');
  await page.getByRole('columnheader', { name: 'Type' }).getByRole('button').nth(1).click();
  await page.getByText('Remove', { exact: true }).click();
  const dialog = page.getByRole('dialog').or(page.getByRole('alertdialog'));
  // Stops at the filled-in name without confirming it, so that the test can cancel the first time
  // and save the second time.
  const leaveAndSave = async () => {
    await button(page, 'Insights Explorer').click();
    await dialog.getByRole('button', { name: 'Save', exact: true }).click();
    await page.getByRole('textbox', { name: 'Name' }).fill('On the way');
  };
  await leaveAndSave();
  await dialog.getByRole('button', { name: 'Cancel', exact: true }).click();
  await expect(dialog).toHaveCount(0);
  // Cancelling the name must also cancel the way to the explorer, and leave the user at the
  // report.
  await expect(page).not.toHaveURL(/explore/);
  await leaveAndSave();
  await dialog.getByRole('button', { name: 'Save', exact: true }).click();
  await waitForTable(page);
  await expect(page).toHaveURL(/exploreSettingsId=\d+/);

  // The explorer's own page leads back to the new view.
  await page.getByRole('link', { name: 'Insights Explorer' }).click();
  await page.getByRole('link', { name: 'On the way (Time off)' }).click();
  await waitForTable(page);
  const title = 'Insights Explorer: Time off – On the way';
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
});

test('a table saved as a new view opens there, and leads to the data of that view', async ({
  page,
}) => {
  await page.goto(
    '/ta/acme.home?demo=1#reports/library/time_off?exploreReportKey=TIME_OFF&exploreSettingsId=-1',
  );
  await waitForTable(page);
  await button(page, 'Save as').click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Absences to explore');
  await page.getByRole('dialog').getByRole('button', { name: 'Save', exact: true }).click();
  // The address starts with the id -1, which the pattern doesn't match because of its minus sign.
  // It matches once the address has the id of the new view.
  await expect(page).toHaveURL(/exploreSettingsId=\d+/);
  await waitForTable(page);
  await button(page, 'View report data').click();
  await expect(page.getByRole('button', { name: /Absences to explore/ })).toBeVisible();
});

test('on a slow line, a chart gets higher and another name, and both are there after a reload', async ({
  page,
  request,
}) => {
  await page.goto(
    '/ta/acme.home?demo=1#reports/library/detailed_hours?exploreReportKey=DETAILED_HOURS&exploreSettingsId=-1',
  );
  const find = (name: string) =>
    page.getByRole('listitem').filter({ has: page.getByRole('heading', { name }) });
  // An element that isn't visible has no box, and counts as 0 high.
  const readHeight = async (name: string) => (await find(name).boundingBox())?.height ?? 0;
  await waitForTable(page);
  // Waits for the chart's content before measuring, as the height is compared after the reload.
  await expect(find('Overtime by department')).toContainText('Inbound');
  const height = await readHeight('Overtime by department');
  // Without a limit of times, the delay holds for both the new size and the new title, which are
  // changed in quick succession.
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/reports', delay: 300 }],
  });
  await button(page, 'Actions for Overtime by department').click();
  await page.getByText('Adjust size', { exact: true }).click();
  for (let step = 0; step < 3; step++) await button(page, 'Taller').click();
  await page.keyboard.press('Escape');
  await button(page, 'Actions for Overtime by department').click();
  await page.getByText('Edit chart', { exact: true }).click();
  const panel = page.getByRole('dialog', { name: 'Edit chart' });
  await panel.getByRole('textbox', { name: 'Title' }).fill('Too much work');
  await panel.getByRole('button', { name: 'Save' }).click();
  await expect(panel).toBeHidden();
  await page.reload();
  await waitForTable(page);
  await expect(find('Too much work')).toContainText('Inbound');
  // Three clicks on “Taller” add 50 px each, so a chart of 300 px has to come back with 450 px.
  // Had one save overwritten the other, either the title or the height would be the old one.
  expect(await readHeight('Too much work')).toBe(height + 150);
});
