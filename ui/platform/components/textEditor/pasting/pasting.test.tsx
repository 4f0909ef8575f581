/*
 * Pastes HTML into a real editor in the browser and compares what the editor then returns as its
 * content. Each test goes through `paste`, so the results include the editor library's own
 * filtering and formatting as well as `processPastedContent`. A whole copied page checks that the
 * steps work together, short snippets check single rules, and the last test checks the message
 * about pictures that can't be loaded.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TextEditor } from '../TextEditor';
import { whenWritable } from '../whenWritable';
import { WORD_PAGE } from './fakeWordPage';

/**
 * Starts with an empty text, so any content shows that the paste has arrived. HTML of which
 * nothing remains would make this wait until it fails.
 */
async function paste(html: string) {
  await render(<TextEditor value="" onChange={() => {}} />);
  const editor = await whenWritable();
  const clipboardData = new DataTransfer();
  clipboardData.setData('text/html', html);
  // The event has to be cancelable, or the editor couldn't prevent the browser's own pasting.
  editor
    .getBody()
    .dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }));
  await vi.waitFor(() => expect(editor.getContent()).not.toBe(''));
  return editor.getContent();
}

/**
 * Parses into a separate document, so the result is examined without being shown.
 */
const toPage = (html: string) => new DOMParser().parseFromString(html, 'text/html').body;
/**
 * Line breaks and non-breaking spaces count as one space, so the layout of the markup doesn't
 * matter.
 */
const toWords = (element: Element) => element.textContent?.replaceAll(/[\s\u00a0]+/g, ' ').trim();

test("a word processor's page keeps its words, lists and lines", async () => {
  // Hides the imported `page` within this test: the queries below search the returned content, not
  // the screen.
  const page = toPage(await paste(WORD_PAGE));
  // Takes top-level lists only, since the nested bullets would otherwise come second.
  const [bullets, numbers] = page.querySelectorAll(':scope > :is(ul, ol)');
  expect(bullets?.outerHTML.replaceAll(/\s*\n\s*/g, '')).toBe(
    '<ul><li>Wear a helmet<ul><li>Yellow for guests</li><li>White for crane drivers</li></ul></li><li>Stay behind the line</li></ul>',
  );
  // There is no `start` attribute, because `createList` sets it only above 1.
  expect(numbers?.outerHTML.replaceAll(/\s*\n\s*/g, '')).toBe(
    '<ol><li>Sign in</li><li>Fetch the radio</li></ol>',
  );
  const tables = [...page.querySelectorAll('table')];
  expect(tables.map((table) => table.getAttribute('border'))).toEqual(['1', '0']);
  expect(tables.map(toWords)).toEqual(['Shift Begins Early 5:45', 'Harbour master Signature']);
  // The lined table's cells lose their borders too, since its `border` attribute now shows them.
  expect(page.querySelector('[style*="border:"], [style*="mso"], [class]')).toBeNull();
  expect(page.querySelector('p')?.innerHTML).toBe(
    '<strong>Safety on the <u>north</u> pier</strong>',
  );
});

// A string has to match the whole content, a pattern only a part, for results with further
// attributes or line breaks. Kept styles follow the order of the retained list, not of the input:
// `color` before `font-size` comes out the other way round.
test.each([
  [
    '<p style="color: red; margin: 3em; font-size: 20px">x</p>',
    '<p style="font-size: 20px; color: red;">x</p>',
  ],
  // Some word processors put the whole text into a bold element, which is removed.
  [
    '<b style="font-weight:normal"><p><span style="font-weight:700">x</span> <span style="font-weight:400;background-color:transparent">y</span></p></b>',
    '<p><span style="font-weight: bold;">x</span> y</p>',
  ],
  [
    '<table style="border: none;"><tr><td style="border: 1px solid black"><p>a</p></td><td style="border: none"><p>b</p><p>c</p></td></tr></table>',
    /border="0".*<td style="border: 1px solid black;">a<\/td>.*<td>.*<p>b<\/p>.*<p>c<\/p>/s,
  ],
  [
    '<table style="border: none;"><tr><td style="border: rgb(1, 2, 3)">a</td></tr></table>',
    /border="0".*<td>a<\/td>/s,
  ],
  // Online word processors raise and lower text only by styles, which become `sup` and `sub`.
  [
    '<p><span style="font-size:11pt;vertical-align:baseline">10</span><span style="font-size:0.6em;vertical-align:super">2</span> H<span style="font-size:11pt;vertical-align:sub">2</span>O</p>',
    '<p><span style="font-size: 11pt;">10</span><sup>2</sup> H<span style="font-size: 11pt;"><sub>2</sub></span>O</p>',
  ],
  ['<ul style="list-style-type: square"><li style="color: red">x</li></ul>', /<li>x<\/li>/],
  // Links to positions within the copied page are removed, but not links to pages of the client.
  [
    '<p><a href="#_Toc1">Rules</a> <a href="#1" data-velqor-nav-item-external-id="1">Hours</a></p>',
    /^<p>Rules <a href="#1".*>Hours<\/a><\/p>$/,
  ],
  ['<p><img src="x" onerror="window.harm = 1">x</p>', /^<p><img src="x"[^>]*>x<\/p>$/],
])('%s comes in clean', async (html, expected) => {
  const content = await paste(html);
  if (typeof expected === 'string') expect(content).toBe(expected);
  else expect(content).toMatch(expected);
  // Stays undefined unless a handler from the pasted HTML has run.
  expect(Reflect.get(window, 'harm')).toBeUndefined();
});

test('pictures that only the writer’s device has are left out, and the writer hears of it', async () => {
  // The `file:` scheme alone makes this picture count as lost. The one with a web address has to
  // stay.
  const address = 'file:///C:/Users/jane.doe/clip_image002.jpg';
  const content = await paste(
    `<p>The pier</p><p><img src="${address}"><img src="https://pictures.example/1.png"></p>`,
  );
  expect(content).not.toContain('jane.doe');
  expect(content).toContain('pictures.example');
  // The quoted words are the button's title, which is inserted into the message.
  await expect.element(page.getByText('add them with “Insert image”')).toBeVisible();
});
