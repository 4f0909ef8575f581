/*
 * Takes a new employee through the steps name, contact, work and review, once by keyboard and once
 * by touch. A step opens the next one when its values are accepted, and what was entered must
 * survive refusals, steps back and a lost answer. The sandbox is reset before each test, because
 * an employee added earlier would spoil the count of rows and the check for used email addresses.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * Accepts labels that merely contain the name, and takes the first of several matches.
 */
const field = (page: Page, name: string) => page.getByLabel(name, { exact: false }).first();
const tab = (page: Page, name: string) => page.getByRole('tab', { name });

async function open(page: Page) {
  await page.goto('/ta/acme.home?demo=1#team/people');
  // The page may hold the button in more than one place, so the visible one is picked; pressing a
  // key would fail on several matches.
  await page.getByRole('button', { name: 'New employee' }).filter({ visible: true }).press('Enter');
  await expect(field(page, 'First name')).toBeVisible();
}

test('a new employee is entered by keyboard; a refused step says why and keeps all', async ({
  page,
  request,
}) => {
  await open(page);
  await field(page, 'First name').focus();
  await page.keyboard.press('Enter');
  await expect(field(page, 'First name')).toHaveAttribute('aria-invalid', 'true');
  // Nothing is focused again here: after the refusal, the focus must still be in the empty field
  // for the typing to reach it.
  await page.keyboard.type('Zoë');
  await page.keyboard.press('Tab');
  await page.keyboard.type('Ibáñez');
  await page.keyboard.press('Enter');

  const email = field(page, 'Email address');
  await expect(email).toBeFocused();
  await page.keyboard.type('amelie.novak@halden-voss.example');
  await page.keyboard.press('Tab');
  await page.keyboard.type('+1 555 0199');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Another employee already uses this email address.')).toBeVisible();
  await expect(email).toBeFocused();
  await expect(email).toHaveValue('amelie.novak@halden-voss.example');
  await expect(field(page, 'Phone number')).toHaveValue('+1 555 0199');
  await expect(tab(page, 'Contact')).toHaveAttribute('aria-selected', 'true');
  // A refused step also keeps the following one locked, so the list of steps can't be used to get
  // around it.
  await expect(tab(page, 'Work')).toHaveAttribute('aria-disabled', 'true');
  await email.fill('zoe@halden-voss.example');
  await page.keyboard.press('Enter');

  await expect(field(page, 'Employer')).toBeFocused();
  await field(page, 'Employer').selectOption('Halden & Voss GmbH');
  await field(page, 'Job').selectOption('Planner');
  await field(page, 'First day').fill('02/01/2027');
  await page.getByRole('button', { name: 'Next', exact: true }).press('Enter');
  await expect(page.getByRole('tabpanel')).toContainText('zoe@halden-voss.example');

  // Back to an earlier step by the list, and forward again: valid steps needn't be repeated.
  await tab(page, 'Review').press('ArrowUp');
  // The arrows go up the list from Review to Work to Contact, and Tab then leads from the list
  // into the opened step.
  await tab(page, 'Work').press('ArrowUp');
  await expect(tab(page, 'Contact')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(email).toBeFocused();
  // Within a text field, the arrow moves the caret and must neither change the step nor the value.
  await page.keyboard.press('ArrowLeft');
  await expect(email).toHaveValue('zoe@halden-voss.example');
  await tab(page, 'Review').click();

  // The response gets lost, and the check for the employee fails. A second try adds no one twice.
  const add = page.getByRole('button', { name: 'Add employee' });
  // Both faults are used up by the first attempt, so the second one gets through without deleting
  // them. The client then can't tell from the first attempt whether the employee exists.
  await request.post('/sandbox/faults', {
    data: [
      { match: 'POST /ta/rest/ui/employees', lose: true, times: 1 },
      { match: 'GET /ta/rest/ui/lookup/employees', drop: true, times: 1 },
    ],
  });
  await add.press('Enter');
  await expect(page.getByText('may or may not be saved')).toBeVisible();
  await expect(page.getByRole('tabpanel')).toContainText('Ibáñez');
  // The first attempt has to be over before the key is pressed again, or the second press could
  // fall into it.
  await expect(add).toHaveAttribute('aria-busy', 'false');
  await add.press('Enter');
  await expect(page.getByText('Zoë Ibáñez was added')).toBeVisible();
  await page.getByRole('button', { name: 'Show in People' }).press('Enter');
  await expect(page.getByRole('row', { name: /Zoë Ibáñez/ })).toHaveCount(1);
});

test.describe('on a phone', () => {
  // Playwright's tap needs a context with touch, so these settings apply to the whole group.
  test.use({ viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true });

  test('the steps open from the name of the shown one', async ({ page }) => {
    await open(page);
    await field(page, 'First name').fill('Zoë');
    await page.getByRole('button', { name: 'Next', exact: true }).tap();
    // An unfinished address: going back must be possible from a step that isn't valid yet, and
    // must keep its text.
    await field(page, 'Email address').fill('zoe@');
    // On a phone the list of steps is folded away behind a button that bears the name of the
    // current step.
    await page.getByRole('button', { name: 'Contact' }).tap();
    await tab(page, 'Name').tap();
    await expect(field(page, 'First name')).toHaveValue('Zoë');
    await page.getByRole('button', { name: 'Go to next' }).tap();
    await expect(field(page, 'Email address')).toHaveValue('zoe@');
    const { scrollWidth, clientWidth } = await page.evaluate(() => document.documentElement);
    expect(scrollWidth).toBe(clientWidth);
  });
});
