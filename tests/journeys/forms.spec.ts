/*
 * Fills in and signs a paper form, by hand or with an outside service, and checks what happens
 * when saving fails. The helpers depend on their order: openForms shows the form, fillIn completes
 * it and opens the signature field, and render draws into the pad that is then open. Faults of the
 * sandbox stand for a bad connection, and apply once, so that the next attempt gets through.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';

// Each test needs an untouched form, as fillIn expects exactly two required fields to be open.
test.beforeEach(({ request }) => request.post('/sandbox/reset'));

const openForms = async (page: Page) => {
  await page.goto('/ta/acme.home?demo=1#todo/forms');
  await expect(page.getByRole('img', { name: 'Preview' })).toBeVisible();
};
const field = (page: Page, name: string) => page.getByRole('button', { name });

/** Fills in the paper form's required fields, goes to its last page, and opens the signature field. */
async function fillIn(page: Page) {
  await expect(page.getByText('Fill in 2 more fields before you sign.')).toBeVisible();
  await field(page, 'Glasses: No').click();
  await field(page, 'Department').click();
  await page.getByRole('dialog').getByLabel('Department').selectOption('Maintenance');
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Everything is filled in.')).toBeVisible();
  await page.getByRole('button', { name: 'Next page' }).click();
  await page.getByRole('button', { name: 'Next page' }).click();
  await field(page, 'Signature').click();
}

/**
 * Draws a V with the mouse, from the upper left down to the middle and up to the right. The steps
 * send moves in between, as a real hand would. The signature pad must already be visible, or it
 * has no box.
 */
async function render(page: Page) {
  const pad = page.getByRole('img', { name: 'Signature' });
  const canvas = await pad.boundingBox();
  if (!canvas) throw new Error('The pad has no place');
  await page.mouse.move(canvas.x + 20, canvas.y + 40);
  await page.mouse.down();
  await page.mouse.move(canvas.x + 100, canvas.y + 100, { steps: 8 });
  await page.mouse.move(canvas.x + 220, canvas.y + 40, { steps: 8 });
  await page.mouse.up();
}

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true });

  test('a form is pinched, filled in and signed by hand, and only that request is signed', async ({
    page,
    request,
  }) => {
    await openForms(page);
    const place = await page.locator('.c-preview-wrapper').boundingBox();
    if (!place) throw new Error('The page has no place');
    const devTools = await page.context().newCDPSession(page);
    // Places two fingers at the same distance left and right of a point on the paper: a distance
    // of 30 puts them 60 px apart. When the touch ends, the list of fingers has to be empty.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance = 0) =>
      devTools.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: (type === 'touchEnd' ? [] : [-distance, distance]).map((x, id) => ({
          id,
          x: place.x + 120 + x,
          y: place.y + 100,
        })),
      });
    await touch('touchStart', 30);
    // Spreads the fingers in twelve moves, from 60 px to 180 px apart.
    for (let distance = 35; distance <= 90; distance += 5) await touch('touchMove', distance);
    await touch('touchEnd');
    // Pinching has zoomed only the paper form, together with its fields, and not the whole site.
    const name = field(page, 'Full name');
    const paper = page.locator('.c-preview');
    const [box, sheet] = [await name.boundingBox(), await paper.boundingBox()];
    // The field's place and width are given for a sheet 794 px wide. If the sheet is 1588 px wide,
    // the scale is 2, and the field has to start 144 px from its left edge and be 800 px wide.
    const scale = (sheet?.width ?? 0) / 794;
    expect(scale).toBeGreaterThan(0.8);
    expect(box?.x).toBeCloseTo((sheet?.x ?? 0) + 72 * scale, 0);
    expect(box?.width).toBeCloseTo(400 * scale, 0);
    expect(await page.evaluate(() => visualViewport?.scale)).toBe(1);

    await fillIn(page);
    await render(page);
    // Turns the phone between drawing and agreeing, which must neither lose nor distort the
    // signature.
    await page.setViewportSize({ width: 740, height: 360 });
    await page.getByRole('button', { name: 'I agree' }).click();
    await expect(page.getByText(/^You signed “.*yearly declaration”\.$/)).toBeVisible();

    const picture = paper.locator('.signature-wrap img');
    const proportion = await picture.evaluate(
      (img: HTMLImageElement) => img.naturalWidth / img.naturalHeight,
    );
    // With no decimals, a difference below 0.5 is accepted, so the proportion may lie between
    // about 2.8 and 3.8.
    expect(proportion).toBeCloseTo(200 / 60, 0);
    const log: { method: string; path: string; headers: object }[] = await (
      await request.get('/sandbox/requests')
    ).json();
    // Keeps the requests with a signature header, whatever their path, so a header sent along with
    // another request would make the list too long.
    const signed = log.filter(({ headers }) => 'x-signature' in headers);
    expect(signed.map(({ method, path }) => `${method} ${path}`)).toEqual([
      'PUT /ta/rest/ui/forms/custom/1/actions/sign/301',
    ]);
  });
});

test('a value that was not saved stays in its popup, which alone says so', async ({
  page,
  request,
}) => {
  await openForms(page);
  await field(page, 'Department').click();
  const popup = page.getByRole('dialog', { name: 'Department' });
  await popup.getByLabel('Department').selectOption('Maintenance');
  const match = 'PUT /ta/rest/ui/forms/custom/1/pages/1';
  // After either fault the popup stays open with the chosen department, so the next click can send
  // it again without a new choice.
  for (const [fault, reason] of [
    [{ drop: true }, 'The service can’t be reached.'],
    [{ empty: true }, 'This wasn’t saved.'],
  ] as const) {
    await request.post('/sandbox/faults', { data: [{ match, ...fault, times: 1 }] });
    await popup.getByRole('button', { name: 'Save' }).click();
    await expect(popup.getByText(reason)).toBeVisible();
    // The popup already gives the reason, so no second message may open above it.
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  }
  await popup.getByRole('button', { name: 'Save' }).click();
  await expect(popup).toBeHidden();
  await expect(field(page, 'Department')).toHaveText(/Maintenance/);
});

test('a drawn signature stays until the form has it, also where the answer got lost', async ({
  page,
  request,
}) => {
  await openForms(page);
  await fillIn(page);
  await render(page);
  const match = 'PUT /ta/rest/ui/forms/custom/1/actions/sign';
  const agree = page.getByRole('button', { name: 'I agree' });
  await request.post('/sandbox/faults', { data: [{ match, drop: true, times: 1 }] });
  await agree.click();
  await expect(page.getByRole('dialog').getByText('The service can’t be reached.')).toBeVisible();
  await request.post('/sandbox/faults', { data: [{ match, lose: true, times: 1 }] });
  // Agrees again without drawing anew, which works only if the pad kept the signature after the
  // first failure. This time the answer is lost, and yet the form has to show as signed without a
  // further click.
  await agree.click();
  await expect(page.getByText(/^You signed “.*yearly declaration”\.$/)).toBeVisible();
});

test('who signs outside chooses that in the preferences, and comes back to a signed form', async ({
  page,
}) => {
  await page.goto('/ta/acme.home?demo=1#employee/settings');
  await page.getByRole('radio', { name: 'with DocuSign' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  // Waits until the preference is saved, before the form is opened that depends on it.
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await openForms(page);
  await fillIn(page);
  // Nothing is drawn here: a checkbox takes the place of the pad, and “Finish” ends the signing
  // outside.
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'I agree' }).click();
  await page.getByRole('button', { name: 'Finish', exact: true }).click();
  await expect(page.getByText(/^You signed “.*yearly declaration”\.$/)).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
