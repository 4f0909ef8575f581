import { driveFiles } from './files';
import { picker } from './SandboxPicker';

/** Returns the file's content as the real service does: a text with one character for each byte. */
function readMedia({ fileId }: { fileId: string }) {
  const file = driveFiles.find(({ id }) => id === fileId);
  if (!file) return Promise.reject(new Error(`There is no file ${fileId}.`));
  const bytes = new TextEncoder().encode(file.content);
  return Promise.resolve({ body: String.fromCharCode(...bytes) });
}

/** Replaces the script of the external service for users' files. The user is always signed in. */
const parts = {
  client: {
    init: async () => {},
    load: async () => {},
    drive: { files: { get: readMedia, export: readMedia } },
  },
  auth2: {
    getAuthInstance: () => ({
      isSignedIn: { get: () => true },
      currentUser: { get: () => ({ getAuthResponse: () => ({ access_token: 'sandbox' }) }) },
    }),
  },
};
const sandboxDrive = {
  ...parts,
  load(names: string, { callback }: { callback: () => void }) {
    if (names.includes('picker')) Object.assign(sandboxDrive, { picker });
    setTimeout(callback);
  },
};
Object.assign(globalThis, { sandboxDrive });
