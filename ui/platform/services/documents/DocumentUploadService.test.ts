/*
 * Follows documents through registration, upload, change and deletion, against a fake that plays
 * both the service and the separate server for the content. Each test sets links, the links in the
 * document's record, and store, the content server's response, then compares the log of requests
 * with the expected order. That order matters: a document is registered, its record read, and its
 * content sent to the link found there. Where a step fails, the log shows whether the new document
 * was deleted again. The spies on messagePort tell whether the user saw a message.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { DocumentUploadService } from './DocumentUploadService';
import type { UploadedFileRecord } from './uploadedFiles';

const IDS = '/ta/rest/v2/companies/42/ids';
/**
 * The encoded slash in the key has to arrive unchanged, so the log is compared with this exact
 * address.
 */
const STORE = 'https://store.example/5?key=a%2Fb';
const file = new File(['%PDF'], 'Crane license.pdf', { type: 'application/pdf' });
const request = { id: 7, type: 'GENERAL', file };

let links: UploadedFileRecord['_links'];
/** Returns the response of the server that stores the content of documents. */
let store: () => Response;
let requests: Request[];
const readLog = () =>
  requests.map(({ method, url }) => `${method} ${url.replace(location.origin, '')}`);
const showError = vi.fn();
const showWarning = vi.fn();
beforeEach(() => {
  User.set({ company: { id: 42 } });
  links = { delete: '/v2/companies/42/ids/5', content_rw: STORE };
  store = () => new Response(null, { status: 204 });
  requests = fakeService(({ method, url }) => {
    // Checked before the method, because the content is sent with POST too and would otherwise be
    // answered like a registration.
    if (url.startsWith('https://store')) return store();
    if (method === 'POST') {
      return Response.json({}, { status: 201, headers: { Location: '/v2/companies/42/ids/5' } });
    }
    return Response.json({ id: 5, file_size: 4, display_name: 'License', _links: links });
  });
  vi.spyOn(messagePort, 'error').mockImplementation(showError);
  vi.spyOn(messagePort, 'warning').mockImplementation(showWarning);
});
afterEach(() => {
  vi.restoreAllMocks();
  // These two mocks are shared by all tests here, so their calls are cleared for the counts to
  // start at zero.
  showError.mockClear();
  showWarning.mockClear();
});

test('a document is registered, then its content goes where its record says', async () => {
  const { uploadFile } = DocumentUploadService;
  // The empty description is expected to be missing from the registration, while documentType 3 is
  // sent as an object with that id.
  expect(await uploadFile({ ...request, description: '', documentType: 3 })).toMatchObject({
    success: true,
    meta: { id: 5 },
  });
  expect(readLog()).toEqual([`POST ${IDS}`, `GET ${IDS}/5`, `POST ${STORE}`]);
  const [registration, reading, content] = requests;
  expect(await registration?.json()).toEqual({
    linked_id: 7,
    file_name: 'Crane license.pdf',
    file_size: 4,
    type: 'GENERAL',
    document_type: { id: 3 },
  });
  expect(registration?.headers.get('X-User-Profile-Type')).toBe('Employee');
  expect(reading?.headers.get('X-User-Profile-Type')).toBe('Employee');
  expect(content?.headers.get('Content-Type')).toBe('application/pdf');
  expect(await content?.text()).toBe('%PDF');

  // Without content_rw, the upload falls back to content_w.
  links = { content_w: STORE };
  // Empties the array in place, since the fake keeps adding to this same one.
  requests.length = 0;
  await uploadFile({ ...request, isApplicantView: true });
  expect(readLog().at(-1)).toBe(`POST ${STORE}`);
  expect(requests[1]?.headers.get('X-User-Profile-Type')).toBe('Applicant');
  // The flag decides the profile header and is taken out of the metadata before they are sent.
  expect(await requests[0]?.json()).not.toHaveProperty('isApplicantView');
});

const refuse = (body: unknown) => () => Response.json(body, { status: 413 });

// The first three answers count as refusals, explained by the body's message, a general text or
// the service's own messages. The last three mean that the server wasn't reached; among them is a
// web page with status 200, which would otherwise pass for a successful upload.
test.each([
  ['its own message', refuse({ message: 'Too large' }), 'Too large'],
  ['no word', () => new Response('<p>No</p>', { status: 500 }), 'The service refused the file.'],
  [
    'the service’s messages',
    refuse({ user_messages: [{ severity: 'ERROR', text: 'Why' }] }),
    'Why',
  ],
  ['a page to log in to the network', () => new Response('<!DOCTYPE html>'), 'can’t be reached'],
  ['no answer', () => Response.error(), 'can’t be reached'],
  ['a gateway’s answer', () => new Response('', { status: 502 }), 'can’t be reached'],
])('content that is refused with %s takes the new record along', async (_how, answer, text) => {
  store = answer;
  const rejection = await DocumentUploadService.uploadFile({
    ...request,
    isReturnErrors: true,
  }).catch((error) => error);
  expect(rejection.errors[0].message).toContain(text);
  // The deletion is awaited before the upload rejects, so it is already the last entry in the log.
  expect(readLog().at(-1)).toBe(`DELETE ${IDS}/5`);
  expect(showError).not.toHaveBeenCalled();
  expect(showWarning).not.toHaveBeenCalled();

  // Without isReturnErrors the user gets exactly one message, as an error or a warning depending
  // on the failure.
  await expect(DocumentUploadService.uploadFile(request)).rejects.toBeTruthy();
  await vi.waitFor(() =>
    expect(showError.mock.calls.length + showWarning.mock.calls.length).toBe(1),
  );
});

test('a record that offers no place for its content doesn’t count as a success', async () => {
  // With no link for the content, sendContent throws status 403 before sending anything. There is
  // no delete link either, so the log ends after the registration and the reading of the record.
  links = {};
  await expect(DocumentUploadService.uploadFile(request)).rejects.toMatchObject({ status: 403 });
  expect(requests).toHaveLength(2);
});

test('a document whose record can’t be read is taken back, so that another try adds no second one', async () => {
  // The record and its delete link can't be read here, so the deletion has to use the Location of
  // the registration.
  requests = fakeService(({ method }) =>
    method === 'POST'
      ? new Response('{}', { status: 201, headers: { Location: '/v2/companies/42/ids/5' } })
      : Response.json({}, { status: 500 }),
  );
  const upload = DocumentUploadService.uploadFile({ ...request, isReturnErrors: true });
  await expect(upload).rejects.toBeTruthy();
  expect(readLog()).toEqual([`POST ${IDS}`, `GET ${IDS}/5`, `DELETE ${IDS}/5`]);
});

test('an answer that names no document is a refusal, and nothing else is asked for', async () => {
  // The response has no Location header, so there is no document to read or delete.
  requests = fakeService(() => new Response(''));
  const upload = DocumentUploadService.uploadFile({ ...request, isReturnErrors: true });
  await expect(upload).rejects.toMatchObject({
    errors: [{ message: expect.stringContaining('The service refused the file.') }],
  });
  expect(readLog()).toEqual([`POST ${IDS}`]);
});

// Unlike a new upload, a failed change must not delete the document, which existed before.
test('a document whose new content is refused stays', async () => {
  store = refuse({ message: 'Too large' });
  await expect(DocumentUploadService.updateFile(request, 5)).rejects.toMatchObject({ status: 413 });
  expect(readLog()).toEqual([`PUT ${IDS}/5`, `GET ${IDS}/5`, `POST ${STORE}`]);

  requests.length = 0;
  // With the file unchanged, the answer to PUT has content, so neither the check nor the upload
  // sends another request.
  const change = { ...request, isFileHasChanged: false };
  expect(await DocumentUploadService.updateFile(change, 5)).toBeUndefined();
  expect(readLog()).toEqual([`PUT ${IDS}/5`]);
});

test('where the answer to a change says nothing, the document itself tells whether it is saved', async () => {
  // The empty answer to PUT makes updateFile read the document and compare the description: Old
  // differs from New, so it rejects. The display name wasn't sent and isn't compared.
  let stored = { id: 5, display_name: 'License', description: 'Old' };
  fakeService(({ method }) => Response.json(method === 'PUT' ? {} : stored));
  const change = { ...request, description: 'New', isFileHasChanged: false, isReturnErrors: true };
  await expect(DocumentUploadService.updateFile(change, 5)).rejects.toMatchObject({
    errors: [{ message: expect.stringContaining('Something went wrong') }],
  });
  stored = { ...stored, description: 'New' };
  expect(await DocumentUploadService.updateFile(change, 5)).toBeUndefined();
});

test('documents are listed and deleted by id or by link', async () => {
  const { getUploadedDocuments, deleteFileById } = DocumentUploadService;
  await getUploadedDocuments('7&8', 'ListA');
  // The slash is encoded so that the id stays a single segment of the path.
  await deleteFileById('5/6');
  await DocumentUploadService.deleteFile('/ui/my-profile/personal/photo');
  expect(readLog()).toEqual([
    `GET ${IDS}?linked_id=7%268&type=ListA`,
    `DELETE ${IDS}/5%2F6`,
    'DELETE /ta/rest/ui/my-profile/personal/photo',
  ]);
  fakeService(() => new Response('', { status: 409 }));
  await expect(DocumentUploadService.deleteFile('/a')).rejects.toMatchObject({ status: 409 });
  await vi.waitFor(() => expect(showError).toHaveBeenCalledOnce());
  // A document that isn't found counts as deleted, since an earlier request may have deleted it.
  fakeService(() => Response.json({ errors: [{ message: 'Not there.' }] }, { status: 404 }));
  // The body must be an object for a 404 to count as deleted. The count of messages stays at one,
  // from the 409 above.
  await DocumentUploadService.deleteFile('/a');
  expect(showError).toHaveBeenCalledOnce();
});
