/*
 * Checks which texts are recognised as videos and how the button writes them in a real browser.
 * The table calls the address rules directly, while the other tests drive the editor through its
 * button and popup and then read the saved content.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../popups/fakePage';
import { TextEditor } from '../TextEditor';
import { whenWritable } from '../whenWritable';
import { findVideoEmbed } from './videoEmbeds';

setUpPopupPage();

const YOUTUBE = 'https://www.youtube.com/embed';
const VIMEO = 'https://player.vimeo.com/video';

// In the first row the groups are "/watch?x=1&", "aB_1", "&t=3-5" and "t=3-5", so "$2?$4" gives
// "aB_1?t=3-5". Without a time the fourth group is empty and the trailing "?" is cut. Capitals
// only match for the hosts whose patterns ignore case, and a Dailymotion id ends at the first
// underscore, so "x1_title" gives "x1".
test.each([
  ['https://www.youtube.com/watch?x=1&v=aB_1&t=3-5', `${YOUTUBE}/aB_1?t=3-5`],
  ['https://www.youtube.com/watch?v=aB_1', `${YOUTUBE}/aB_1`],
  ['HTTPS://YOUTU.BE/aB_1', `${YOUTUBE}/aB_1`],
  [`<iframe src="${YOUTUBE}/aB_1"></iframe>`, `${YOUTUBE}/aB_1`],
  ['vimeo.com/123', `${VIMEO}/123?title=0&byline=0&portrait=0&color=8dc7dc`],
  ['vimeo.com/channels/staff/123', `${VIMEO}/123?title=0&byline=0`],
  ['VIMEO.COM/123', undefined],
  ['https://dailymotion.com/video/x1_title', 'https://www.dailymotion.com/embed/video/x1'],
  [
    '<iframe src="https://www.dailymotion.com/embed/video/x1" width="480"></iframe>',
    'https://www.dailymotion.com/embed/video/x1',
  ],
  ['See https://www.youtube.com/watch?v=aB_1 for more', `${YOUTUBE}/aB_1`],
  ['https://dai.ly/x1', 'https://www.dailymotion.com/embed/video/x1'],
  ['https://example.com/video', undefined],
])('%s is shown from %s', (text, address) => {
  expect(findVideoEmbed(text)?.url).toBe(address);
});

test('a video is inserted, found again by a press on it, and replaced', async () => {
  await render(<TextEditor value="<p>x</p>" isVideoAllScreens="yes" onChange={() => {}} />);
  const editor = await whenWritable();
  const button = page.getByRole('button', { name: 'Insert video' });
  await button.click();
  const address = page.getByRole('textbox', { name: 'Video address' });
  await expect.element(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await address.fill('https://youtu.be/first');
  await page.getByRole('button', { name: 'Save' }).click();
  // Reads the serialized content, since the editor's body wraps each frame in a preview element of
  // its own.
  const getFrames = () =>
    Array.from(
      new DOMParser().parseFromString(editor.getContent(), 'text/html').querySelectorAll('iframe'),
      (frame) => [frame.parentElement?.className, frame.getAttribute('src')],
    );
  const names = 'c-video-iframe-16-9 m-all-screens';
  expect(getFrames()).toEqual([[names, `${YOUTUBE}/first`]]);

  // Selecting the preview element stands in for a press on it, and the button's state is only
  // updated once the node change is announced.
  editor.selection.select(editor.getBody().querySelector('.mce-preview-object') as Element);
  editor.nodeChanged();
  await expect.element(button).toHaveAttribute('aria-pressed', 'true');
  await button.click();
  await expect.element(address).toHaveValue(`${YOUTUBE}/first`);
  await address.fill('https://youtu.be/second');
  await page.getByRole('button', { name: 'Save' }).click();
  // A single frame in the list proves that the old video was replaced and not joined by a second
  // one.
  expect(getFrames()).toEqual([[names, `${YOUTUBE}/second`]]);
  expect(editor.getContent()).toContain('x');
});

test('what is written after a video stands below it', async () => {
  await render(<TextEditor value="<p>x</p>" onChange={() => {}} />);
  const editor = await whenWritable();
  // Puts the caret at the very end, so that Enter opens a second paragraph for the video to take.
  editor.selection.select(editor.getBody(), true);
  editor.selection.collapse(false);
  await userEvent.keyboard('{Enter}');
  await page.getByRole('button', { name: 'Insert video' }).click();
  await page.getByRole('textbox', { name: 'Video address' }).fill('https://youtu.be/first');
  await page.getByRole('button', { name: 'Save' }).click();
  await userEvent.keyboard('Bye');
  // The anchored pattern also rules out empty paragraphs left around the video.
  expect(editor.getContent()).toMatch(/^<p>x<\/p>\n<div class="c-video.*<\/div>\n<p>Bye<\/p>$/);
});
