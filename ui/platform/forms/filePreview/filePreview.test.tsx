/*
 * Opens the popup in a browser against a fake service, and checks what the user sees for paged
 * documents, texts and pictures. Each test installs its answers before it calls `open`, since
 * showing the popup starts the load. `open` also sets the company, whose id is part of the
 * requested path.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { fakeService } from '../../core/http/fakeService';
import { SystemBrowser } from '../../core/navigation/SystemBrowser';
import { FilePreviewPopup } from './FilePreviewPopup';

setUpPopupPage();
// Removes the spy on `SystemBrowser.open`, which would otherwise last into the following tests.
afterEach(() => vi.restoreAllMocks());

const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"/>',
)}`;
const createPage = (preview: string, number = 1) => ({
  number,
  size: { width: 400, height: 300 },
  _links: { preview },
});
const dialog = page.getByRole('dialog', { name: 'Document' });
/**
 * The slash in the id shows that ids are encoded in the path, as "5%2F6". The empty `downloadUrl`
 * makes the popup use the document's own links.
 */
const open = (fileType: string) => {
  User.set({ company: { id: 42 } });
  ViewPopupService.showPopup({
    componentElement: <FilePreviewPopup fileType={fileType} docId="5/6" downloadUrl="" />,
  });
};

// The first case has an address that yields no picture, the second has no address at all. Both add
// a good second page, without which there would be nothing to turn to.
test.each([
  ['a broken page', createPage('data:image/png;base64,AAAA')],
  ['a page without an address', { number: 1, size: { width: 400, height: 300 } }],
])('a PDF with %s can still be turned and downloaded', async (_name, first) => {
  const pages = [first, createPage(PICTURE, 2)];
  const requests = fakeService(() =>
    Response.json({ pages, _links: { content_r: 'https://store.example/5' } }),
  );
  const openAddress = vi.spyOn(SystemBrowser, 'open').mockResolvedValue(true);
  open('pdf');
  await expect.element(dialog.getByText('can’t be shown')).toBeVisible();
  expect(requests[0]?.url).toMatch(/\/v2\/companies\/42\/ids\/5%2F6\/preview$/);
  await dialog.getByRole('button', { name: 'Next page' }).click();
  await expect.element(dialog.getByRole('img', { name: 'Preview' })).toBeVisible();
  await dialog.getByRole('button', { name: 'Download' }).click();
  expect(openAddress).toHaveBeenCalledWith('https://store.example/5');
});

const LOCKED = { message: 'file is password protected' };

// The two answers with status 400 differ only in their message, which alone decides between the
// texts for locked and failed documents. The blank answer has status 200, but nothing is left of
// it after trimming.
test.each<[string, () => Response, string]>([
  ['a text', () => new Response('<h1>Rules</h1><script>1</script>'), 'Rules'],
  ['a locked one', () => Response.json(LOCKED, { status: 400 }), 'protected with a password'],
  ['a blank one', () => new Response('  '), 'can’t be shown'],
  ['a refused one', () => Response.json({}, { status: 400 }), 'can’t be shown'],
])('%s is shown, or says why not', async (_name, answer, text) => {
  // A text takes two requests: the first returns the record, whose page names the address for the
  // second.
  fakeService(({ url }) =>
    url.startsWith('https://store')
      ? answer()
      : Response.json({ pages: [createPage('https://store.example/html')] }),
  );
  open('docx');
  await expect.element(dialog.getByText(text)).toBeVisible();
});

test('a picture is as large as its place, and what doesn’t come can be asked for again', async () => {
  let answer = Response.json({}, { status: 500 });
  // The body of a response can be read only once, so each request gets a copy. `answer` is read at
  // each request, so assigning it later changes what the retry receives.
  fakeService(() => answer.clone());
  open('jpg');
  await expect.element(dialog.getByRole('alert')).toBeVisible();
  answer = Response.json({ pages: [createPage(PICTURE)] });
  await dialog.getByRole('button', { name: 'Try again' }).click();
  const picture = dialog.getByRole('img', { name: 'Document' });
  await expect.element(picture).toBeVisible();
  const place = document.querySelector('.c-preview-wrapper')?.clientWidth ?? 0;
  // The picture is 400 px wide by itself, so this passes only once it is fitted to its place. With
  // 0 digits, a difference below half a pixel is accepted, since `clientWidth` is rounded.
  await vi.waitFor(() =>
    expect(picture.element().getBoundingClientRect().width).toBeCloseTo(place, 0),
  );
});
