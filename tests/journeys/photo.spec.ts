/*
 * Drives the photo dialog of the home page in a browser against a sandbox service, whose state is
 * reset before each test. The long test carries one photo through upload, crop, failed and
 * repeated save, reopening and removal; each step needs what the one before left behind. Picture
 * addresses show whether a change has reached the page, and the crop box's inline style shows
 * where the crop stands.
 */
import type { Page } from '@playwright/test';
import { fakePhoto } from '../../ui/platform/components/pictureEditor/fakePhoto';
import { expect, test } from './journey';

test.beforeEach(async ({ request }) => {
  await request.delete('/sandbox/faults');
  await request.post('/sandbox/reset');
});

/**
 * The function is sent to the page as text, so it must not use anything from outside its own body.
 * The bytes come back as a plain array of numbers, because an evaluate result is serialised on its
 * way to Node.
 */
async function takePhoto(page: Page) {
  const bytes = await page.evaluate(
    `(${fakePhoto})().then((photo) => photo.arrayBuffer()).then((photo) => [...new Uint8Array(photo)])`,
  );
  return Buffer.from(bytes as number[]);
}

test('a cropped photo comes to every picture of the person, and opens with the same crop', async ({
  page,
  request,
}) => {
  await page.goto('/ta/acme.home?demo=1#employee/home');
  const edit = page.getByRole('button', { name: 'Edit photo' });
  const dialog = page.getByRole('dialog', { name: 'Edit photo' });
  const save = dialog.getByRole('button', { name: 'Save' });
  const listAddresses = () =>
    page
      .locator('.c-user-picture__img')
      .evaluateAll((pictures) => pictures.map((picture) => (picture as HTMLImageElement).src));
  // True only when all pictures share one address and that address is not an old one. With no
  // pictures the set has size 0, so an empty page doesn't pass either.
  const expectNewPictures = (old: string[]) =>
    expect
      .poll(async () => {
        const addresses = await listAddresses();
        return new Set(addresses).size === 1 && !addresses.some((address) => old.includes(address));
      })
      .toBe(true);
  const getCrop = () =>
    dialog.locator('.cropper-crop-box').evaluate((box) => {
      // A width of 200px with "translateX(12.5px) translateY(30px)" gives [200, 12.5, 30]:
      // splitting at all but digits and dots leaves empty ends, which parse to NaN and are
      // filtered out. A zero is dropped too.
      const { width, transform } = (box as HTMLElement).style;
      return [width, ...transform.split(/[^\d.]+/)].map(Number.parseFloat).filter(Boolean);
    });

  await edit.click();
  await expect(save).toBeEnabled();
  const before = await listAddresses();
  // With a single picture, the check that all of them change together would prove nothing.
  expect(before.length).toBeGreaterThan(1);

  const photo = { name: 'portrait.bmp', mimeType: 'image/bmp', buffer: await takePhoto(page) };
  const file = dialog.locator('input[type=file]');
  await file.setInputFiles(photo);
  await expect(dialog.getByText('Photos are JPEG, PNG or GIF files.')).toBeVisible();
  // The same bytes as before, so it is the name and type that decide between refusal and upload.
  await file.setInputFiles({ ...photo, name: 'portrait.jpg', mimeType: 'image/jpeg' });
  await expectNewPictures(before);
  const uploaded = await listAddresses();

  await expect(save).toBeEnabled();
  await dialog.getByRole('group').focus();
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('-');
  const crop = await getCrop();
  // The fault counts for one request: the first save gets the 503 and must leave the dialog and
  // its crop as they are, the second goes through.
  await request.post('/sandbox/faults', {
    data: [{ match: 'PUT /ta/rest/ui/my-profile', status: 503, times: 1 }],
  });
  await save.click();
  await expect(dialog.getByRole('status')).toContainText(/\w/);
  expect(await getCrop()).toEqual(crop);

  await save.click();
  await expect(dialog).toHaveCount(0);
  await expectNewPictures(uploaded);
  await edit.click();
  await expect(save).toBeEnabled();
  for (const [index, length] of (await getCrop()).entries()) {
    // Zero digits allow a difference of less than half a pixel, since the box is laid out anew
    // when the dialog opens.
    expect(length).toBeCloseTo(crop[index] ?? 0, 0);
  }

  // First, the service can't be reached, and only a dialog says so. Then the response gets lost.
  const remove = 'DELETE /ta/rest/ui/my-profile/personal/photo';
  await request.post('/sandbox/faults', {
    data: [
      { match: remove, drop: true, times: 1 },
      { match: remove, lose: true, times: 1 },
    ],
  });
  await dialog.getByRole('button', { name: 'Remove' }).click();
  await expect(dialog.getByText('The service can’t be reached.')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await dialog.getByRole('button', { name: 'Remove' }).click();
  // The answer to this second request is lost, yet the pictures have to go.
  await expect(page.locator('.c-user-picture__img')).toHaveCount(0);
});

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 740 }, hasTouch: true, isMobile: true });

  test('a photo that is larger than the screen can be cropped at once', async ({ page }) => {
    await page.goto('/ta/acme.home?demo=1#employee/home');
    await page.getByRole('button', { name: 'Edit photo' }).tap();
    const dialog = page.getByRole('dialog', { name: 'Edit photo' });
    const crop = dialog.locator('.cropper-crop-box');
    await expect(crop).toBeVisible();
    // The address of the former picture tells when the new one has replaced it; measuring earlier
    // would find the old crop box.
    const old = await dialog.locator('.cropper-canvas img').getAttribute('src');
    const bytes = await page.evaluate(async () => {
      const photo = await new OffscreenCanvas(1200, 1600).getContext('2d')?.canvas.convertToBlob();
      return [...new Uint8Array((await photo?.arrayBuffer()) ?? [])];
    });
    const photo = { name: 'large.png', mimeType: 'image/png', buffer: Buffer.from(bytes) };
    await dialog.locator('input[type=file]').setInputFiles(photo);
    await expect(dialog.locator('.cropper-canvas img')).not.toHaveAttribute('src', old ?? '');
    const { x = 0, width = 0 } = (await crop.boundingBox()) ?? {};
    // Half of the 360 pixel wide screen is 180, so the crop box must sit in the middle. Without a
    // box, x and width fall back to 0 and the check fails.
    expect(x + width / 2).toBeCloseTo(180, 0);
  });
});
