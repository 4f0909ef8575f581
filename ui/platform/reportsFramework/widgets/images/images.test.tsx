/*
 * Tests the picture and its popup in a real browser page, with pictures from data URLs so that no
 * server is needed. The first test goes from `ImageView` through the button to the popup; the
 * others render `PreviewContent` directly, without a picture, with a broken one, and on a
 * simulated phone. Navigation is replaced by a spy, so clicks are recorded but the page stays.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { listPopups, setUpPopupPage } from '../../../components/popups/fakePage';
import { SpaNavigator } from '../../../core/navigators/navigators';
import { Device } from '../../../core/shell/Device';
import { ImageView } from './ImageView';
import { PreviewContent } from './PreviewContent';

setUpPopupPage();
// The phone test replaces `Device.mobile` and narrows the viewport, which would otherwise carry
// over to later tests.
afterEach(async () => {
  vi.restoreAllMocks();
  await page.viewport(1280, 800);
});

/**
 * An SVG that is half as high as it is wide: `draw(40)` is 40 by 20.
 */
const draw = (width: number) =>
  `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${width / 2}"/>`;
/**
 * An address that the browser can't show as a picture, so `onError` is called.
 */
const BROKEN = 'data:image/png;base64,AAAA';

test('a picture is shown larger in a popup, and leads to its page', async () => {
  const navigate = vi.spyOn(SpaNavigator, 'navigateWithSavedState').mockResolvedValue();
  await render(
    <ImageView
      src={draw(40)}
      imageAlt="Ann"
      navLink="people/7"
      previewLinkFlag={1}
      title="Badge"
    />,
  );
  await page.getByRole('button', { name: 'Ann' }).click();
  expect(navigate).toHaveBeenCalledWith({ spaUrl: 'people/7' });
  // No label was passed, so the button has the default name.
  await page.getByRole('button', { name: 'Preview' }).click();
  const popup = page.getByRole('dialog', { name: 'Badge' });
  await expect.element(popup.getByRole('img', { name: 'Badge' })).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(listPopups()).toEqual([]));
});

test('without a picture there is no data; one that fails can be asked for again', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // With no picture to wait for, the download button has to appear at once.
  const none = await render(<PreviewContent downloadLink="/paper.pdf" />);
  await expect.element(page.getByText('No data to display')).toBeVisible();
  expect(page.getByRole('button', { name: 'Try again' }).query()).toBeNull();
  await expect.element(page.getByRole('button', { name: 'Download PDF' })).toBeVisible();
  await none.unmount();

  await render(<PreviewContent imgLink={BROKEN} />);
  await page.getByRole('button', { name: 'Try again' }).click();
  // One message for the first attempt and one for the retry, which proves that the button really
  // loads again.
  await vi.waitFor(() => expect(log).toHaveBeenCalledTimes(2));
  expect(log).toHaveBeenCalledWith(`Fail to load image [${BROKEN}]`);
  await expect.element(page.getByText('No data to display')).toBeVisible();
});

test('on phones each picture fits its popup, and one tap opens its page; two make it larger', async () => {
  vi.spyOn(Device, 'mobile', 'get').mockReturnValue(true);
  const navigate = vi.spyOn(SpaNavigator, 'navigateWithSavedState').mockResolvedValue();
  await page.viewport(360, 700);
  await render(
    <>
      <PreviewContent imgLink={draw(1000)} title="Large" navLink="people/7" />
      <PreviewContent imgLink={draw(100)} title="Small" />
    </>,
  );
  const large = page.getByRole('img', { name: 'Large' });
  const small = page.getByRole('img', { name: 'Small' });
  // The bounding rectangle includes CSS transforms, so it also measures an enlarged picture.
  const getWidth = (image: typeof large) => image.element().getBoundingClientRect().width;
  await expect.element(large).toBeVisible();
  await expect.element(small).toBeVisible();
  const fitted = getWidth(large);
  expect(fitted).toBeLessThanOrEqual(360);
  // Pictures 1000 and 100 wide end up equally wide, so small ones are scaled up, too.
  expect(getWidth(small)).toBeCloseTo(fitted, 0);

  await large.click();
  await vi.waitFor(() => expect(navigate).toHaveBeenCalledOnce());
  await large.dblClick();
  // A double tap triples the width, for example from 360 to 1080, and leaves the other picture
  // alone.
  expect(getWidth(large)).toBeCloseTo(fitted * 3, 0);
  expect(getWidth(small)).toBeCloseTo(fitted, 0);
  // Leaves time for a delayed single tap to navigate. The count has to stay at the one call from
  // the click before.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(navigate).toHaveBeenCalledOnce();
});
