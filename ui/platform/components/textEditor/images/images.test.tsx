/*
 * Drives the text editor's image popup in a real browser through the controls a user sees, and
 * checks the text, the callbacks and the requests that result. Most tests start with `write`,
 * which renders an editor and waits until it can be used. `openUploads` builds on it with a fake
 * service, a text that already shows an uploaded image, and an open popup. Saving finishes later
 * than the click, so the tests wait for the content to change before they read it. The last test
 * needs no editor and calls the markup functions directly.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../core/http/fakeService';
import { setUpPopupPage } from '../../popups/fakePage';
import { TextEditor } from '../TextEditor';
import type { TextEditorProps } from '../TextEditorProps';
import { whenWritable } from '../whenWritable';
import {
  convertImageSize,
  findUsedImages,
  normalizeImageSize,
  parseImageSize,
} from './imageMarkup';

setUpPopupPage();
// Puts back the real `console.error` and `Image`. A later test would otherwise get the replaced
// `Image`, whose pictures load only when told to, and would wait in vain.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * A picture of 200 by 100, so its ratio is 2. As a data address it needs no server, and the
 * encoding turns its double quotes into `%22`, so the tests can place it inside a `src="..."`
 * attribute.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100"/>')}`;
const OWNER = { owner_type: 'LETTER', owner_id: 7 };

async function write(value: string, props: Partial<TextEditorProps> = {}) {
  const onChange = vi.fn();
  await render(<TextEditor value={value} onChange={onChange} {...props} />);
  const editor = await whenWritable();
  return { editor, onChange };
}

const openPopup = () => page.getByRole('button', { name: 'Insert image' }).click();
const save = () => page.getByRole('button', { name: 'Save' }).click();

test('an image from an address is checked, sized and described', async () => {
  const { editor } = await write('');
  await openPopup();
  await save();
  await expect.element(page.getByText('Enter the address of an image.')).toBeVisible();
  const address = page.getByRole('textbox', { name: 'Image from an address' });
  // The browser can't read this data as a picture, so loading it fails, unlike the empty address
  // above, which is refused with a message of its own.
  await address.fill('data:image/png,none');
  await save();
  await expect.element(page.getByText('There is no image at this address.')).toBeVisible();
  await address.fill(PICTURE);
  await page.getByRole('textbox', { name: 'Description' }).fill('"A" & <b>');
  await save();
  await vi.waitFor(() => expect(editor.getContent()).not.toBe(''));
  // Typing without a click first shows that the focus is back in the text after saving, and that
  // the new image isn't selected, as the typed word would then replace it.
  await userEvent.keyboard('Below');
  expect(editor.getBody().textContent).toBe('Below');
  const image = editor.getBody().querySelector('img');
  expect(image?.alt).toBe('"A" & <b>');
  expect(image?.getAttribute('width')).toBe('100%');
  // The coefficient is the picture's own ratio, 200 / 100 = 2. Attribute values are text, hence
  // '2'.
  expect(image?.dataset).toMatchObject({ sizeCoefficient: '2', sizeOption: 'FIT', sizeUtils: '%' });
});

test('what is written while an image loads counts, and Save inserts it once', async () => {
  const images: HTMLImageElement[] = [];
  // A constructor that returns an object makes `new Image()` yield that object, so the test keeps
  // hold of each element. The empty `src` setter stops the browser from loading anything, which
  // leaves the moment of `onload` to `arrive`.
  vi.stubGlobal('Image', function SlowImage() {
    const image = document.createElement('img');
    images.push(image);
    return Object.defineProperty(image, 'src', { set() {} });
  });
  // Finishes all loads that are pending. `splice(0)` empties the list, so an image reports only
  // once and the next call reaches only those requested since. The natural sizes are read-only in
  // the browser, so they are defined on the element itself.
  const arrive = () => {
    for (const image of images.splice(0)) {
      Object.defineProperty(image, 'naturalWidth', { value: 200 });
      Object.defineProperty(image, 'naturalHeight', { value: 100 });
      image.onload?.(new Event('load'));
    }
  };
  const { editor } = await write('');
  await openPopup();
  await page.getByRole('textbox', { name: 'Image from an address' }).fill(PICTURE);
  const size = page.getByRole('combobox', { name: 'Size' });
  const description = page.getByRole('textbox', { name: 'Description' });
  await size.selectOptions('Custom size');
  await description.fill('A crane');
  arrive();
  // The width comes from the loaded picture, while the description typed in the meantime must
  // survive its arrival.
  await expect.element(page.getByRole('textbox', { name: 'Width' })).toHaveValue('200.00');
  await expect.element(description).toHaveValue('A crane');
  // Switches back and forth before anything arrives: a load that finishes late must not turn the
  // choice of Small back into a custom size.
  await size.selectOptions('Small');
  await size.selectOptions('Custom size');
  await size.selectOptions('Small');
  arrive();
  await expect.element(size).toHaveDisplayValue('Small');

  // Saves twice while the image is still loading and then changes the description. The text must
  // get one image, with the description as it is when the load ends and the 25% of Small.
  await save();
  await save();
  await description.fill('A red crane');
  arrive();
  await vi.waitFor(() => expect(editor.getContent()).toContain('alt="A red crane"'));
  expect(editor.getBody().querySelectorAll('img')).toHaveLength(1);
  expect(editor.getContent()).toContain('width="25%"');
});

test('an image that is edited keeps its place beside the words', async () => {
  const { editor } = await write(
    `<p>x <img style="float: right;" title="t" src="${PICTURE}" width="25%" height="25%" data-size-option="SMALL" data-size-utils="%"></p>`,
  );
  editor.selection.select(editor.getBody().querySelector('img') as Element);
  // The option SMALL already fits the width of 25%, so `normalizeImageSize` returns nothing here
  // and adds no undo step that would upset the count below.
  editor.nodeChanged();
  await openPopup();
  await page.getByRole('textbox', { name: 'Description' }).fill('A crane');
  await save();
  await vi.waitFor(() => expect(editor.getContent()).toContain('alt="A crane"'));
  expect(editor.getContent()).toContain('style="float: right;"');
  expect(editor.getContent()).toContain('title="t"');
  // The letter lands behind the image, giving 'x y'. If the image were still selected, typing
  // would replace it.
  await userEvent.keyboard('y');
  expect(editor.getBody().textContent).toBe('x y');
  expect(editor.getBody().querySelectorAll('img')).toHaveLength(1);
  // The first undo takes back the typed letter, the second the change to the image. The caret's
  // move belongs to that same second step, so redo restores it too and 'z' again lands behind the
  // image.
  editor.undoManager.undo();
  editor.undoManager.undo();
  expect(editor.getContent()).not.toContain('A crane');
  editor.undoManager.redo();
  await userEvent.keyboard('z');
  expect(editor.getBody().textContent).toBe('x z');
  expect(editor.getContent()).toContain('alt="A crane"');
});

// Without `imagesParams` the popup has no list to find the image in. The id has to come from the
// element's `data-id` and go back with the saved attributes, since saving an image without an id
// removes that attribute.
test('an uploaded image stays one where no others are offered', async () => {
  const { editor } = await write(`<p><img data-id="uploaded_image_7" src="${PICTURE}"></p>`);
  editor.selection.select(editor.getBody().querySelector('img') as Element);
  await openPopup();
  await page.getByRole('textbox', { name: 'Description' }).fill('A crane');
  await save();
  await vi.waitFor(() => expect(editor.getContent()).toContain('alt="A crane"'));
  expect(editor.getContent()).toContain('data-id="uploaded_image_7"');
});

/** Opens the popup for inserting images, with two uploaded ones. The edited text contains the first. */
async function openUploads(answer: (request: Request) => Response | undefined) {
  // A test's own answer comes first. Otherwise a GET lists images 1 and 2, and any other request
  // counts as an upload that creates image 3. Its address begins with the service's pages, so
  // `toUploadedImage` shortens it to 'content/3'.
  const requests = fakeService((request) => {
    const own = answer(request);
    if (own) return own;
    if (request.method === 'GET') {
      return Response.json([1, 2].map((id) => ({ id, _links: { image_href: PICTURE } })));
    }
    return Response.json({ id: 3, _links: { image_href: `${location.origin}/ta/content/3` } });
  });
  const onDelete = vi.fn();
  const onTrack = vi.fn();
  const written = await write(
    `<p>x</p><p><img data-id="uploaded_image_1" src="${PICTURE}" width="50%" height="50%" data-size-option="MEDIUM" data-size-utils="%"></p>`,
    { imagesParams: OWNER, onDeleteUploadedImages: onDelete, onTrackUploadedImages: onTrack },
  );
  await openPopup();
  await expect.element(page.getByRole('radio', { name: 'Image 1' })).toBeVisible();
  return { ...written, requests, onDelete, onTrack };
}

async function deleteFirst() {
  await page.getByRole('radio', { name: 'Image 1' }).click();
  await page.getByRole('button', { name: 'Delete' }).click();
  await expect
    .element(page.getByText('The text shows this image. Delete it from there, too?'))
    .toBeVisible();
  // More than one button can be named Delete by now; the last one answers the question.
  await page.getByRole('button', { name: 'Delete' }).last().click();
}

test('a deleted image leaves list and letter', async () => {
  // Accepts a deletion in either form: as a DELETE request, or as another method with the override
  // header.
  const { editor, onChange, requests, onDelete } = await openUploads((request) =>
    request.method === 'DELETE' || request.headers.get('X-HTTP-Method-Override') === 'DELETE'
      ? Response.json({})
      : undefined,
  );
  expect(requests[0]?.url).toMatch(/\/ui\/wysiwyg\/images\?owner_type=LETTER&owner_id=7/);
  await deleteFirst();
  // Comparing all calls proves that the callback ran exactly once, with the id 1.
  await vi.waitFor(() => expect(onDelete.mock.calls).toEqual([[1]]));
  expect(onChange.mock.lastCall?.[0]).not.toContain('<img');
  expect(editor.getBody().querySelector('img')).toBeNull();
  await expect.element(page.getByRole('radio', { name: 'Image 1' })).not.toBeInTheDocument();
});

test('an image that the service keeps stays in both', async () => {
  const { editor, onDelete } = await openUploads((request) =>
    request.headers.get('X-HTTP-Method-Override') === 'DELETE'
      ? Response.json({ user_messages: [{ severity: 'ERROR', text: 'In use.' }] }, { status: 409 })
      : undefined,
  );
  vi.spyOn(console, 'error').mockReturnValue();
  await deleteFirst();
  await expect.element(page.getByText('In use.')).toBeVisible();
  // The text is only changed together with this callback, so a refused deletion must reach
  // neither.
  expect(onDelete).not.toHaveBeenCalled();
  expect(editor.getBody().querySelector('img')).not.toBeNull();
  await expect.element(page.getByRole('radio', { name: 'Image 1' })).toBeInTheDocument();
});

test('an uploaded image is chosen at once; one that is too large never goes out', async () => {
  const { editor, requests, onTrack } = await openUploads(() => undefined);
  const input = document.querySelector<HTMLInputElement>('.upload-form input[type="file"]');
  const large = new File([], 'large.png');
  // One byte above the limit of 20 MB. Defining the size spares the test from creating so much
  // data.
  Object.defineProperty(large, 'size', { value: 20 * 1024 * 1024 + 1 });
  const count = requests.length;
  const choose = (file: File) => {
    // The browser's `files` accepts only a real file list, so an own property hides it. It is
    // configurable so that it can be defined again.
    Object.defineProperty(input, 'files', { value: [file], configurable: true });
    // The event has to bubble, since React listens at the root of its tree and not at the input.
    input?.dispatchEvent(new Event('change', { bubbles: true }));
  };
  choose(large);
  await expect.element(page.getByText('Choose an image of up to 20 MB.')).toBeVisible();
  expect(requests).toHaveLength(count);
  await userEvent.upload(
    page.elementLocator(document.querySelector('.upload-form input[type="file"]') as Element),
    new File(['x'], 'crane.png', { type: 'image/png' }),
  );
  await expect.element(page.getByRole('radio', { name: 'Image 3' })).toBeChecked();
  // The two listed images and the new one.
  await vi.waitFor(() => expect(onTrack.mock.lastCall?.[0]).toHaveLength(3));
  await save();
  await vi.waitFor(() => expect(editor.getContent()).toContain('data-id="uploaded_image_3"'));
  expect(editor.getContent()).toContain('src="content/3"');
});

test('images that did not come can be asked for again', async () => {
  let count = 0;
  fakeService(() =>
    count++
      ? Response.json([{ id: 1, _links: { image_href: PICTURE } }])
      : Response.json({ user_messages: [{ severity: 'ERROR', text: 'Busy.' }] }, { status: 500 }),
  );
  await write('', { imagesParams: OWNER });
  await openPopup();
  await expect.element(page.getByText('Busy.')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.element(page.getByRole('radio', { name: 'Image 1' })).toBeVisible();
  await expect.element(page.getByText('Busy.')).not.toBeInTheDocument();
});

test('sizes are read, converted and kept in step with their marks', () => {
  // Empty text means the full width, and a number without a unit counts as px.
  expect(['', '50%', '320px', '300'].map(parseImageSize)).toEqual([
    { value: 100, units: '%' },
    { value: 50, units: '%' },
    { value: 320, units: 'px' },
    { value: 300, units: 'px' },
  ]);
  const text = { width: 600, height: 300 };
  // 300 of 600 and 150 of 300 are both 50%; the next call reverses this.
  expect(convertImageSize({ width: 300, height: 150 }, text, '%')).toEqual({
    width: 50,
    height: 50,
  });
  expect(convertImageSize({ width: 50, height: 50 }, text, 'px')).toEqual({
    width: 300,
    height: 150,
  });
  expect(findUsedImages('uploaded_image_7 uploaded_image_7 UPLOADED_IMAGE_9')).toEqual([
    '7',
    '7',
    '9',
  ]);

  const normalize = (width: string, option: string, others = {}) => {
    const image = document.createElement('img');
    const marks = { width, 'data-size-option': option, 'data-size-utils': '%', ...others };
    for (const [name, value] of Object.entries(marks)) image.setAttribute(name, String(value));
    // Only `clientWidth` is read from the container, so an object with that one property is
    // enough. A real element outside the page would have a width of 0.
    return normalizeImageSize(image, { clientWidth: 600 } as Element);
  };
  // The width decides, not the mark: 50% belongs to MEDIUM, and 37% to no preset, so it becomes
  // CUSTOM. A mark that is already CUSTOM stays.
  expect(normalize('50%', 'SMALL')).toEqual({ 'data-size-option': 'MEDIUM' });
  expect(normalize('37%', 'FIT')).toEqual({ 'data-size-option': 'CUSTOM' });
  expect(normalize('37%', 'CUSTOM')).toBeUndefined();
  // A width without a unit on an image marked as percent means that its edge was dragged: 300 of
  // 600 px is 50%, and divided by the ratio 2 the height is 25%.
  expect(normalize('300', 'FIT', { 'data-size-coefficient': 2 })).toEqual({
    width: '50%',
    height: '25%',
    'data-size-option': 'CUSTOM',
  });
});
