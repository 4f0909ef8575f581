/*
 * Dictates into a real editor in the browser through a fake speech recognizer, and compares the
 * editor's content with the expected markup. `dictateInto` renders the editor, puts the caret at
 * the "|" and presses the button, which makes the code under test construct a `FakeRecognizer`.
 * Its constructor stores the instance in the shared `recognizer`, so a test can use that only
 * after the press. From then on `say` plays the part of the browser and calls the handler that the
 * dictation has attached.
 */
import hugerte from 'hugerte';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Modal } from '../../modals/Modal';
import { TextEditor } from '../TextEditor';
import { whenWritable } from '../whenWritable';
import type { Recognizer } from './recognizer';
import { toDictatedMarkup } from './spokenCommands';

let recognizer: FakeRecognizer;

class FakeRecognizer implements Recognizer {
  lang = '';
  continuous = false;
  interimResults = false;
  maxAlternatives = 0;
  onresult: Recognizer['onresult'] = null;
  onerror: Recognizer['onerror'] = null;
  onend: Recognizer['onend'] = null;
  start = vi.fn();
  abort = vi.fn();
  /**
   * Calls `onend` at once, so the tests can check the state after a stop without waiting for an
   * event.
   */
  stop = vi.fn(() => this.onend?.());

  constructor() {
    recognizer = this;
  }

  /**
   * Each call reports a single result at index 0, so a later call stands for a better guess at the
   * same words, or for their final form.
   */
  say(transcript: string, isFinal = false) {
    const result = Object.assign([{ transcript }], { isFinal });
    this.onresult?.({ resultIndex: 0, results: [result] });
  }
}

beforeEach(() => {
  vi.stubGlobal('SpeechRecognition', FakeRecognizer);
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/** Starts the dictation in a new editor, with the caret where `text` has a "|". */
async function dictateInto(text: string) {
  const onChange = vi.fn();
  const screen = await render(<TextEditor value={text} onChange={onChange} />);
  const editor = await whenWritable();
  const walker = document.createTreeWalker(editor.getBody(), NodeFilter.SHOW_TEXT);
  // A text without "|", such as the empty one, passes through the loop without a match, and the
  // caret stays where the editor has put it.
  while (walker.nextNode()) {
    const node = walker.currentNode as Text;
    const place = node.data.indexOf('|');
    if (place < 0) continue;
    // Removes the "|" directly in the DOM, so that it is gone before the caret is set and never
    // appears in the expected content.
    node.deleteData(place, 1);
    editor.selection.setCursorLocation(node, place);
    break;
  }
  await page.getByRole('button', { name: 'Talk to text' }).click();
  expect(recognizer.start).toHaveBeenCalledOnce();
  return { editor, onChange, screen };
}

test('what is said goes in at the caret, and what is typed meanwhile stands', async () => {
  const { editor, onChange } = await dictateInto('<p>Bring the| helmet</p><p>Bram</p>');
  recognizer.say('yel');
  recognizer.say('yellow');
  expect(editor.getBody().textContent?.replaceAll('\uFEFF', '')).toBe(
    'Bring the yellow helmetBram',
  );
  // The stored text lacks the word that is still being recognized.
  expect(editor.getContent()).toBe('<p>Bring the helmet</p>\n<p>Bram</p>');
  // The caret stands right behind the preview, so the typed words land between "yellow" and
  // "helmet".
  editor.focus();
  await userEvent.keyboard(' or red');
  await vi.waitFor(() =>
    expect(onChange.mock.lastCall?.[0]).toBe('<p>Bring the or red helmet</p>\n<p>Bram</p>'),
  );

  // The final word is inserted where the preview stood, and so ahead of " or red", which was typed
  // later.
  recognizer.say('yellow', true);
  expect(editor.getContent()).toBe('<p>Bring the yellow or red helmet</p>\n<p>Bram</p>');
  // The tags arrive as plain text. The one between "new" and "line" also keeps the two from being
  // taken for the command "new line".
  recognizer.say('<b>new</b> line', true);
  expect(editor.getContent()).toBe(
    '<p>Bring the yellow or red &lt;b&gt;new&lt;/b&gt; line helmet</p>\n<p>Bram</p>',
  );
  // Each final result is one undo step, so this takes back the last phrase but not "yellow" or the
  // typed words.
  editor.undoManager.undo();
  expect(editor.getContent()).toBe('<p>Bring the yellow or red helmet</p>\n<p>Bram</p>');
});

test('sentences follow one another, also into new paragraphs and lists', async () => {
  const { editor } = await dictateInto('<ul><li>One|</li></ul>');
  recognizer.say('and two', true);
  // Nothing precedes the command, so no text is added to the first item. The new block is a copy
  // of the `li`, not a `p`.
  recognizer.say('new paragraph three', true);
  recognizer.say('four new line five', true);
  expect(editor.getContent().replaceAll(/\n/g, '')).toBe(
    '<ul><li>One and two</li><li>three four <br>five</li></ul>',
  );
});

test('an empty text takes what is said, and more than a thousand words', async () => {
  const { editor } = await dictateInto('');
  // 11 results of 100 words make 1100. Their trailing spaces are trimmed, so without the blank
  // added between results ten pairs would merge and 1090 would be counted.
  for (let i = 0; i < 11; i++) recognizer.say('word '.repeat(100), true);
  expect(editor.getContent({ format: 'text' }).split(/\s+/)).toHaveLength(1100);
  expect(editor.getContent()).toMatch(/^<p>word/);
});

test('dictation ends with the editor, and words that come late do nothing', async () => {
  const { screen } = await dictateInto('<p>x|</p>');
  await screen.unmount();
  expect(recognizer.abort).toHaveBeenCalledOnce();
  // The handler runs within this call, so an exception from writing into the removed editor would
  // fail the test.
  recognizer.say('late', true);
});

test('nothing is written any more once the text is disabled', async () => {
  const { editor, screen } = await dictateInto('<p>x|</p>');
  recognizer.say('grey');
  // This `value` equals the stored text, which lacks the preview, so the text isn't set again.
  // "grey" has to go through the end of the dictation.
  await screen.rerender(<TextEditor value="<p>x</p>" isDisabled />);
  expect(recognizer.stop).toHaveBeenCalledOnce();
  recognizer.say('late', true);
  expect(editor.getBody().textContent?.replaceAll('\uFEFF', '')).toBe('x');
});

test('the second press stops it; without recognition there is a word why', async () => {
  await dictateInto('<p>x|</p>');
  const button = page.getByRole('button', { name: 'Talk to text' });
  await expect.element(button).toHaveAttribute('aria-pressed', 'true');
  recognizer.say('grey');
  await button.click();
  expect(recognizer.stop).toHaveBeenCalledOnce();
  await expect.element(button).toHaveAttribute('aria-pressed', 'false');
  expect(hugerte.get().at(-1)?.getBody().textContent).not.toContain('grey');

  // Both names have to be missing, since the prefixed one is used when the standard one is
  // undefined.
  vi.stubGlobal('SpeechRecognition', undefined);
  vi.stubGlobal('webkitSpeechRecognition', undefined);
  const tell = vi.spyOn(Modal, 'error').mockReturnValue();
  await button.click();
  expect(tell).toHaveBeenCalledOnce();
  await expect.element(button).toHaveAttribute('aria-pressed', 'false');
});

// Commands match whole words only, so "spaceship" stays. "Capitalise" takes the spaces behind it
// along, but needs a following letter that `\w` matches: "é" isn't one, so that command stays as
// text.
test.each([
  ['one comma two', 'one , two'],
  ['what Question Mark', 'what ?'],
  ['commas in the spaceship', 'commas in the spaceship'],
  ['stop full stop', 'stop .'],
  ['capitalise next word  ioana', 'Ioana'],
  ['capitalize next word', 'capitalize next word'],
  ['capitalize next word émile', 'capitalize next word émile'],
  ['a next line b new paragraph c', 'a <br> b <p></p> c'],
  ['<img src=x>', '&lt;img src=x&gt;'],
])('"%s" is written as %s', (words, markup) => {
  expect(toDictatedMarkup(words)).toBe(markup);
});
