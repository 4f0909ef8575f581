/*
 * Renders the components in a browser and uses them as a user would, by role, label and accessible
 * name. The two upload tests answer requests through `fakeService`, whose handler tells them apart
 * by method and address; the others need no service and look at the actions, links, list length
 * and field callbacks. The loader in `filePreviewSlot` is shared by all tests, so it is emptied
 * after each one.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import type { UploadedFileRecord } from '../../services/documents/uploadedFiles';
import { setUpPopupPage } from '../popups/fakePage';
import { FileUpload } from './FileUpload';
import { filePreviewSlot } from './filePreviewSlot';
import { UploadedFile } from './UploadedFile';
import { UploadedFilesContent } from './UploadedFilesContent';

setUpPopupPage();
// A loader left in the slot would add a Preview action to the documents of later tests, and turn
// their single button into a menu.
afterEach(() => {
  vi.restoreAllMocks();
  filePreviewSlot.load = undefined;
});

/**
 * The 42 is the id of the company that the first test gives the user.
 */
const IDS = '/v2/companies/42/ids';
/**
 * The content is at another host than the document itself, which is how the handlers recognize
 * requests for content. The extension is in capitals to show that its case doesn't matter.
 */
const license: UploadedFileRecord = {
  id: 5,
  display_name: 'License',
  file_name: 'license.PDF',
  file_size: 1536,
  _links: { content_rw: 'https://store.example/5', delete: `${IDS}/5` },
};
/** File inputs are hidden behind buttons, so the tests find them by their selector. */
const findInput = (index = 0) => document.querySelectorAll('input[type=file]')[index] as Element;
const order = new File(['%PDF'], 'Order 7.pdf');

// Goes through four steps in one page: a refused upload, a successful one, a refused deletion and
// a successful one.
test('a refused file says why beside the field; a later one stays until somebody deletes it', async () => {
  User.set({ company: { id: 42 } });
  // While this is set, content requests and deletions get it as their answer; once it is
  // undefined, they succeed with 204. Creating and reading the document work in either case.
  let refusal: Response | undefined = Response.json({ message: 'Up to 5 MB.' }, { status: 413 });
  const requests = fakeService(({ method, url }) => {
    const isContent = url.startsWith('https://store');
    // The body of a Response can be read only once, so each request gets its own copy.
    if ((isContent || method === 'DELETE') && refusal) return refusal.clone();
    if (isContent || method === 'DELETE') return new Response(null, { status: 204 });
    if (method === 'GET') return Response.json(license);
    return Response.json({}, { status: 201, headers: { Location: `${IDS}/5` } });
  });
  // FileUpload depends on its owner for the file, so the test needs one with state for the
  // document to appear after the upload and go away after the deletion.
  const Owner = () => {
    const [file, setFile] = useState<Parameters<typeof FileUpload>[0]['file']>();
    const payload = { id: 7, type: 'GENERAL' };
    return <FileUpload file={file} fileUploadPayload={payload} onChangeFile={setFile} />;
  };
  await render(<Owner />);
  const upload = () => userEvent.upload(findInput(), order);
  await upload();
  const button = page.getByRole('button', { name: 'Upload document' });
  await expect.element(button).toHaveAccessibleDescription('Up to 5 MB.');
  // The reason is part of the button's description, so no dialog may open for it as well.
  expect(page.getByRole('alertdialog').query()).toBeNull();

  refusal = undefined;
  await upload();
  await expect.element(page.getByRole('link', { name: 'License' })).toBeVisible();

  const dialog = page.getByRole('alertdialog');
  // Waits until the confirmation is gone, because the steps that follow check where the focus is
  // on the page behind it.
  const remove = async () => {
    await page.getByRole('button', { name: 'Delete document' }).click();
    await dialog.getByRole('button', { name: 'Delete' }).click();
    await expect.element(dialog).not.toBeInTheDocument();
  };
  refusal = Response.json({}, { status: 409 });
  await remove();
  // The dialog can close before the request is made. Without this wait, the link could be checked
  // before the service has refused anything.
  await vi.waitFor(() => expect(requests.at(-1)?.method).toBe('DELETE'));
  await expect.element(page.getByRole('link', { name: 'License' })).toHaveFocus();
  refusal = undefined;
  await remove();
  // The link that had the focus is gone together with the document, so the focus has to move to
  // the button that takes its place.
  await expect.element(button).toHaveFocus();
});

test('what its owner enters during an upload counts when the document is there', async () => {
  // Kept pending, so that the upload is still under way when the component is rendered with
  // another callback.
  const content = Promise.withResolvers<Response>();
  fakeService(({ method, url }) => {
    if (url.startsWith('https://store')) return content.promise;
    if (method === 'GET') return Response.json(license);
    return Response.json({}, { status: 201, headers: { Location: `${IDS}/5` } });
  });
  const [before, after] = [vi.fn(), vi.fn()];
  const screen = await render(<FileUpload onChangeFile={before} />);
  await userEvent.upload(findInput(), order);
  await screen.rerender(<FileUpload onChangeFile={after} />);
  content.resolve(new Response(null, { status: 204 }));
  // The result must reach the callback of the latest render, not the one from when the upload
  // began. The old callback is checked afterwards, when the upload has reported its result.
  await vi.waitFor(() => expect(after).toHaveBeenCalledWith(license));
  expect(before).not.toHaveBeenCalled();
});

const everything = { isCanEditDocument: true, isPreviewVisible: true };
const content_rw = license._links?.content_rw;
// Each row has a description, a document, props and the expected actions. A single action is a
// button with its longer name, which is why one row expects "Delete document" and the first one
// "Delete".
test.each([
  ['all', license, everything, ['Preview', 'Edit', 'Delete']],
  ['nothing but a preview', license, { ...everything, isReadOnly: true }, ['Preview']],
  ['no preview of an unknown kind', { ...license, file_name: 'a.odt' }, {}, ['Delete document']],
  [
    'no change without a right',
    { ...license, _links: { content_r: content_rw } },
    everything,
    ['Preview'],
  ],
  ['no change without any link', { ...license, _links: undefined }, everything, ['Preview']],
])('a document offers %s', async (_what, file, props, actions) => {
  // Having a loader is enough for Preview to be offered; the component it returns isn't opened in
  // this test.
  filePreviewSlot.load = async () => (preview) => <p>{JSON.stringify(preview)}</p>;
  await render(<UploadedFile file={file} {...props} />);
  const buttons = () => page.getByRole('button').elements();
  // There is one button in either case: the only action, or the one that opens the menu.
  expect(buttons()).toHaveLength(1);
  if (actions.length > 1) {
    await page.getByRole('button').click();
    const items = page.getByRole('menuitem').elements();
    expect(items.map(({ textContent }) => textContent)).toEqual(actions);
  } else {
    await expect.element(page.getByRole('button')).toHaveAccessibleName(actions[0]);
  }
});

test('a preview gets the document, its kind and where it can be downloaded', async () => {
  filePreviewSlot.load = async () => (preview) => (
    <p>{[preview.docId, preview.fileType, preview.downloadUrl].join(' ')}</p>
  );
  // Read-only leaves Preview as the single action, so it can be clicked without opening a menu
  // first.
  await render(<UploadedFile file={license} isReadOnly />);
  await page.getByRole('button', { name: 'Preview' }).click();
  await expect.element(page.getByText(`5 pdf ${content_rw}`)).toBeVisible();
});

test('a document opens only where the page allows it, and where there is one', async () => {
  // The first document has a link, the second has one but forbids its use, and the third has none.
  const documents = [
    license,
    { ...license, id: 6, display_name: 'Draft', isDownloadDisabled: true },
    { ...license, id: 7, display_name: 'Scan', _links: {} },
  ];
  // Three documents would be cut to two and "Scan" would be hidden, so the shortening is turned
  // off.
  await render(<UploadedFilesContent documents={documents} isShowMoreEnabled={false} />);
  await expect.element(page.getByText('Scan')).toBeVisible();
  const links = page.getByRole('link').elements();
  expect(links.map(({ textContent }) => textContent)).toEqual(['License']);
});

test('of many documents two are shown, and the last one may have to stay', async () => {
  // The ids differ because they are the rows' keys. The names are the same, so counting the links
  // called "License" counts the visible rows.
  const documents = [license, { ...license, id: 6 }, { ...license, id: 7 }];
  const screen = await render(<UploadedFilesContent documents={documents} />);
  const links = page.getByRole('link', { name: 'License' });
  expect(links.elements()).toHaveLength(2);
  await page.getByRole('button', { name: 'Show 1 more' }).click();
  expect(links.elements()).toHaveLength(3);
  await screen.rerender(
    <UploadedFilesContent documents={[license]} canLastDocumentBeDeleted={false} />,
  );
  await expect.element(page.getByRole('button', { name: 'Delete document' })).toBeDisabled();
  // Without documents and without the upload form, the component says that there is nothing to
  // show.
  await screen.rerender(<UploadedFilesContent />);
  await expect.element(page.getByText('There are no documents yet.')).toBeVisible();
});

test('each field of a file that is to be uploaded names what it changes, and of which file', async () => {
  const change = vi.fn();
  const remove = vi.fn();
  const replace = vi.fn();
  await render(
    <UploadedFilesContent
      isAllowUpload
      isUploadFormValid
      isDocTypeFieldVisible
      isCanEmployeeView
      documentTypes={[{ id: 3, display_name: 'Contract' }]}
      files={[{ file: order }, { file: new File([], 'Plan.pdf') }]}
      handleFilePropertyChange={change}
      handleRemoveUploadedFileClick={remove}
      handleSingleFileChange={replace}
    />,
  );
  // `nth` counts from 0, so these are the fields of the second file, and each call must report
  // position 1.
  await page.getByLabelText('Name').nth(1).fill('Plan');
  await page.getByLabelText('Type').nth(1).selectOptions('Contract');
  await page.getByLabelText('The employee can see it').nth(1).click();
  // A select reports its value as text, so the type with id 3 arrives as "3", while the checkbox
  // reports a boolean.
  expect(change.mock.calls).toEqual([
    ['Plan', 'fileDisplayName_1', 1],
    ['3', 'fileDocumentType_1', 1],
    [true, 'canEmployeeView_1', 1],
  ]);
  // Input 0 is the chooser for new files and inputs 1 and 2 belong to the two chosen files, so
  // index 2 replaces the file at position 1.
  await userEvent.upload(findInput(2), order);
  expect(replace.mock.calls[0]?.[2]).toBe(1);
  // The file's name is part of the button's name, as each chosen file has such a button.
  await page.getByRole('button', { name: 'Delete document: Plan.pdf' }).click();
  expect(remove).toHaveBeenCalledWith(1);
});
