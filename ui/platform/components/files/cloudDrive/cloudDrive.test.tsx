/*
 * Tests picking files, a sheet and a folder through `cloudDrive`, against a fake of the drive's
 * library. The fake notes in `asked` how the picker is configured, and in `calls` what the client
 * is told to do. A test starts a pick, waits until a picker is built, and then plays the user by
 * calling `answer`, the callback that the tested code gave to the builder. Both records are
 * emptied before each test, which starts signed out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { fakeService } from '../../../core/http/fakeService';
import { setUpPopupPage } from '../../popups/fakePage';
import { cloudDrive } from './cloudDrive';
import type { PickerAnswer } from './driveLibrary';

const GOOGLE = 'application/vnd.google-apps';
const describeFile = (id: string, name: string, mimeType: string) => ({
  id,
  name,
  mimeType,
  url: `https://drive.example/${id}`,
  embedUrl: `https://drive.example/${id}/embed`,
});
const docs = [
  describeFile('p', 'Plan', `${GOOGLE}.document`),
  describeFile('x', 'Gone.txt', 'text/plain'),
  describeFile('k', 'Kran.txt', 'text/plain'),
];

/** The calls that configured the cloud drive's file picker. `answer` is the picker's callback. */
let asked: unknown[][];
let answer: (given: PickerAnswer) => void;
const calls = vi.fn();
let isSignedIn: boolean;

/** Records all calls. Each method returns the recorder itself, so that calls can be chained. */
function createRecorder(call: unknown[]): object {
  const recorder: object = new Proxy(() => {}, {
    // Showing the built picker reports "loaded" at once. The tested code must pass over this
    // event, or its promise would resolve before the test gives the real answer.
    get: (_target, name) =>
      name === 'build'
        ? () => ({ setVisible: () => answer({ action: 'loaded' }) })
        : (value: unknown) => {
            // The callback is kept for the test to call. Added views are left out, because each
            // view makes its own entry in `asked`.
            if (name === 'setCallback') answer = value as typeof answer;
            else if (name !== 'addView') call.push([name, value]);
            return recorder;
          },
  });
  return recorder;
}

/**
 * Called with `new`, but since it returns an object, the caller gets the recorder instead of a new
 * instance. An arrow function could not be called with `new`.
 */
function DocsView(id?: string) {
  const call = ['view', id];
  asked.push(call);
  return createRecorder(call);
}
function PickerBuilder() {
  const call = ['builder'];
  asked.push(call);
  return createRecorder(call);
}

const picker = {
  Action: { PICKED: 'picked', CANCEL: 'cancel' },
  Feature: { NAV_HIDDEN: 'nav', MULTISELECT_ENABLED: 'multi' },
  ViewId: { RECENTLY_PICKED: 'recent' },
  DocsView,
  PickerBuilder,
};

async function read({ fileId, mimeType }: { fileId: string; mimeType?: string }) {
  calls('read', fileId, mimeType);
  if (fileId === 'x') throw new Error('gone');
  // One character per byte, as the library delivers content: `\xc3\xa4` are the two UTF-8 bytes of
  // "ä". Written to a file as text rather than as bytes, they would read "Ã¤".
  return { body: 'Kr\xc3\xa4ne' };
}

setUpPopupPage();
beforeEach(() => {
  asked = [];
  isSignedIn = false;
  calls.mockClear();
  const fakeDrive = {
    load(parts: string, { callback }: { callback: () => void }) {
      // The picker exists only after its part has been loaded, so building one too early fails in
      // the tests too.
      if (parts === 'picker') Object.assign(fakeDrive, { picker });
      callback();
    },
    client: {
      init: async (settings: object) => calls('init', settings),
      load: async (...part: string[]) => calls('load', ...part),
      drive: { files: { get: read, export: read } },
    },
    auth2: {
      getAuthInstance: () => ({
        isSignedIn: { get: () => isSignedIn },
        currentUser: { get: () => ({ getAuthResponse: () => ({ access_token: 'theirs' }) }) },
      }),
    },
  };
  // The settings below lead to the fake by its global name. Their one script address holds an
  // empty script.
  Object.assign(globalThis, { fakeDrive });
  globalThis.siteSettings = {
    cloudDrive: {
      addresses: ['data:text/javascript,'],
      loader: 'fakeDrive',
      picker: 'fakeDrive.picker',
    },
  };
});
afterEach(() => {
  globalThis.siteSettings = undefined;
  vi.restoreAllMocks();
});

async function pick(given: PickerAnswer, isUserAuthenticatedWithGoogle: boolean) {
  const picked = cloudDrive.pickFiles({ token: 't', isUserAuthenticatedWithGoogle });
  // The entry in `asked` and the new `answer` are made in one synchronous run, so once the entry
  // is there, the callback is too.
  await vi.waitFor(() => expect(asked.length).toBeGreaterThan(0));
  answer(given);
  return picked;
}

test('picked files come in their order, exported where they must be; one that doesn’t come is named', async () => {
  fakeService(() => Response.json({ client_id: 'we' }));
  vi.spyOn(console, 'error').mockReturnValue();
  const files = (await pick({ action: 'picked', docs }, true)) as File[];
  // "Plan" is exported and gets its extension after a space. The file that fails between the two
  // is left out and doesn't stop the next one.
  expect(files.map(({ name }) => name)).toEqual(['Plan .docx', 'Kran.txt']);
  expect(files.map(({ type }) => type)).toEqual([
    'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
    'text/plain',
  ]);
  expect(await files[1]?.text()).toBe('Kräne');
  // The client must be initialized before the drive part is loaded, and that part before a file is
  // read. The last value is the type to export to.
  expect(calls.mock.calls.slice(0, 3)).toEqual([
    ['init', expect.objectContaining({ clientId: 'we' })],
    ['load', 'drive', 'v3'],
    ['read', 'p', files[0]?.type],
  ]);
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('Gone.txt');
});

test('a sheet stays in the drive, and is looked for in four places', async () => {
  const sheet = describeFile('s', 'Hours', `${GOOGLE}.spreadsheet`);
  expect(await pick({ action: 'picked', docs: [sheet] }, false)).toEqual({
    id: 's',
    display_name: 'Hours',
    file_size: 0,
    sheetUrl: sheet.embedUrl,
    sheetLinkUrl: sheet.url,
    _links: { content_r: sheet.url, delete: sheet.url },
  });
  const views = asked.filter(([kind]) => kind === 'view');
  expect(views.map(([, id]) => id)).toEqual([undefined, undefined, 'recent', undefined]);
  for (const view of views) expect(view).toContainEqual(['setMimeTypes', sheet.mimeType]);
});

test('a folder is looked for by its name; who isn’t signed in hears of it', async () => {
  fakeService(() => Response.json({ client_id: 'we' }));
  await expect(cloudDrive.pickFolder()).rejects.toThrow('not signed in');
  isSignedIn = true;
  const picked = cloudDrive.pickFolder('Rep');
  await vi.waitFor(() => expect(asked.length).toBeGreaterThan(0));
  const folder = describeFile('f', 'Reports', `${GOOGLE}.folder`);
  answer({ action: 'picked', docs: [folder] });
  expect(await picked).toEqual({ id: 'f', name: 'Reports', token: 'theirs' });
  // The builder comes first, because `buildPicker` creates it before the views are added.
  const [builder, ...views] = asked;
  expect(builder).toContainEqual(['setOAuthToken', 'theirs']);
  const isFiltered = (view: unknown[]) => JSON.stringify(view).includes('["setQuery","Rep"]');
  expect(views.map(isFiltered)).toEqual([true, true, false, false]);
  for (const view of views) {
    expect(view).toContainEqual(['setMimeTypes', folder.mimeType]);
    expect(view).toContainEqual(['setSelectFolderEnabled', true]);
  }

  const canceled = cloudDrive.pickFolder();
  // The first picker left five entries, a builder and four views. A sixth shows that the second
  // picker is built and that `answer` now belongs to it.
  await vi.waitFor(() => expect(asked.length).toBeGreaterThan(5));
  answer({ action: 'cancel' });
  expect(await canceled).toBeUndefined();
});

test.each([
  [true, []],
  [false, null],
])('whoever cancels gets nothing: files %s', async (hasFiles, expected) => {
  expect(await pick({ action: 'cancel' }, hasFiles)).toEqual(expected);
});
