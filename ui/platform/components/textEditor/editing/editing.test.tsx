/*
 * These tests check which options the editor is set up with and what its font command does to the
 * text. The first test only builds the options, without rendering anything. The others render a
 * real editor, wait until it is writable, select part of the text, run the FontName command and
 * compare the resulting markup. The selection has to be made before the command, since the command
 * works on what is selected.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { TextEditor } from '../TextEditor';
import { TEXT_EDITOR_DEFAULTS, type TextEditorProps } from '../TextEditorProps';
import { whenWritable } from '../whenWritable';
import { buildEditorInitOptions } from './buildEditorInitOptions';

/**
 * The given props are spread last, so they win over the defaults and a test names only the flags
 * it is about.
 */
const build = (props: TextEditorProps) =>
  buildEditorInitOptions('letter', { ...TEXT_EDITOR_DEFAULTS, ...props });

test('what an editor offers follows from its flags', () => {
  const all = build({ isCountEnabled: true, isAutoResize: true, customizeHeight: 550 });
  // The comparison includes the order: the six fixed plugins come first, then the optional ones.
  expect(all.plugins).toEqual(
    'code link lists table autolink advlist media image wordcount autoresize'.split(' '),
  );
  // String() joins a toolbar of several rows with commas, so the check works for an array and for
  // a single string.
  expect(String(all.toolbar)).toContain('link unlink insertImage insertMedia');
  expect(String(all.toolbar)).toContain('| insertSpeechToText');
  expect(all.height).toBe(550);
  expect(all).not.toHaveProperty('table_default_styles');

  const few = build({
    isVideoEnabled: false,
    isImageEnabled: false,
    isSpeechToTextSupported: false,
    isInternalVelqorLinksEnabled: true,
    isTableHeaderContentWrap: true,
  });
  expect(few.plugins).toEqual('code link lists table autolink advlist'.split(' '));
  expect(String(few.toolbar)).not.toMatch(/insertMedia|insertSpeechToText/);
  expect(String(few.toolbar)).toContain('internalLink');
  expect(few).toMatchObject({ height: 300, object_resizing: false });
  expect(few.table_default_styles).toEqual({ 'overflow-wrap': 'break-word', width: '100%' });
});

test.each([
  [
    '<span class="u-bold-font" style="font-family: arial;">x</span>',
    'Roboto-Thin,Roboto,deja-sans',
    /class="u-thin-font"/,
  ],
  ['<span class="u-bold-font">x</span>', 'NotoSans-Medium,Noto Sans', /class="u-medium-font"/],
  [
    '<span style="color: red; font-family: arial;"><span style="font-family: arial;">x</span></span>',
    'DM Sans,sans-serif,deja-sans',
    /^<p><span style="color: red;">x<\/span><\/p>$/,
  ],
])('%s in the font %s', async (markup, font, expected) => {
  await render(<TextEditor value={`<p>${markup}</p>`} onChange={() => {}} />);
  const editor = await whenWritable();
  const spans = editor.getBody().querySelectorAll('span');
  // Selects the last span, which is the inner one in the nested case. There the inner span loses
  // its only attribute and disappears, while the outer one loses its font but keeps its color.
  editor.selection.select(spans[spans.length - 1] as Element);
  editor.execCommand('FontName', false, font);
  expect(editor.getContent()).toMatch(expected);
});

test('words beside the selected ones keep their font', async () => {
  const bold = '<span class="u-bold-font">A</span>';
  await render(<TextEditor value={`<p>${bold} b <i>c</i></p>`} onChange={() => {}} />);
  const editor = await whenWritable();
  const [, words, italic] = editor.getBody().querySelector('p')?.childNodes ?? [];
  const range = editor.dom.createRng();
  // The text node is " b ", so offset 1 starts the selection right before the "b", and the bold
  // span stays outside.
  range.setStart(words as Node, 1);
  range.setEndAfter(italic as Node);
  editor.selection.setRng(range);
  editor.execCommand('FontName', false, 'Roboto-Thin,Roboto,deja-sans');
  expect(editor.getContent()).toContain(bold);
  expect(editor.getContent()).toContain('u-thin-font');
});
