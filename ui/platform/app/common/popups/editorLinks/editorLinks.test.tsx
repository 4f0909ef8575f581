/*
 * Runs the link popups in a real browser page, first on their own and then from within the text
 * editor. The first two tests open a popup directly and check what onSave receives. The last one
 * follows the whole path, from the cursor in a link to the changed content of the editor.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { internalLinkFacade } from '../../../../components/textEditor/links/internalLinkFacade';
import { linkPopups } from '../../../../components/textEditor/links/linkPopups';
import { TextEditor } from '../../../../components/textEditor/TextEditor';
import { whenWritable } from '../../../../components/textEditor/whenWritable';
import { leaveDialogs } from '../../../../core/unsavedChanges/leaveDialogs';
import { showInternalLinkPopup, showPanelLinkPopup } from './showLinkPopups';
import '../../../../components/styles/index.css';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());

const text = page.getByRole('textbox', { name: 'Text to display' });
const save = () => page.getByRole('button', { name: 'Save' }).click();

test('a link to a page is changed, once it has a text', async () => {
  const onSave = vi.fn();
  const target = { id: 'HOURS', display_name: 'Hours' };
  const data = { 'FORM.FIELDS.INTERNAL_LINK': target, 'FORM.FIELDS.TITLE': '' };
  showInternalLinkPopup({ data, onSave });
  // The text is still empty here, so this attempt has to fail with a message and leave the popup
  // open.
  await save();
  await expect.element(page.getByRole('status').getByText('is required')).toBeVisible();
  await userEvent.fill(text, 'My hours');

  // The replaced dialog does nothing, so Escape asks once and the popup stays open with the text
  // entered.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(() => {});
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(onSave).not.toHaveBeenCalled();
  await save();
  await expect.element(text).not.toBeInTheDocument();
  expect(onSave).toHaveBeenCalledExactlyOnceWith({
    ...data,
    'FORM.FIELDS.TEXT_TO_DISPLAY': 'My hours',
  });
  // Still one call: saving closed the popup without asking about unsaved changes again.
  expect(ask).toHaveBeenCalledOnce();
});

test('a link to the support panel gets the tab’s stored name', async () => {
  const onSave = vi.fn();
  // The form holds just "MY_TOPICS", so finding this whole option in the result shows that the
  // value was turned back into its option.
  const tab = { value: 'MY_TOPICS', label: 'My Topics' } as const;
  showPanelLinkPopup({ data: { 'FORM.FIELDS.PANEL_TAB': tab }, onSave });
  await userEvent.fill(text, 'Topics');
  await save();
  expect(onSave).toHaveBeenCalledWith(
    expect.objectContaining({
      'FORM.FIELDS.PANEL_TAB': tab,
      'FORM.FIELDS.TEXT_TO_DISPLAY': 'Topics',
    }),
  );
});

test('a link in a letter is changed where it stands', async () => {
  // The editor opens the popup through this shared slot, which is emptied again at the end of the
  // test.
  linkPopups.showInternalLinkPopup = showInternalLinkPopup;
  const link =
    '<a href="#HOURS" data-internal-link="Hours" data-velqor-nav-item-external-id="HOURS">';
  const value = `<p>See ${link}here</a>, or ask.</p><p>Bye</p>`;
  await render(<TextEditor value={value} onChange={() => {}} isInternalVelqorLinksEnabled />);
  const editor = await whenWritable();
  editor.focus();
  // Offset 2 puts the cursor between "he" and "re", inside the link, so that the editor finds a
  // link to change.
  editor.selection.setCursorLocation(editor.getBody().querySelector('a')?.firstChild as Node, 2);
  internalLinkFacade.getLinkItems(editor)[0]?.onAction();
  await expect.element(text).toHaveValue('here');
  await userEvent.fill(text, 'my hours');
  await save();
  // The text content joins the two paragraphs without a gap, hence "ask.Bye".
  await vi.waitFor(() =>
    expect(editor.getBody().textContent?.trim()).toBe('See my hours, or ask.Bye'),
  );
  // One match means that the old link was replaced, with no second one beside or inside it.
  expect(editor.getBody().querySelectorAll('a[href="#HOURS"]')).toHaveLength(1);
  // What is typed next must land behind the link, not become part of its text.
  await userEvent.keyboard(' here');
  expect(editor.getContent()).toContain('>my hours</a> here, or ask.');
  linkPopups.showInternalLinkPopup = undefined;
});
