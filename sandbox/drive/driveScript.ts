import { driveFiles } from './files';
import { picker } from './SandboxPicker';

/** In each character one byte, as the service sends what is in a file. */
function readMedia({ fileId }: { fileId: string }) {
  const file = driveFiles.find(({ id }) => id === fileId);
  if (!file) return Promise.reject(new Error(`There is no file ${fileId}.`));
  const bytes = new TextEncoder().encode(file.content);
  return Promise.resolve({ body: String.fromCharCode(...bytes) });
}

/** Stands in for the outside service that keeps people's files: whoever asks is signed in. */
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
