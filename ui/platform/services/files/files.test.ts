/*
 * Checks how drawings are turned into pictures and how files leave the app, through a browser link
 * or the phone's own file functions. Exported pictures are decoded again and one pixel is read, so
 * the tests prove size and content and not just the type. Link clicks are recorded in `clicked`
 * instead of starting downloads, while `fakeShell` plays the phone with the file functions that a
 * test hands it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fakeShell } from '../../core/device/fakeShell';
import { User } from '../../runtime/stores/User';
import { formatFileSize } from './fileDescriptions';
import { NativeFileService } from './NativeFileService';
import { SvgDownloadService } from './SvgDownloadService';

/** A square of one colour, with a title. */
function draw(size: number, color: string, title = '') {
  const place = document.createElement('div');
  place.innerHTML = `<svg width="${size}" height="${size}"><rect width="100%" height="100%" fill="${color}"/><text>${title}</text></svg>`;
  return place.firstElementChild as SVGElement;
}

async function readPixels(image: Blob | string) {
  const bitmap = await createImageBitmap(
    typeof image === 'string' ? await (await fetch(image)).blob() : image,
  );
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
  const context = canvas.getContext('2d');
  context?.drawImage(bitmap, 0, 0);
  // The result is the width, then red, green, blue and alpha. The pixel lies near the lower left
  // corner because the title is drawn at the top edge.
  return [bitmap.width, ...(context?.getImageData(1, bitmap.height - 2, 1, 1).data ?? [])];
}

const clicked: { name: string; address: string }[] = [];
// A plain `function` is needed, since an arrow function would not get the clicked link as `this`.
vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
  this: HTMLAnchorElement,
) {
  clicked.push({ name: this.download, address: this.href });
});
afterEach(() => {
  // Emptied in place, because the mock keeps writing to this same array.
  clicked.length = 0;
});

test('drawings that are exported together keep their own size and content', async () => {
  // Both exports run at once, so a mix-up between them would show as a wrong width or colour.
  const [blue, red] = await Promise.all([
    SvgDownloadService.svgToPngBlob(draw(30, '#00f')),
    SvgDownloadService.svgToDataUrl(draw(20, '#f00', 'Ωμέγα 倉庫')),
  ]);
  expect(await readPixels(blue)).toEqual([30, 0, 0, 255, 255]);
  expect(red).toMatch(/^data:image\/png/);
  expect(await readPixels(red)).toEqual([20, 255, 0, 0, 255]);
  await expect(SvgDownloadService.svgToPngBlob(draw(0, '#00f'))).rejects.toThrow('no size');
});

test('a browser downloads the drawing as a picture or as itself', async () => {
  await SvgDownloadService.downloadSvgAsPng(draw(10, '#0f0'), 'Gate 4');
  await SvgDownloadService.downloadSvg(draw(10, '#0f0', '50% & #1'), 'Gate 4');
  const bare = document.createElementNS(null, 'svg') as unknown as SVGElement;
  await SvgDownloadService.downloadSvg(bare, 'bare');
  expect(clicked.map(({ name }) => name)).toEqual(['Gate 4.png', 'Gate 4.svg', 'bare.svg']);
  expect(clicked[0]?.address).toMatch(/^data:application\/octet-stream/);
  // Skips the PNG and cuts each address after its first comma, which leaves the encoded SVG text.
  const [drawing, empty] = clicked
    .slice(1)
    .map(({ address }) => decodeURIComponent(address.replace(/^.*?,/, '')));
  expect(drawing).toMatch(
    /^<\?xml version="1.0" standalone="no"\?>\r\n<svg[^>]* xmlns="http:\/\/www.w3.org\/2000\/svg"/,
  );
  expect(drawing).toContain('50% &amp; #1');
  expect(empty).toContain('<svg xmlns="http://www.w3.org/2000/svg"');
});

const createFiles = () => ({
  save: vi.fn(async () => 'file://1'),
  open: vi.fn(async () => 'opened'),
});

test('a phone saves the drawing in its own folder, and opens it', async () => {
  const files = createFiles();
  fakeShell('android', { files }, '1.67');
  await SvgDownloadService.downloadSvgAsPng(draw(10, '#0f0'), '../Gate 4');
  const [folder, name, content] = files.save.mock.calls[0] as unknown as [string, string, Blob];
  // The slash in the name has become an underscore, so it no longer separates folders.
  expect([folder, name, content.type]).toEqual(['externalData', '.._Gate 4.png', 'image/png']);
  expect(await readPixels(content)).toEqual([10, 0, 255, 0, 255]);
  expect(files.open).toHaveBeenCalledWith('file://1', 'image/png');
  expect(clicked).toEqual([]);
});

test('a file that can’t be saved or opened is no success', async () => {
  const files = createFiles();
  fakeShell('ios', { files }, '1.66');
  const download = () => SvgDownloadService.downloadSvg(draw(10, '#0f0'), 'Gate');
  // Saving succeeds here, yet the download rejects because the file can't be opened.
  await expect(download()).rejects.toThrow('can’t open');
  expect(files.save).toHaveBeenCalledWith('documents', 'Gate.svg', expect.any(Blob));
  files.save.mockRejectedValue('The disk is full');
  // `toBe` checks that the plain text of the rejection reaches the caller unchanged.
  await expect(download()).rejects.toBe('The disk is full');
  await expect(NativeFileService.nativeDownload('a', 'a.txt')).rejects.toBe('The disk is full');
});

test.each([
  [0, '0B'],
  [1023, '1023 B'],
  [1024, '1 KB'],
  [1536, '1,5 KB'],
  [1_048_575, '1024 KB'],
  [1024 ** 3, '1 GB'],
  [1024 ** 5, '1024 TB'],
])('%d bytes read "%s" where decimals follow a comma', (bytes, text) => {
  // The locale is shared state, so a changed copy is set and the original put back.
  const { locale } = User;
  User.locale = { ...locale, decimal_separator: ',' };
  expect(formatFileSize(bytes)).toBe(text);
  User.locale = locale;
});
