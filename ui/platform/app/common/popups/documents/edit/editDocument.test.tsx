/*
 * Tests the edit popup from opening to the request it sends, with a fake service in place of the
 * real one. The variables `save`, `isDown` and `categories` steer the service's answers and are
 * read at each request, so a test can change them midway. `requests` collects what was sent, for
 * comparing the exact payload. The last test checks the form builder alone, without a popup.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../../../components/popups/fakePage';
import { ViewPopupService } from '../../../../../components/popups/ViewPopupService';
import { fakeService } from '../../../../../core/http/fakeService';
import { messagePort } from '../../../../../core/http/messagePort';
import { DirtyStateService } from '../../../../../core/unsavedChanges/DirtyStateService';
import { leaveDialogs } from '../../../../../core/unsavedChanges/leaveDialogs';
import { FormModel } from '../../../../../forms/FormModel';
import { EditDocumentFormBuilder } from './EditDocumentFormBuilder';
import { EDIT_DOCUMENT_POPUP, EditDocumentPopupContainer } from './EditDocumentPopupContainer';
import '../../../../../components/styles/index.css';

setUpPopupPage();

const DOCUMENT = {
  file_name: 'License.pdf',
  file_size: 4,
  display_name: 'License',
  description: 'Cranes',
  document_type: { id: 3, display_name: 'Licenses' },
  attributes: { category: 'Work', has_custom_filter: true },
};
/**
 * Shared by all the tests, so their calls have to be cleared after each one.
 */
const onSuccessSave = vi.fn();
const onPopupClose = vi.fn();
/** The service's response to every request that isn't a GET. */
let save: () => Response;
let isDown = false;
let categories: (string | null)[] | null;
let requests: Request[];

beforeEach(() => {
  User.set({ company: { id: 42 } });
  isDown = false;
  categories = ['Work', null];
  save = () => Response.json({});
  // The order of the checks matters. Anything but a GET gets the answer that the test has set.
  // `UiScreen` fails in all the tests, so the form has to work without it, and `isDown` then
  // affects the remaining reads.
  requests = fakeService(({ method, url }) => {
    if (method !== 'GET') return save();
    if (url.includes('UiScreen')) return Response.json({}, { status: 500 });
    if (isDown) return Response.error();
    if (url.includes('/ids/')) return Response.json(DOCUMENT);
    return Response.json({ items: categories, policy: {} });
  });
  vi.spyOn(messagePort, 'error').mockImplementation(() => undefined);
  vi.spyOn(messagePort, 'warning').mockImplementation(() => undefined);
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
// Restoring undoes the spies; clearing also empties the call lists of the two callbacks above.
afterEach(() => {
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

const open = (documentIds?: number[]) =>
  ViewPopupService.showPopup({
    id: EDIT_DOCUMENT_POPUP,
    componentElement: (
      <EditDocumentPopupContainer
        fileType="GENERAL"
        documentIds={documentIds}
        onSuccessSave={onSuccessSave}
        onPopupClose={onPopupClose}
      />
    ),
  });
const field = (name: string) => page.getByRole('textbox', { name });
const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
/**
 * Finds the first request that changes something, so a test with several attempts has to empty
 * `requests` before the one it wants to read.
 */
const readSent = () => requests.find(({ method }) => method !== 'GET')?.json();

test('a refused change keeps its words, and is asked about; then it is saved', async () => {
  // Answers the question about unsaved changes with Cancel, so the popup has to stay open.
  const ask = vi
    .spyOn(leaveDialogs, 'unsavedChanges')
    .mockImplementation(({ onCancel }) => onCancel());
  open([7]);
  await expect.element(field('Name')).toBeVisible();
  expect(DirtyStateService.mayLoseChanges).toBe(false);
  await userEvent.fill(field('Name'), 'Crane license');
  expect(DirtyStateService.mayLoseChanges).toBe(true);
  // The first attempt is refused with the service's own words, the second below fails without any
  // answer. The typed name has to survive both.
  save = () =>
    Response.json({ user_messages: [{ severity: 'ERROR', text: 'Taken' }] }, { status: 400 });
  await press('Save');
  await expect.element(page.getByText('Taken')).toBeVisible();
  await expect.element(field('Name')).toHaveValue('Crane license');
  save = () => Response.error();
  await press('Save');
  await expect.element(page.getByText('can’t be reached')).toBeVisible();
  // Both failures appear inside the popup, so no separate message may be raised for them.
  expect(messagePort.error).not.toHaveBeenCalled();
  expect(messagePort.warning).not.toHaveBeenCalled();

  await userEvent.keyboard('{Escape}');
  await press('Cancel');
  // Escape and the Cancel button each have to ask, which makes two.
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(2));
  await expect.element(field('Name')).toHaveValue('Crane license');
  expect(onPopupClose).not.toHaveBeenCalled();

  // Empties the array in place, since the fake service goes on adding to this same one.
  requests.length = 0;
  save = () => Response.json(DOCUMENT);
  await press('Save');
  await vi.waitFor(() => expect(onPopupClose).toHaveBeenCalledOnce());
  expect(onSuccessSave).toHaveBeenCalledOnce();
  // One PUT and nothing else: the file wasn't changed, so no request is made for it.
  expect(requests.map(({ method, url }) => `${method} ${new URL(url).pathname}`)).toEqual([
    'PUT /ta/rest/v2/companies/42/ids/7',
  ]);
  // The type shrinks to its id, and `has_custom_filter` is gone, since the field built from it is
  // for reading only.
  expect(await readSent()).toEqual({
    file_name: 'License.pdf',
    file_size: 4,
    type: 'GENERAL',
    display_name: 'Crane license',
    description: 'Cranes',
    document_type: { id: 3 },
    attributes: { category: 'Work' },
  });
});

test('several documents get what is filled in, and keep the rest', async () => {
  open([2, 3, 4]);
  await expect.element(page.getByText('all 3 documents')).toBeVisible();
  expect(field('Name').elements()).toEqual([]);
  await userEvent.fill(field('Description'), 'x');
  // Filled in and cleared again, the field counts as untouched: the payload below has no
  // description, so the stored ones aren't wiped.
  await userEvent.clear(field('Description'));
  await userEvent.fill(field('Folder'), 'Papers');
  await press('Save');
  await vi.waitFor(() => expect(onSuccessSave).toHaveBeenCalled());
  expect(await readSent()).toEqual({
    doc_ids: [2, 3, 4],
    type: 'GENERAL',
    data: { type: 'GENERAL', attributes: { directory: 'Papers' } },
  });
});

test('what doesn’t load says why, and can be tried again', async () => {
  isDown = true;
  // Stays `null` for the second attempt as well, so an answer without a list of categories must
  // not stop the form.
  categories = null;
  open([7]);
  await expect.element(page.getByText('can’t be reached')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  isDown = false;
  await press('Try again');
  await expect.element(field('Name')).toHaveValue('License');
});

test('a new document needs its file, and a type if the company says so', () => {
  // The arguments describe a new document: an empty record, neither kind of edit, no ids, a policy
  // that demands a type, and no metadata.
  const form = EditDocumentFormBuilder.buildForm(
    ...([{}, false, false, 0, { doctype_required: true }, {}] as const),
  );
  // Compared as a set, so neither the order of the errors nor a field reported twice matters.
  const wrong = new FormModel(form).validate().getErrors();
  expect(new Set(wrong.map(({ fieldName }) => fieldName))).toEqual(
    new Set(['file', 'document_type']),
  );
});
