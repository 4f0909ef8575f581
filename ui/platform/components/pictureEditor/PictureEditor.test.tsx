/*
 * Drives the picture editor in a browser page, as the popup under a small owner component and once
 * as the bare preview. The mocked callbacks of `host` read and replace the shared `stored`
 * picture, so what one opening uploads or saves is what the next one loads. Setup runs before each
 * test and must precede rendering, because the owner takes its first address from `stored`. Tests
 * that need a refusal or a late answer queue it for one call, after which the default behaviour
 * applies again.
 */
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../popups/fakePage';
import { fakePhoto } from './fakePhoto';
import type { PictureMeta, PictureOperations, PictureOrigin } from './pictureOrigin';
import { UserPicturePreview } from './UserPicturePreview';
import { UserPicturePreviewPopup } from './UserPicturePreviewPopup';

setUpPopupPage();

let stored: PictureOrigin;
const onClose = vi.fn();
const onUpdatePictures = vi.fn();
const host = {
  onGetPictureOrigin: vi.fn<PictureOperations['onGetPictureOrigin']>(),
  onUploadPicture: vi.fn<PictureOperations['onUploadPicture']>(),
  onDeletePicture: vi.fn<PictureOperations['onDeletePicture']>(),
  onSavePictureMeta: vi.fn<PictureOperations['onSavePictureMeta']>(),
};
/**
 * Makes a new object URL on each call, so an upload changes the address even for equal bytes. It
 * sets no `pictureMeta`, so a new photo starts without the crop of the old one.
 */
const store = (photo: File) => {
  const address = URL.createObjectURL(photo);
  stored = { pictureOriginSrc: address, pictureOriginUrl: address, pictureMetaUrl: '/crop' };
};

beforeEach(async () => {
  // Has to come first: a reset after the lines below would remove the behaviour they give. It also
  // drops one-time answers that a test left unused, and the recorded calls.
  vi.resetAllMocks();
  store(await fakePhoto());
  host.onGetPictureOrigin.mockImplementation(async () => stored);
  host.onUploadPicture.mockImplementation(async (file) => store(file));
  host.onDeletePicture.mockResolvedValue({});
  // Keeps the addresses as they are, so the save flow sees no new address to report, and the next
  // opening gets the saved crop.
  host.onSavePictureMeta.mockImplementation(async (_address, pictureMeta) => {
    stored = { ...stored, pictureMeta };
    return stored;
  });
});

/**
 * Holds the address in state, so a changed address comes back to the popup as a prop. With
 * `isOpenByPopup`, the popup opens on mount and doesn't render the Edit button.
 */
function Owner({ isOpenByPopup = false }) {
  const [address, setAddress] = useState(stored.pictureOriginUrl);
  return (
    <UserPicturePreviewPopup
      {...host}
      isOpenByPopup={isOpenByPopup}
      onClose={onClose}
      onUpdatePictures={onUpdatePictures}
      abbr="IP"
      pictureOriginUrl={address}
      onUpdatePictureOriginUrl={setAddress}
      renderPreviewButton={({ onPopupOpen }) => (
        <button type="button" onClick={onPopupOpen}>
          Edit
        </button>
      )}
    />
  );
}

/**
 * Locators look for their element at each use, so these can be made before rendering and still
 * work after the dialog has closed and opened again.
 */
const dialog = page.getByRole('dialog', { name: 'Edit photo' });
const crop = dialog.getByRole('group');
const save = dialog.getByRole('button', { name: 'Save' });
/**
 * Save stays disabled until the photo has a cropper, so waiting for it guarantees that the keys
 * pressed next have something to act on.
 */
const open = async () => {
  await page.getByRole('button', { name: 'Edit' }).click();
  await expect.element(save).toBeEnabled();
};
const getSaved = () => host.onSavePictureMeta.mock.lastCall?.[1] as PictureMeta;
const round = ({ x, y, width, height }: PictureMeta) => [x, y, width, height].map(Math.round);

test('a photo of an upright phone is cropped as it is seen, and opens with the same crop', async () => {
  await render(<Owner />);
  await open();
  (crop.element() as HTMLElement).focus();
  // Asks twice for `top: -10` and twice for `size: -10`, so the crop goes up and shrinks but isn't
  // moved sideways.
  await userEvent.keyboard('{ArrowUp}{ArrowUp}--');
  await save.click();
  await expect.element(dialog).not.toBeInTheDocument();
  const first = getSaved();
  expect(host.onSavePictureMeta.mock.lastCall?.[0]).toBe('/crop');
  expect(first.width).toBeCloseTo(first.height);
  // The crop is in pixels of the upright photo, 360 wide and 480 high: its centre stays at 360 / 2
  // = 180, and lies above the middle, 240. Had the stored turn been ignored, the width would be
  // 480 and the centre 240.
  expect(first.x + first.width / 2).toBeCloseTo(180, 0);
  expect(first.y + first.height / 2).toBeLessThan(230);
  expect(onUpdatePictures).toHaveBeenCalledOnce();

  await open();
  // A narrower window makes the editor smaller, which mustn't change the saved crop.
  await page.viewport(400, 700);
  // Longer than `CROP_RESIZE_DEBOUNCE` (300 ms), so the cropper has adapted to the narrower window
  // before the crop is saved.
  await new Promise((resolve) => setTimeout(resolve, 500));
  await save.click();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(round(getSaved())).toEqual(round(first));
  // The tests share the page, so the next ones need a wide window again.
  await page.viewport(1280, 800);
});

test('a save that fails keeps the crop and says why; nothing closes the editor meanwhile', async () => {
  // Leaves the first save pending until the test rejects it, which gives time to try every way of
  // closing. The second save gets the default answer.
  const answer = Promise.withResolvers<PictureOrigin>();
  host.onSavePictureMeta.mockReturnValueOnce(answer.promise);
  await render(<Owner isOpenByPopup />);
  await expect.element(save).toBeEnabled();
  (crop.element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowDown}{ArrowDown}');
  await save.click();
  await userEvent.keyboard('{Escape}');
  expect(dialog.getByRole('button', { name: 'Close' }).query()).toBeNull();
  await expect.element(dialog.getByRole('button', { name: 'Cancel' })).toBeDisabled();
  answer.reject({ errors: [{ message: 'The disk is full.' }] });
  await expect.element(dialog.getByText('The disk is full.')).toBeVisible();
  expect(onClose).not.toHaveBeenCalled();
  // The mock records the arguments of the failed call too. The editor stays open between the
  // saves, so both crops must be equal without rounding.
  const first = getSaved();
  await save.click();
  await vi.waitFor(() => expect(onClose).toHaveBeenCalledOnce());
  expect(getSaved()).toEqual(first);
});

test('a refused file says why where it was chosen; another one takes the place of the photo', async () => {
  await render(<Owner />);
  await open();
  const choose = async (name: string) =>
    userEvent.upload(document.querySelector('input[type=file]') as Element, await fakePhoto(name));
  // The refusal comes from this mock, not from the content: `fakePhoto` makes a JPEG whatever the
  // name.
  host.onUploadPicture.mockRejectedValueOnce({ errors: [{ message: 'No BMP, please.' }] });
  await choose('a.bmp');
  const upload = dialog.getByRole('button', { name: 'Upload new' });
  await expect.element(upload).toHaveAccessibleDescription('No BMP, please.');
  const { pictureOriginUrl } = stored;
  await choose('b.jpg');
  // Once, although two files were chosen: the refused upload rejects before the flow gets to
  // `onUpdatePictures`.
  await vi.waitFor(() => expect(onUpdatePictures).toHaveBeenCalledOnce());
  expect(stored.pictureOriginUrl).not.toBe(pictureOriginUrl);
  expect(host.onGetPictureOrigin).toHaveBeenLastCalledWith(null);
  await expect.element(upload).not.toHaveAccessibleDescription();
  await expect.element(save).toBeEnabled();
});

test('a removed photo leaves the initials, and no crop to save', async () => {
  await render(<Owner />);
  await open();
  const remove = dialog.getByRole('button', { name: 'Remove' });
  await remove.click();
  await expect.element(remove).toBeDisabled();
  // One placeholder takes the place of the crop area, the other that of the preview.
  expect(dialog.getByText('IP').elements()).toHaveLength(2);
  await expect.element(dialog.getByRole('button', { name: 'Upload new' })).toHaveFocus();
  await save.click();
  // Removal empties the editor's picture, so there is neither an address for the crop nor a
  // cropper to ask for one.
  expect(host.onSavePictureMeta).toHaveBeenCalledWith(undefined, undefined);
});

test('only the newest picture is opened, and none for an owner that has gone', async () => {
  const answers = [0, 1, 2].map(() => Promise.withResolvers<PictureOrigin>());
  const newest = { ...stored, pictureMeta: { x: 10, y: 20, width: 200, height: 200 } };
  for (const { promise } of answers) host.onGetPictureOrigin.mockReturnValueOnce(promise);
  const popup = (address: string) => (
    <UserPicturePreviewPopup {...host} isOpenByPopup pictureOriginUrl={address} />
  );
  const screen = await render(popup('/1'));
  await screen.rerender(popup('/2'));
  answers[1]?.resolve(newest);
  await expect.element(save).toBeEnabled();
  // The late answer must not replace the newer picture. It is also needed for saving: while a
  // request is pending, the popup counts as busy and ignores Save.
  answers[0]?.resolve({ pictureOriginUrl: '/1' });
  await save.click();
  expect(round(getSaved())).toEqual([10, 20, 200, 200]);
  await expect.element(dialog).not.toBeInTheDocument();

  await screen.rerender(popup('/3'));
  // Unmounting before the answer cancels the load, so the picture that arrives afterwards must
  // open nothing.
  await screen.unmount();
  answers[2]?.resolve(newest);
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(page.getByRole('dialog').query()).toBeNull();
});

test('an editor that closes leaves the preview of another one alone', async () => {
  const photo = (name: string) => (
    <UserPicturePreview
      key={name}
      pictureOriginSrc={stored.pictureOriginSrc}
      onUploadPicture={vi.fn()}
      onDeletePicture={vi.fn()}
    />
  );
  const screen = await render([photo('first'), photo('second')]);
  // This collection is live: after the first editor has gone, `previews[0]` is the container of
  // the second.
  const previews = document.getElementsByClassName(
    'c-upload-profile-photo-popup__user-image__image-container',
  );
  await vi.waitFor(() => expect([...previews].map((each) => each.children.length)).toEqual([1, 1]));
  await screen.rerender([photo('second')]);
  const preview = previews[0]?.firstElementChild as HTMLElement;
  const before = preview.getBoundingClientRect().width;
  (screen.getByRole('group').element() as HTMLElement).focus();
  await userEvent.keyboard('--');
  // A smaller crop fills the same preview box, so the picture in it is drawn larger.
  expect(preview.getBoundingClientRect().width).toBeGreaterThan(before);
});

test('a photo that doesn’t come is told, and can be asked for again', async () => {
  host.onGetPictureOrigin.mockRejectedValueOnce({ errors: [{ message: 'No connection.' }] });
  await render(<Owner />);
  // Doesn't use `open`, which would wait for a Save button that a failed load never shows.
  await page.getByRole('button', { name: 'Edit' }).click();
  const notice = page.getByRole('alertdialog');
  await expect.element(notice.getByText('No connection.')).toBeVisible();
  await notice.getByRole('button', { name: 'OK' }).click();
  await open();
});

test('a photo that can’t be drawn says so, and can’t be saved as if it were cropped', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  stored = { ...stored, pictureOriginSrc: 'data:image/png;base64,AAAA' };
  await render(<Owner />);
  await page.getByRole('button', { name: 'Edit' }).click();
  await expect.element(dialog.getByText('This photo can’t be edited.')).toBeVisible();
  // There is a source but no cropper, which the popup treats as not ready.
  await expect.element(save).toBeDisabled();
});
