/*
 * Drives the editor in a real browser with real keys and clicks, because carets, iframes and focus
 * are part of what is tested. `Host` plays an owner that stores the text, and `typeInto` waits for
 * the editor, puts the caret at the end and types. Reports arrive after a pause, so checks after
 * typing poll with `vi.waitFor`, unless an unmount forces the report. Where a step follows
 * another, the mock is cleared, so that an earlier report can't satisfy a later check.
 */
import { User } from '@tovu/runtime';
import hugerte from 'hugerte';
import { createRef, type RefObject, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormControl } from '../formControls/control/FormControl';
import { listPopups, setUpPopupPage } from '../popups/fakePage';
import { ViewPopupService } from '../popups/ViewPopupService';
import { COLLEAGUES_LETTER } from './exampleLetters';
import { TextEditor } from './TextEditor';
import { TextEditorControl } from './TextEditorControl';
import type { TextEditorHandle, TextEditorProps } from './TextEditorProps';
import { whenWritable } from './whenWritable';

setUpPopupPage();
afterEach(() => {
  vi.restoreAllMocks();
  // The setting is global and would otherwise carry over into the next test.
  globalThis.siteSettings = undefined;
});

/** A text editor in a component that stores each reported text in its state. */
function Host({
  value: first = '',
  onChange,
  ...props
}: TextEditorProps & { ref?: RefObject<TextEditorHandle | null> }) {
  // Only the first `value` counts. From then on the text comes from the reports, as with a real
  // owner.
  const [value, setValue] = useState(first);
  return (
    <TextEditor
      {...props}
      value={value}
      onChange={(text, name) => {
        setValue(text);
        onChange?.(text, name);
      }}
    />
  );
}

/**
 * Selecting the whole body and collapsing the selection to its end puts the caret behind the last
 * character. An empty `text` types nothing, so the call just places the caret and returns the
 * editor.
 */
async function typeInto(text: string) {
  const editor = await whenWritable();
  editor.selection.select(editor.getBody(), true);
  editor.selection.collapse(false);
  if (text) await userEvent.keyboard(text);
  return editor;
}

test('what is typed is reported once, with the name, after a pause and when the field is left', async () => {
  const onChange = vi.fn();
  const screen = await render(<Host name="letter" value="<p>Hi</p>" onChange={onChange} />);
  await typeInto(' you');
  await vi.waitFor(() => expect(onChange.mock.lastCall).toEqual(['<p>Hi you</p>', 'letter']));

  onChange.mockClear();
  await typeInto('!');
  // There is no wait between typing and unmounting, so the pause can't have passed by design: the
  // unmount itself has to deliver the last text.
  await screen.unmount();
  expect(onChange.mock.lastCall).toEqual(['<p>Hi you!</p>', 'letter']);
});

test('who only looks at a text changes nothing', async () => {
  const onChange = vi.fn();
  // The markup is left unclosed on purpose of the check: the editor tidies it while loading, and
  // that difference mustn't be reported as a change by the user.
  const screen = await render(<Host value="<p>Hi <b>you</b> <p>there" onChange={onChange} />);
  await typeInto('{ArrowLeft}{ArrowUp}');
  await page.getByRole('button', { name: 'Bold' }).hover();
  await screen.unmount();
  expect(onChange).not.toHaveBeenCalled();
});

test('an owner that stores late undoes nothing, but may set another text', async () => {
  const late: string[] = [];
  const props = { onChange: (text: string) => late.push(text) };
  const screen = await render(<TextEditor {...props} value="" />);
  const editor = await typeInto('One');
  await vi.waitFor(() => expect(late.at(-1)).toBe('<p>One</p>'));
  await typeInto(' two');
  // The owner passes back `One` although the editor already holds `One two`. The editor has to
  // recognise its own earlier report and keep the newer text, or the last word would be lost.
  await screen.rerender(<TextEditor {...props} value="<p>One</p>" />);
  await vi.waitFor(() => expect(late.at(-1)).toBe('<p>One two</p>'));
  await screen.rerender(<TextEditor {...props} value="<p>One two</p>" />);
  expect(editor.getContent()).toBe('<p>One two</p>');
  // A text that the owner sets mustn't be reported back to it, so the number of reports has to
  // stay the same through both of the next renders.
  const count = late.length;

  await screen.rerender(<TextEditor {...props} value="<p>A template</p>" />);
  expect(editor.getContent()).toBe('<p>A template</p>');
  // `null` empties the editor just as an empty text would.
  await screen.rerender(<TextEditor {...props} value={null} />);
  expect(editor.getContent()).toBe('');
  expect(late).toHaveLength(count);
});

test('the editor survives a move in the page, with all that was typed', async () => {
  const onChange = vi.fn();
  const screen = await render(<Host value="<p>Hi</p>" onChange={onChange} />);
  const before = await typeInto(' you');
  const place = document.createElement('section');
  document.body.append(place);
  place.append(screen.container);
  // Browsers reload an iframe that is moved in the page, so the old editor loses its document.
  // Only when the newest instance is another one do the next checks concern its successor.
  await vi.waitFor(() => expect(hugerte.get().at(-1)).not.toBe(before));
  expect((await whenWritable()).getContent()).toBe('<p>Hi you</p>');
  await typeInto('!');
  await vi.waitFor(() => expect(onChange.mock.lastCall?.[0]).toBe('<p>Hi you!</p>'));
  place.remove();
});

test('in a popup: colour a word, add a link, Escape out of the tools, and the popup is still there', async () => {
  const onChange = vi.fn();
  const Popup = () => (
    <div role="dialog" aria-label="Message">
      <Host label="Text" value="<p>Read</p>" onChange={onChange} />
    </div>
  );
  ViewPopupService.showPopup({ id: 'message', componentElement: <Popup /> });
  const editor = await typeInto('');
  // Selects the paragraph, as a colour is applied to the selection and a bare caret would leave
  // the word as it is.
  editor.selection.select(editor.getBody().firstElementChild as Element);
  await page
    .getByRole('button', { name: /^Text color/ })
    .last()
    .click();
  await page.getByRole('menuitemradio', { name: 'Red', exact: true }).click();
  // The pattern accepts a colour name as well as a hex value, so it doesn't depend on how the
  // editor writes red.
  expect(editor.getContent()).toMatch(/<span style="color: #?\w+[^"]*">Read<\/span>/);

  await page.getByRole('button', { name: 'Insert/edit link' }).click();
  await userEvent.keyboard('https://example.com/rules');
  await page.getByRole('button', { name: 'Save' }).click();
  expect(editor.getContent()).toContain('href="https://example.com/rules"');

  editor.focus();
  // Alt+F10 is the editor's shortcut from the text into the toolbar. The focus moves a little
  // later, so the next line polls for it.
  await userEvent.keyboard('{Alt>}{F10}{/Alt}');
  await vi.waitFor(() => expect(document.activeElement?.closest('.tox-toolbar')).toBeTruthy());
  // This Escape belongs to the toolbar. If it also reached the popup, the popup would close and
  // the text with it.
  await userEvent.keyboard('{Escape}');
  expect(listPopups()).toEqual(['message']);
  await page.getByRole('button', { name: 'Insert/edit link' }).click();
  // Now Escape closes the link dialog, again without the popup. Afterwards the focus has to be
  // back in the text, which lives in an iframe.
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button', { name: 'Save' })).not.toBeInTheDocument();
  expect(listPopups()).toEqual(['message']);
  await vi.waitFor(() => expect(document.activeElement?.localName).toBe('iframe'));
});

test('Tab leaves a list', async () => {
  await render(
    <>
      <Host value="<ul><li>One</li><li>Two</li></ul>" />
      <button type="button">After</button>
    </>,
  );
  // The caret is in `Two`. If Tab indented that item, a new list would open inside the item `One`,
  // which the next check looks for in the raw markup.
  const editor = await typeInto('{Tab}');
  expect(editor.getContent({ format: 'raw' })).not.toContain('<ul><li>One<ul>');
  expect(document.activeElement?.localName).not.toBe('iframe');
});

test('a letter that means harm does none while it is edited', async () => {
  await render(<Host value={COLLEAGUES_LETTER} />);
  const editor = await whenWritable();
  const body = editor.getBody();
  // The ordinary words have to survive, so throwing the whole letter away wouldn't pass.
  expect(body.textContent).toContain('See you!');
  expect(body.querySelector('script, style, form, input, iframe, object, embed')).toBeNull();
  expect(editor.getContent()).not.toMatch(/javascript:|onerror|onload|srcdoc/);
  // Handlers such as `onerror` run some time after the markup is parsed, so the check for their
  // trace has to wait.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(Reflect.get(window, 'harm')).toBeUndefined();
});

test('frames keep to pages of others, with limits', async () => {
  const frame = (attributes: string) => `<p><iframe ${attributes}></iframe></p>`;
  await render(
    <Host
      value={[
        frame('src="https://video.example/1"'),
        frame('src="https://video.example/2" sandbox="allow-scripts allow-top-navigation"'),
        frame(`src="${location.origin}/page"`),
        frame('src="http://video.example/3"'),
        frame('src="https://files.example/plan.pdf"'),
      ].join('')}
    />,
  );
  // Of five frames three are left: the one from the page's own origin and the one over plain
  // `http:` are dropped.
  const frames = [...(await whenWritable()).getBody().querySelectorAll('iframe')];
  expect(frames.map(({ src }) => src)).toEqual([
    'https://video.example/1',
    'https://video.example/2',
    'https://files.example/plan.pdf',
  ]);
  // The first frame brings no `sandbox` and gets the default one. The second asks for two
  // permissions and keeps only `allow-scripts`. The PDF gets an empty attribute, which is the
  // strictest sandbox and differs from having none.
  expect(frames.map((one) => one.getAttribute('sandbox'))).toEqual([
    expect.stringMatching(/allow-scripts allow-same-origin/),
    'allow-scripts',
    '',
  ]);
  expect(frames[0]?.getAttribute('sandbox')).not.toContain('top-navigation');
});

test('a label is a name, whatever it says', async () => {
  // The quote and the bracket would end an attribute if the label were pasted into markup, and the
  // iframe would become real.
  const label = 'Say "hi" <b>to</b> all"><iframe src="https://example.com"></iframe>';
  await render(<Host label={label} />);
  const body = (await whenWritable()).getBody();
  expect(body.getAttribute('aria-label')).toBe(label);
  expect(body.querySelector('iframe')).toBeNull();
});

test('no frame hides behind the marks that the editor gives its own', async () => {
  const onChange = vi.fn();
  // The editor marks placeholders for its own frames with `data-mce-object` and keeps their
  // attributes under `data-mce-p-`, to rebuild the frame when the text is read out. A text that
  // arrives with such marks must not gain a frame that way.
  const frame = '<span data-mce-object="iframe" data-mce-p-src="/ta/acme.home">x</span>';
  await render(<Host value={`<p>${frame}</p>`} onChange={onChange} />);
  // Without a change there would be no report to look at.
  await typeInto('y');
  await vi.waitFor(() => expect(onChange).toHaveBeenCalled());
  expect(onChange.mock.lastCall?.[0]).toContain('x');
  expect(onChange.mock.lastCall?.[0]).not.toContain('<iframe');
});

test('links to our own host become routes, and none leads to a log-in page', async () => {
  await render(<Host value="<p>x</p>" />);
  const editor = await whenWritable();
  const { origin } = location;
  // Three links to the same host have three fates: the page keeps only its hash, the sign-in link
  // disappears together with its words, and the file keeps its full address.
  editor.insertContent(
    `<a href="${origin}/ta/acme.home#my/Hours">hours</a> <a href="${origin}/ta/acme.login?x">log in</a> <a href="${origin}/files/1" target="_blank">file</a>`,
  );
  expect(editor.getContent()).toContain('<a href="#my/Hours">hours</a>');
  expect(editor.getContent()).toContain(`<a href="${origin}/files/1" target="_blank"`);
  expect(editor.getContent()).not.toContain('log in');
  // The command inserts a link without the dialog, so the rules for addresses have to hold here
  // too.
  editor.execCommand('mceInsertLink', false, { href: 'javascript:alert(1)' });
  expect(editor.getContent()).not.toContain('javascript');
  await expect.element(page.getByText('The link to a sign-in page was removed.')).toBeVisible();
});

test('links that a text came with keep their words when one writes beside them', async () => {
  const link = `<a href="${location.origin}/ta/acme.login">Log in here</a>`;
  await render(<Host value={`<p>${link}</p><p>x</p>`} />);
  // Enter and undo make the editor restore an earlier state of the whole text. That mustn't be
  // treated like newly inserted markup, from which a sign-in link would be removed.
  const editor = await typeInto('y{Enter}z');
  editor.undoManager.undo();
  expect(editor.getContent()).toContain(link);
});

test.each([
  ['example.com/rules', 'https://example.com/rules'],
  ['acme.home#my/Hours', 'acme.home#my/Hours'],
  ['#my/Hours', '#my/Hours'],
])('the address %s leads to %s', async (typed, address) => {
  await render(<Host value="<p>x</p>" />);
  const editor = await whenWritable();
  await page.getByRole('button', { name: 'Insert/edit link' }).click();
  await userEvent.keyboard(`${typed}{Enter}`);
  await vi.waitFor(() => expect(editor.getContent()).toContain(`href="${address}"`));
});

test('the owner puts markup in at the caret, and hears of the whole text', async () => {
  const onChange = vi.fn();
  const editor = createRef<TextEditorHandle>();
  await render(<Host ref={editor} value="<p>Dear </p>" onChange={onChange} />);
  // The handle is there before the editor can take text, so an early call has to be kept until
  // then.
  await vi.waitFor(() => expect(editor.current).toBeTruthy());
  // The editor is still starting, so it inserts this text as soon as it is ready.
  editor.current?.insertContent('Hi, ');
  await vi.waitFor(() => expect(onChange.mock.lastCall?.[0]).toContain('Hi, '));
  onChange.mockClear();
  // Types nothing, but puts the caret behind `Dear`, where the next insertion is expected.
  await typeInto('');
  editor.current?.insertContent('<b>Ioana</b>');
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledOnce());
  // The editor may write bold text with either tag, so both are accepted.
  expect(onChange.mock.lastCall?.[0]).toMatch(/Dear.*<strong>Ioana<\/strong>|Dear.*<b>Ioana<\/b>/);
});

test('a required text marks its form, and a disabled one can only be seen', async () => {
  const screen = await render(
    <FormControl displayErrors>
      <TextEditorControl label="Message" isRequired />
    </FormControl>,
  );
  await expect.element(screen.getByText('Message is required.')).toBeVisible();
  await typeInto('Hi');
  await expect.element(screen.getByText('Message is required.')).not.toBeInTheDocument();
  await screen.rerender(
    <FormControl displayErrors>
      <TextEditorControl label="Message" isRequired isDisabled />
    </FormControl>,
  );
  // `whenWritable` has to resolve for a disabled editor as well, which is loaded but read-only.
  const editor = await whenWritable();
  expect(editor.mode.isReadOnly()).toBe(true);
});

test('the menus are German for Germans', async () => {
  const locale = User.locale;
  User.set({ locale: { ...locale, id: 'de-DE' } });
  const { loadEditorLocalePack } = await import('./languages/loadEditorLocalePack');
  const texts = await loadEditorLocalePack('de-DE');
  expect(texts.Bold).toBe('Fett');
  expect(texts['Font {0}']).toBe('Schriftart {0}');
  expect(texts['Press the Up and Down arrow keys to resize the editor.']).toContain('Pfeiltasten');
  const romanian = await loadEditorLocalePack('ro-RO');
  // A phrase without a Romanian translation mustn't come out as an empty text, which would leave a
  // blank entry in a menu.
  expect(Object.values(romanian)).not.toContain('');
  expect([romanian.Bold, romanian.Solid]).toEqual(['Aldin', 'Continuă']);
  expect((await loadEditorLocalePack('en-GB'))['Text color']).toBe('Text colour');
  // There is no pack for `en-us`, and the error has to name the requested locale.
  await expect(loadEditorLocalePack('en-us')).rejects.toThrow('en-us');
  // `User` outlives this test, so the former locale is put back.
  User.set({ locale });
});
