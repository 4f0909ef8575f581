/*
 * Checks how links to pages, panel buttons and website links are written into a text, changed,
 * undone and typed after. Most tests open a real editor, place the selection and run a menu item
 * directly, with stubs in place of the two popups. The stubs and the user's rights are shared
 * state, set before each test and cleared after it.
 */
import { User } from '@tovu/runtime';
import hugerte from 'hugerte';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TextEditor } from '../TextEditor';
import { whenWritable } from '../whenWritable';
import {
  getPopupData,
  internalLinkFacade,
  toInternalLinkHtml,
  toPanelLinkHtml,
} from './internalLinkFacade';
import { type InternalLinkValues, linkPopups, type PanelLinkValues } from './linkPopups';
import { getPanelTabOptions } from './panelLinks';

/**
 * Quotes, an ampersand and angle brackets are in the values so that escaping is exercised in
 * attributes as well as in text.
 */
const HOURS = {
  'FORM.FIELDS.INTERNAL_LINK': { id: 'HOURS', display_name: '"Hours" & more' },
  'FORM.FIELDS.TEXT_TO_DISPLAY': 'My <hours>',
  'FORM.FIELDS.TITLE': '',
} satisfies InternalLinkValues;
/**
 * Kept apart from the text so that a test can change the tab alone and leave the link's words as
 * they are.
 */
const TOPICS_TAB: PanelLinkValues = {
  'FORM.FIELDS.PANEL_TAB': { value: 'MY_TOPICS', label: 'My Topics' },
};
const TOPICS = {
  ...TOPICS_TAB,
  'FORM.FIELDS.TEXT_TO_DISPLAY': 'Topics',
} satisfies PanelLinkValues;

const HOURS_LINK =
  '<a href="#HOURS" title="" target="_self" data-internal-link="&quot;Hours&quot; &amp; more" data-velqor-nav-item-external-id="HOURS">My &lt;hours&gt;</a>';
const TOPICS_BUTTON =
  '<button type="button" title="" data-panel-link="MY_TOPICS" data-velqor-nav-item-panel-id="My Topics">Topics</button>';

beforeEach(() => {
  // The stubs save at once, so a link is already written when the menu item's action returns.
  linkPopups.showInternalLinkPopup = ({ onSave }) => onSave(HOURS);
  linkPopups.showPanelLinkPopup = ({ onSave }) => onSave(TOPICS);
  // Without this right the menu would lack the panel item, which the tests reach at index 2.
  User.set({ sub_systems: ['ADMIN'] });
});
afterEach(() => {
  linkPopups.showInternalLinkPopup = undefined;
  linkPopups.showPanelLinkPopup = undefined;
  User.set({ sub_systems: undefined, show_personal_experience: undefined });
});

async function open(value: string, select: string) {
  const props = { onChange: () => {}, isInternalVelqorLinksEnabled: true };
  await render(<TextEditor {...props} value={value} />);
  const editor = await whenWritable();
  const element = editor.getBody().querySelector(select);
  if (!element) throw new Error('There is nothing to select.');
  return { editor, element };
}

/**
 * Builds the items anew on each call, for the last editor in the library's list. With both popups
 * set and the right granted, 0 is a page, 1 a website and 2 the support panel.
 */
const listItems = () => internalLinkFacade.getLinkItems(hugerte.get().at(-1) as never);

test('markup of links is escaped', () => {
  expect(toInternalLinkHtml(HOURS)).toBe(HOURS_LINK);
  expect(toPanelLinkHtml(TOPICS)).toBe(TOPICS_BUTTON);
  expect(toInternalLinkHtml({})).toContain('href="#"');
});

test('a selected word becomes a link, and the link a button', async () => {
  const { editor, element } = await open('<p>See <em>here</em> now</p>', 'em');
  // Selects the word inside the emphasis, not the element itself.
  editor.selection.select(element.firstChild as Node);
  listItems()[0]?.onAction();
  expect(editor.getContent()).toContain(
    'data-velqor-nav-item-external-id="HOURS">My &lt;hours&gt;</a>',
  );
  expect(editor.getContent()).not.toContain('here');

  const link = editor.getBody().querySelector('a') as Element;
  // A bare caret is enough here, because the popup's data and the replacement both come from the
  // link around it.
  editor.selection.setCursorLocation(link.firstChild as Node, 2);
  expect(getPopupData(editor)).toMatchObject({
    ...HOURS,
    'FORM.FIELDS.PANEL_TAB': undefined,
  });
  listItems()[2]?.onAction();
  expect(editor.getContent()).not.toContain('<a');
  expect(editor.getContent()).toContain('data-panel-link="MY_TOPICS"');
  expect(editor.getContent()).toMatch(/See .*Topics<\/button>.*now/);
});

test('a link whose words are bold is changed as a whole', async () => {
  const link = HOURS_LINK.replace('My &lt;hours&gt;', 'the <strong>time page</strong>');
  const { editor, element } = await open(`<p>Go to ${link} now</p>`, 'strong');
  // The caret sits in the bold part, so the link must be found by climbing from there, and the
  // text must include "the" as well.
  editor.selection.setCursorLocation(element.firstChild as Node, 3);
  expect(getPopupData(editor)).toMatchObject({
    ...HOURS,
    'FORM.FIELDS.TEXT_TO_DISPLAY': 'the time page',
  });
  listItems()[0]?.onAction();
  expect(editor.getBody().textContent).toBe('Go to My <hours> now');
  // The one match is the new link. The bold part is gone because formatting is kept only if the
  // words stay the same.
  expect(editor.getBody().querySelectorAll('a, strong')).toHaveLength(1);
  // One undo brings back the old link, as the replacement and the caret's move form a single step.
  editor.undoManager.undo();
  expect(editor.getBody().textContent).toBe('Go to the time page now');
});

test('a link that leads elsewhere with the same words keeps their looks', async () => {
  // Hands back the data it was given with only the tab changed, so the text equals the old one and
  // the link's child nodes move into the button.
  linkPopups.showPanelLinkPopup = ({ data, onSave }) => onSave({ ...data, ...TOPICS_TAB });
  const { editor, element } = await open(`<p>${HOURS_LINK.replace('My', '<em>My</em>')}</p>`, 'em');
  // Only a part of the link's text is selected.
  editor.selection.select(element.firstChild as Node);
  listItems()[2]?.onAction();
  expect(editor.getContent()).toMatch(
    /^<p><button [^>]*"My Topics"><em>My<\/em> &lt;hours&gt;<\/button><\/p>$/,
  );
});

// The number is the menu item's index. In the first two rows the words typed afterwards stay in
// the emphasis but outside the link.
test.each([
  ['a new link', 0, '<p>Go to <em>x</em></p>', '<em><a>My &lt;hours&gt;</a> now</em>'],
  ['a new button', 2, '<p>Go to <em>x</em></p>', '<em><button>Topics</button> now</em>'],
  ['a changed link', 0, `<p>Go to ${TOPICS_BUTTON}</p>`, '<a>My &lt;hours&gt;</a> now'],
  ['a changed button', 2, `<p>Go to ${HOURS_LINK}</p>`, '<button>Topics</button> now'],
])('who types on after %s writes behind it', async (_, item, value, expected) => {
  const { editor, element } = await open(value, 'em, a, button');
  const before = editor.getContent();
  editor.selection.select(element.firstChild as Node);
  // The link popup takes the focus from the text, as it does for users.
  (document.activeElement as HTMLElement).blur();
  listItems()[item]?.onAction();
  const written = editor.getContent();
  await userEvent.keyboard(' now');
  // Strips the attributes, so that the comparison shows only where the typed words ended up.
  const text = editor.getContent().replace(/<(a|button) [^>]*>/g, '<$1>');
  expect(text).toBe(`<p>Go to ${expected}</p>`);
  // The first undo takes back the typing alone and the second the link.
  editor.undoManager.undo();
  expect(editor.getContent()).toBe(written);
  editor.undoManager.undo();
  expect(editor.getContent()).toBe(before);
  // Redo must also put the caret back behind the link, or the next words would land elsewhere. The
  // body's raw text may hold the editor's invisible character there.
  editor.undoManager.redo();
  await userEvent.keyboard(' now');
  expect(editor.getBody().textContent).toMatch(/(<hours>|Topics)\uFEFF? now$/);
});

test.each(['<em>here</em>', '<a href="#old">here</a>'])(
  'who types on after %s became a link to a website writes behind it',
  async (markup) => {
    const { editor, element } = await open(`<p>See ${markup}</p>`, 'em, a');
    editor.focus();
    editor.selection.select(element.firstChild as Node);
    editor.execCommand('mceLink');
    // Selecting all first makes the typed address replace one that the field already holds, as in
    // the row with an old link.
    await userEvent.keyboard('{Control>}a{/Control}https://example.com');
    await page.getByRole('button', { name: 'Save' }).click();
    // The editor inserts the link only after its dialog has closed, so the content is polled
    // before typing goes on.
    await expect.poll(() => editor.getContent()).toContain('https://example.com');
    await userEvent.keyboard(' now');
    const expected = /^<p>See <a [^>]*>.*here.*<\/a> now<\/p>$/;
    expect(editor.getContent()).toMatch(expected);
    // Two undos remove the typing and then the link, and the redo restores the link with the caret
    // position stored for it.
    editor.undoManager.undo();
    editor.undoManager.undo();
    editor.undoManager.redo();
    await userEvent.keyboard(' now');
    expect(editor.getContent()).toMatch(expected);
  },
);

test('the menu offers what there is, and what the user may', async () => {
  await open('<p>x</p>', 'p');
  // Asks for the menu again each time, so changes to the user or the popups show without a new
  // editor.
  const getTexts = () => listItems().map(({ text }) => text);
  expect(getTexts()).toEqual(['Link to a page', 'Link to a website', 'Link to the support panel']);
  User.set({ sub_systems: [] });
  expect(getTexts()).toEqual(['Link to a page', 'Link to a website']);
  linkPopups.showInternalLinkPopup = undefined;
  expect(getTexts()).toEqual(['Link to a website']);
  // The user has no rights at this point, yet two tabs remain, since the chat alone depends on the
  // company type or the higher right.
  expect(getPanelTabOptions().map(({ value }) => value)).toEqual(['HELPFUL_LINKS', 'MY_TOPICS']);
  User.set({ sub_systems: ['SUPER_ADMIN'] });
  expect(getPanelTabOptions()).toHaveLength(3);
});
