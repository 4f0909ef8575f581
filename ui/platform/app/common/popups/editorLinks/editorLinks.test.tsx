import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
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
  await save();
  await expect.element(page.getByRole('status').getByText('is required')).toBeVisible();
  await userEvent.fill(text, 'My hours');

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
  expect(ask).toHaveBeenCalledOnce();
});

test('a link to the support panel gets the tab’s stored name', async () => {
  const onSave = vi.fn();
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
