/*
 * Fills in the requisition form and checks what survives when fields appear, vanish or are
 * refused. Each test starts from a reset sandbox, and open returns once the first field is
 * visible. The second test goes through the whole path: entry, refusal by the form, an empty
 * answer from the service, and finally success. It reads the sandbox's request log to see which
 * requests went out and what the last one contained.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * Labels have to match exactly, because "Reason" is also the start of "Reason for more than one".
 */
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });

async function open(page: Page) {
  await page.goto('/ta/acme.home?demo=1#team/requisition');
  await expect(field(page, 'Job title')).toBeVisible();
}

test('fields come and go between others, which keep every letter and the caret', async ({
  page,
}) => {
  await open(page);
  await field(page, 'Job title').fill('Crane mechanic');
  await field(page, 'Paid by').fill('Quay 2');
  // An incomplete date doesn't count as a value.
  await field(page, 'First day').fill('03/1');
  const reason = page.getByLabel('Reason for more than one');
  await expect(reason).toHaveCount(0);
  // Any number above one brings up the reason field. The focus has to stay in "Openings" while the
  // form changes around it.
  await field(page, 'Openings').fill('3');
  await expect(reason).toBeVisible();
  await expect(field(page, 'Openings')).toBeFocused();
  // With the caret moved to the front, typing 1 before the 3 gives 13. A field that was replaced
  // or had lost its focus would miss the key.
  await page.keyboard.press('Home');
  await page.keyboard.type('1');
  await expect(field(page, 'Openings')).toHaveValue('13');
  await reason.fill('Night shifts');

  await field(page, 'Reason').selectOption('Replacement');
  await expect(page.getByLabel('Departing employee').first()).toBeVisible();
  await field(page, 'Term').selectOption('Fixed term');
  await expect(field(page, 'Last day')).toHaveValue('');
  // Undoes both conditions, so the departing employee and the reason for several openings must go
  // again.
  await field(page, 'Reason').selectOption('New position');
  await field(page, 'Openings').fill('1');
  await expect(reason).toHaveCount(0);
  await expect(page.getByLabel('Departing employee')).toHaveCount(0);

  await expect(field(page, 'Job title')).toHaveValue('Crane mechanic');
  // Accepts 03/1 as well as 03/01, so the date may be completed with a zero but not lost.
  await expect(field(page, 'First day')).toHaveValue(/^03\/0?1/);
  await expect(field(page, 'Last day')).toHaveValue('');
  await expect(field(page, 'Paid by')).toHaveValue('Quay 2');
});

test('tags land at the cursor, places follow the state, and refusals lose nothing', async ({
  page,
  request,
}) => {
  await open(page);
  const message = field(page, 'Message');
  await message.fill('Hello !');
  // End and then one step left puts the caret between the space and the exclamation mark, where
  // both tags must land.
  await message.press('End');
  await message.press('ArrowLeft');
  await page.getByRole('button', { name: 'Add tags' }).click();
  const tags = page.getByRole('dialog').getByRole('checkbox');
  // Waits for a fourth checkbox, so the list is loaded before the second and third are ticked.
  await expect(tags.nth(3)).toBeVisible();
  await tags.nth(1).check();
  await tags.nth(2).check();
  await page.getByRole('dialog').getByRole('button', { name: 'Apply' }).click();
  await expect(message).toHaveValue(/^Hello \{\w+\}\{\w+\}!$/);

  await expect(page.getByRole('combobox', { name: 'City' })).toHaveCount(0);
  await field(page, 'State').selectOption('Ohio');
  const city = page.getByRole('combobox', { name: 'City' });
  await city.pressSequentially('sal');
  await page.getByRole('option', { name: 'Salem' }).click();
  await expect(city).toHaveValue('Salem');
  // Another state makes the chosen city invalid, so the box must be emptied and not keep "Salem".
  await field(page, 'State').selectOption('Texas');
  await expect(city).toHaveValue('');
  await city.pressSequentially('nor');
  await page.getByRole('option', { name: 'Norwood' }).click();

  const send = page.getByRole('button', { name: 'Send for approval' });
  await send.click();
  await expect(
    page
      .getByRole('main')
      .getByText(/Job title/)
      .first(),
  ).toBeVisible();
  await field(page, 'Job title').fill('Crane mechanic');
  await field(page, 'Openings').fill('30');
  await field(page, 'Reason for more than one').fill('Night shifts');
  await field(page, 'Reason').selectOption('New position');
  await field(page, 'First day').fill('03/01/2027');
  await field(page, 'Term').selectOption('Fixed term');
  // A month before the first day, which the form has to refuse.
  await field(page, 'Last day').fill('02/01/2027');
  await send.click();
  await expect(page.getByText('The last day must be after the first.').first()).toBeVisible();
  // Reads the log afresh at each call and keeps only the PUT requests for requisitions.
  const readSent = async () => {
    const log: { method: string; path: string; body?: object }[] = await (
      await request.get('/sandbox/requests')
    ).json();
    return log.filter(({ method, path }) => method === 'PUT' && /requisitions/.test(path));
  };
  // Neither the missing job title nor the wrong last day may have led to a request.
  expect(await readSent()).toEqual([]);

  await field(page, 'Last day').fill('02/01/2028');
  await send.click();
  await expect(page.getByText(/More than 20 openings/)).toBeVisible();
  await expect(field(page, 'Reason for more than one')).toHaveValue('Night shifts');
  // One opening also makes the reason field disappear, although "Night shifts" was typed into it.
  await field(page, 'Openings').fill('1');
  // A single empty answer must count as not saved. The same entries are then sent again without
  // the fault.
  const fault = { match: 'PUT /ta/rest/ui/requisitions', empty: true, times: 1 };
  await request.post('/sandbox/faults', { data: [fault] });
  await send.click();
  await expect(page.getByText('This wasn’t saved. Try again in a moment.')).toBeVisible();
  await expect(field(page, 'Job title')).toHaveValue('Crane mechanic');
  await send.click();
  await expect(page.getByText('JR-2041 is waiting for approval.')).toBeVisible();
  await expect(field(page, 'Job title')).toHaveValue('');
  // Takes the last request, as the log can also hold the attempts before it. The typed 02/01/2028
  // is sent as 2028-02-01, and Texas as TX.
  const body = (await readSent()).at(-1)?.body;
  expect(body).toMatchObject({ title: 'Crane mechanic', openings: 1, end: '2028-02-01' });
  expect(body).toMatchObject({ state: 'TX', city: { display_name: 'Norwood' } });
  // The value of a field that is no longer visible isn't sent.
  expect(body).not.toHaveProperty('several_reason');
});

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 600 }, hasTouch: true, isMobile: true });

  test('what is missing comes into view', async ({ page }) => {
    await open(page);
    // Moves the job title out of view first; otherwise its being in view at the end would prove
    // nothing.
    await page.getByRole('button', { name: 'Reply to applicants' }).tap();
    await expect(field(page, 'Job title')).not.toBeInViewport();
    await page.getByRole('button', { name: 'Send for approval' }).tap();
    await expect(field(page, 'Job title')).toBeInViewport();
    await expect(field(page, 'Job title')).toBeFocused();
  });
});
