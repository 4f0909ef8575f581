/*
 * Exercises the popup that lists, uploads, deletes and picks supporting documents, together with
 * the sorting and the extension check. The popup tests run against the in-memory store from
 * `createStore`, whose three functions work on one shared array, so a record pushed into `stored`
 * shows up at the popup's next load. Tests that need to see the popup close, or that hand it odd
 * records, open it through `ViewPopupService`; the others render it directly. Steps follow a fixed
 * pattern: wait until the first list is visible, choose files, then save or delete.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { listPopups, setUpPopupPage } from '../../../../components/popups/fakePage';
import { PopupService } from '../../../../components/popups/PopupService';
import { ViewPopupService } from '../../../../components/popups/ViewPopupService';
import { Session } from '../../../../core/session/Session';
import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';
import { SupportingDocumentsPopup } from './SupportingDocumentsPopup';
import type { SupportingDocumentRequest } from './SupportingDocumentsProps';
import { sortDocuments } from './sortDocuments';
import { validateFileExtension } from './validateFileExtension';

setUpPopupPage();
// Several tests spy on `window.confirm`, `Session` or `console`; restoring here keeps a spy from
// reaching into the next test.
afterEach(() => void vi.restoreAllMocks());

const record = (id: number, display_name: string, file_date?: string): UploadedFileRecord => ({
  id,
  display_name,
  file_date,
  file_size: 1,
  _links: { delete: `/${id}` },
});

// The rows fix the rules: case is ignored, an empty list accepts everything, and `html` is refused
// even where it is listed. A name without a dot counts as its own extension, so `README` matches
// `readme`.
test.each([
  ['report.PDF', ['pdf'], true],
  ['report.doc', ['pdf'], false],
  ['page.html', ['html'], false],
  ['README', ['readme'], true],
  ['anything.odt', [], true],
])('"%s" where %j are accepted: %s', (name, accepted, isValid) => {
  expect(validateFileExtension({ name }, accepted).isExtensionValid).toBe(isValid);
});

test('the newest documents come first, then doc2 before doc10', () => {
  const documents = [
    record(1, 'doc10', '2027-01-02'),
    record(2, 'Doc2', '2027-01-02'),
    record(3, 'old', '2026-01-02'),
    record(4, 'new', '2027-01-03T10:00:00Z'),
    record(5, 'undated'),
  ];
  // Document 4 has the latest day. Documents 2 and 1 share a day, so the name decides: case is
  // ignored and digits compare as numbers, which puts 2 before 10. Document 3 is a year older, and
  // 5 comes last for want of a date.
  expect(sortDocuments(documents).map(({ id }) => id)).toEqual([4, 2, 1, 3, 5]);
});

/** Simulates the storage of documents. It refuses the files whose names are in `refused`. */
function createStore() {
  const stored = [record(1, 'License')];
  // Holds file names, not ids. A test can empty it later to let a second attempt succeed.
  const refused = new Set<string>();
  return {
    stored,
    refused,
    props: {
      objectType: 'GENERAL',
      objectId: 7,
      isAllowUpload: true,
      isDocTypeFieldVisible: false,
      // Hands out a copy, so a list that has been loaded doesn't change when a test or an upload
      // alters `stored`; the popup has to load again to see it.
      getDocuments: async () => ({ documents: [...stored], canCreate: true }),
      onFileUpload: vi.fn(async ({ file }: SupportingDocumentRequest) => {
        // Throws before the push, so a refused file leaves no trace in the store. An accepted one
        // gets the next id by count: the first upload after `License` gets 2.
        if (refused.has(file.name)) throw new Error('No');
        stored.push(record(stored.length + 1, file.name));
      }),
      deleteDocument: async (id: number) => {
        stored.splice(
          stored.findIndex((document) => document.id === id),
          1,
        );
      },
    },
  };
}
/**
 * Puts all the names into the first file input on the page in a single choice. Calling it twice
 * therefore tests a choice that is added to an earlier one.
 */
const choose = (...names: string[]) =>
  userEvent.upload(
    document.querySelector('input[type=file]') as Element,
    names.map((name) => new File(['x'], name)),
  );
const button = (name: string) => page.getByRole('button', { name, exact: true });

test('documents of which the service says less than usual are listed with the others', async () => {
  // A record with all the parts filled in. The variants below are made from its keys, so a part
  // added here is tested too.
  const whole = {
    ...record(1, 'License', '2027-01-02'),
    file_name: 'license.pdf',
    type: 'GENERAL',
    document_type: { id: 1, display_name: 'ID' },
    created_by: { display_name: 'Ann' },
    created_at: '2027-01-02T10:00:00Z',
    expires_on: '2028-01-02',
  };
  // Makes two variants for each of the 11 keys, one with `undefined` and one with `null`, 22 in
  // all. The ids are 2 and 3 for the first key, 12 and 13 for the second, and so on, which never
  // meets the 1 of `whole`. `[part]` stands last so that it also overrides `id` and
  // `display_name`.
  const odd = Object.keys(whole).flatMap((part, index) =>
    [undefined, null].map((nothing, place) => ({
      ...whole,
      id: 10 * index + place + 2,
      display_name: `Without ${part}`,
      [part]: nothing,
    })),
  );
  // The leading `null` stands for an entry that is no record at all.
  const documents = [null, ...odd, whole] as UploadedFileRecord[];
  ViewPopupService.showPopup({
    componentElement: (
      <SupportingDocumentsPopup
        {...createStore().props}
        getDocuments={async () => ({ documents })}
      />
    ),
  });
  await expect.element(page.getByText('License')).toBeVisible();
  await expect.element(page.getByText('Without _links').first()).toBeVisible();
  // The 22 variants and `whole` make 23 rows; the `null` entry gets none.
  expect(document.querySelectorAll('.uploaded-file-container')).toHaveLength(odd.length + 1);
});

test('what could not be uploaded stays, with what is said about it', async () => {
  const { props, refused } = createStore();
  refused.add('Map.pdf');
  const hearClose = vi.fn();
  ViewPopupService.showPopup({
    onAfterClose: hearClose,
    componentElement: (
      <SupportingDocumentsPopup {...props} isShowDescription defaultDocumentType={4} />
    ),
  });
  await expect.element(page.getByText('License')).toBeVisible();
  await choose('Plan.pdf', 'Map.pdf');
  // The second description field belongs to `Map.pdf`, the file that is about to be refused.
  await page.getByLabelText('Description').nth(1).fill('Of the quay');
  await button('Save').click();
  await expect.element(page.getByText('Map.pdf: The service refused the file')).toBeVisible();
  await expect.element(page.getByText('The other files were uploaded.')).toBeVisible();
  // No `nth` is needed now: `Plan.pdf` has left the form, and the fields of the refused file are
  // the ones that remain.
  await expect.element(page.getByLabelText('Description')).toHaveValue('Of the quay');
  expect(props.onFileUpload.mock.calls.map(([{ id, file }]) => [id, file.name])).toEqual([
    [7, 'Plan.pdf'],
    [7, 'Map.pdf'],
  ]);

  // Answering the question with no keeps the popup open, with the refused file still in it, for
  // the second attempt below.
  const ask = vi.spyOn(window, 'confirm').mockReturnValue(false);
  await button('Cancel').click();
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  refused.clear();
  await button('Save').click();
  await vi.waitFor(() => expect(listPopups()).toEqual([]));
  // The last call is the repeated upload of `Map.pdf`. It carries the description typed before the
  // refusal and the type from `defaultDocumentType`.
  expect(props.onFileUpload.mock.lastCall?.[0]).toMatchObject({
    description: 'Of the quay',
    documentType: 4,
  });
  // The store holds three documents by now: `License`, `Plan.pdf` and `Map.pdf`.
  expect(hearClose).toHaveBeenCalledWith(expect.objectContaining({ data: 3 }));
});

test('where the session has ended, no file was refused', async () => {
  vi.spyOn(Session, 'isEnded').mockReturnValue(true);
  const { props } = createStore();
  // Replaces the store's own upload function, so nothing is stored. With the session over, the
  // message has to speak of signing in and not of a refused file.
  props.onFileUpload.mockRejectedValue({ isHttpRequestAborted: true });
  await render(<SupportingDocumentsPopup {...props} />);
  await expect.element(page.getByText('License')).toBeVisible();
  await choose('Plan.pdf');
  await button('Save').click();
  await expect.element(page.getByText('Plan.pdf: You’re signed out')).toBeVisible();
});

test('only as many files go as may, and none of a wrong kind', async () => {
  const { props } = createStore();
  await render(
    <SupportingDocumentsPopup
      {...props}
      maxNumFilesAllowed={3}
      customAcceptedExtensions={['pdf']}
    />,
  );
  await expect.element(page.getByText('up to 3 files')).toBeVisible();
  await choose('1.pdf');
  // One choice mixes a wrong extension with accepted files, so both messages have to appear side
  // by side.
  await choose('2.exe', '3.pdf', '4.pdf');
  await expect.element(page.getByText('File 2.exe can’t be uploaded')).toBeVisible();
  await expect.element(page.getByText('Only 3 files can be uploaded at once')).toBeVisible();
  await expect.element(page.getByRole('heading', { name: 'File 2' })).toBeVisible();
  // `elements()` reads the page at once without waiting. It has to follow the awaited checks,
  // which make sure that the second choice has been handled.
  expect(page.getByRole('heading', { name: 'File 3' }).elements()).toEqual([]);
});

test('all lists on the page lose a deleted document; ticks stay where they are', async () => {
  // Both popups get the same `props` and so share one store; a deletion in the first has to reach
  // the second.
  const { props, stored } = createStore();
  stored.push(record(2, 'Contract'));
  const attach = vi.fn();
  await render(
    <>
      <SupportingDocumentsPopup {...props} />
      <SupportingDocumentsPopup {...props} onFileSelect={attach} />
    </>,
  );
  await page.getByRole('checkbox', { name: 'License' }).click();
  // Neither document has a date, so the names decide and `Contract` stands first. Its button in
  // the first list is the one clicked.
  await page.getByRole('button', { name: 'Delete document' }).first().click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await vi.waitFor(() => expect(page.getByText('Contract').elements()).toEqual([]));
  await button('Attach').click();
  // `License` moved from the second row to the first, yet its tick stayed with it and didn't go by
  // position.
  expect(attach).toHaveBeenCalledWith([expect.objectContaining({ id: 1 })]);
});

test('a document whose deletion got no answer is gone if the service has deleted it', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { props, stored } = createStore();
  const count = vi.fn();
  // Removes the document and then fails, like a service that did the work but whose answer got
  // lost. The popup can learn the truth only by loading the list again.
  const lose = async () => {
    stored.pop();
    throw new Error('No answer');
  };
  await render(<SupportingDocumentsPopup {...props} deleteDocument={lose} updateCounter={count} />);
  await page.getByRole('button', { name: 'Delete document' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect.element(page.getByText('License')).not.toBeInTheDocument();
  // The counter hears once, with the 0 documents that are left.
  expect(count.mock.calls).toEqual([[0]]);
});

test('documents that did not come are no empty list', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { props } = createStore();
  // Just the first call fails; later calls fall through to the store. The empty `errors` means
  // that the message has to do without any words from the service.
  const getDocuments = vi.fn(props.getDocuments).mockRejectedValueOnce({ errors: [] });
  await render(<SupportingDocumentsPopup {...props} getDocuments={getDocuments} />);
  await expect.element(page.getByText('The documents couldn’t be loaded')).toBeVisible();
  await button('Try again').click();
  await expect.element(page.getByText('License')).toBeVisible();
});

test('who has to prove who they are goes on only with enough documents', async () => {
  const { props, stored } = createStore();
  const goOn = vi.fn();
  await render(
    <SupportingDocumentsPopup {...props} isI9Required listType="ListBC" onNext={goOn} />,
  );
  await expect.element(page.getByText('License')).toBeVisible();
  await button('Attach').click();
  await expect.element(page.getByText('lists B and C are still missing')).toBeVisible();
  expect(goOn).not.toHaveBeenCalled();
  // Goes straight into the store, past the popup. It becomes visible because the upload below
  // makes the popup load its list again.
  stored.push(record(2, 'Passport'));
  await choose('Birth.pdf');
  await button('Save').click();
  await expect.element(page.getByText('Passport')).toBeVisible();
  await button('Attach').click();
  expect(goOn).toHaveBeenCalledOnce();
  // Closes whatever the steps above opened through the service; the popup under test was rendered
  // directly.
  PopupService.closeAll();
});
