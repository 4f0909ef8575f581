/*
 * Tests sharing from the button to the finished picture, in a real browser. Most popup tests start
 * with `openPopup`, which also checks the displayed link, and then work with the popup as a user
 * would. Spies stand in for the clipboard and the download where a test needs their arguments. The
 * size of the picture and the rules for titles are tested without the popup.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ClipboardService } from '../../core/device/ClipboardService';
import { fakeShell } from '../../core/device/fakeShell';
import { SvgDownloadService } from '../../services/files/SvgDownloadService';
import { setUpPopupPage } from '../popups/fakePage';
import { ShareButton } from './ShareButton';
import { cutQrTitle, getQrFileName, type SharePage } from './shareConstants';
import { TitledQRCode } from './TitledQRCode';

setUpPopupPage();
// The test on a phone needs the real `svgToPngBlob`, which the first test replaces.
afterEach(() => void vi.restoreAllMocks());

const link = 'https://secure.example.com/ta/acme.home#people/hours';
/**
 * Undefined if the code has no title, since the label isn't rendered then.
 */
const getTitle = () => document.querySelector('.c-popup .c-qr__label')?.textContent;

async function openPopup(...pages: Partial<SharePage>[]) {
  const screen = await render(
    <ShareButton pages={pages.map((details) => ({ link, qrTitle: 'Hours', ...details }))} />,
  );
  await screen.getByRole('button', { name: 'Share this page' }).click();
  // Waits for the content, which is loaded on demand, and requires the first page's link to be
  // shown without additions.
  await expect.element(page.getByRole('textbox', { name: 'Link' })).toHaveValue(link);
}

test('what is copied or saved is the picture that one sees, under its title', async () => {
  const copied = vi.spyOn(ClipboardService, 'copyImg').mockReturnValue(true);
  const saved = vi.spyOn(SvgDownloadService, 'downloadSvgAsPng').mockResolvedValue(undefined);
  // Puts the picture's text into the blob, so that the test can read which title was copied.
  vi.spyOn(SvgDownloadService, 'svgToPngBlob').mockImplementation(
    async (svg) => new Blob([svg.textContent ?? '']),
  );
  await openPopup({ qrTitle: 'Overtime in the warehouses' });
  // The first 20 characters end after "ware"; the dots are added to them.
  expect(getTitle()).toBe('Overtime in the ware...');
  expect(page.getByRole('tab').all()).toEqual([]);
  await page.getByLabelText('Title below the code').fill('../Gate 4');
  await page.getByRole('button', { name: 'Copy image' }).click();
  expect(await (await copied.mock.calls[0]?.[0])?.text()).toBe('../Gate 4');
  const download = page.getByRole('button', { name: 'Download PNG' });
  await download.click();
  await page.getByLabelText('Title below the code').clear();
  await download.click();
  // The slash becomes "_" and the leading dots are dropped, which leaves "_Gate 4". The emptied
  // title falls back to "qr".
  expect(saved.mock.calls.map(([, name]) => name)).toEqual(['_Gate 4', 'qr']);

  saved.mockRejectedValue('The disk is full');
  vi.spyOn(console, 'error').mockReturnValue();
  await download.click();
  await expect.element(page.getByText('The image couldn’t be saved.')).toBeVisible();
});

test('the link leads to the page, not into the session of who shares it', async () => {
  // The assertion is in `openPopup`: the field has to show `link` itself, without the session id
  // put before the "#".
  await openPopup({ link: link.replace('#', '?ActiveSessionId=4-xY#') });
});

test('each page has its tab, which keeps the title that was typed', async () => {
  // The second link has over 3000 bytes, more than the 2953 that a code can hold.
  await openPopup({ tabName: 'Hours' }, { tabName: 'Team', link: `${link}/${'4'.repeat(3000)}` });
  await page.getByLabelText('Title below the code').fill('Mine');
  await page.getByRole('tab', { name: 'Team' }).click();
  await expect.element(page.getByText('too long for a QR code')).toBeVisible();
  // Goes back to the first tab, whose content is rendered anew and has to get "Mine" from the
  // popup's state.
  await userEvent.keyboard('{ArrowLeft}');
  await vi.waitFor(() => expect(getTitle()).toBe('Mine'));
});

test('a phone shares the picture by its own means', async () => {
  const share = vi.fn();
  fakeShell('ios', { sharing: { share } }, '9.99');
  await openPopup({});
  // Exact, since "Share this page" contains the word, too.
  await page.getByRole('button', { name: 'Share', exact: true }).click();
  await vi.waitFor(() => expect(share).toHaveBeenCalled());
  expect(share.mock.calls[0]?.[0]).toMatchObject({
    subject: 'Hours',
    file: expect.stringMatching(/^data:image\/png/),
  });
  expect(page.getByRole('button', { name: 'Download PNG' }).all()).toEqual([]);
});

// The width is 400 + 2 * 8 = 416. A title adds a band of 60 to the height, so 476.
test.each([
  ['', 416],
  ['Gate 4', 476],
  ['W'.repeat(20), 476],
])('the code with the title "%s" is %d px high, and holds it', async (title, height) => {
  const { container } = await render(<TitledQRCode link={link} title={title} />);
  const svg = container.querySelector('svg') as SVGSVGElement;
  const label = svg.querySelector('text');
  expect([svg.clientWidth, svg.clientHeight]).toEqual([416, height]);
  expect(label?.textContent ?? '').toBe(title);
  // Where a saved QR code is opened without the client's font, its title has to fit in another font.
  for (const font of ['monospace', 'serif']) {
    label?.setAttribute('font-family', font);
    // `Title` limits the text to 400 - 2 * 20 = 360 px, so another font has 16 px of tolerance.
    // Without a title, 0 is compared.
    expect(label?.getBBox().width ?? 0).toBeLessThan(376);
  }
});

test('a view without a name has a code without a title', async () => {
  await openPopup({ qrTitle: null });
  expect(getTitle()).toBeUndefined();
});

// The emoji consists of three code points, so 19 letters and the emoji make 22, and the cut after
// 20 leaves the woman alone. Its invisible joiner becomes "_" in the file name, which is made from
// the uncut title.
test.each([
  ['Warehouse 4, early sh', 'Warehouse 4, early s...', 'Warehouse 4, early sh'],
  ['Warehouse 4, early s', 'Warehouse 4, early s', 'Warehouse 4, early s'],
  [`${'x'.repeat(19)}👩‍🚒`, `${'x'.repeat(19)}👩...`, `${'x'.repeat(19)}👩_🚒`],
  ['..', '..', 'qr'],
  ['A/B: 1\\2?', 'A/B: 1\\2?', 'A_B_ 1_2_'],
])('the title %s is shown as %s, and saved as %s', (title, shown, name) => {
  expect([cutQrTitle(title), getQrFileName(title)]).toEqual([shown, name]);
});
