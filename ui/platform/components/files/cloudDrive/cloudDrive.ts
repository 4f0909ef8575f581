/*
 * Takes a pick from start to end: loads the library, opens the picker, waits for the user and
 * turns the answer into files, a sheet or a folder. For files and sheets the caller brings the
 * token; for a folder it comes from the user's session and is returned with the folder.
 */
import type { CloudDrive } from '../cloudDriveSlot';
import type { FileChoice } from '../files';
import { getPickerLibrary, type PickerAnswer } from './driveLibrary';
import { GoogleAuthService } from './GoogleAuthService';
import { GoogleDriveFileService } from './GoogleDriveFileService';
import { GoogleDrivePickerService } from './GoogleDrivePickerService';
import { GooglePickerService } from './GooglePickerService';
import { listPicked, loadGooglePicker } from './openPicker';

export const cloudDrive: CloudDrive = {
  prepare: loadGooglePicker,

  async pickFiles({ token, isUserAuthenticatedWithGoogle }) {
    const service = isUserAuthenticatedWithGoogle ? GoogleDriveFileService : GooglePickerService;
    // `buildGooglePicker` throws while the library isn't loaded, so this must finish first.
    await service.loadGooglePicker();
    const answer = await waitForAnswer((end) => service.buildGooglePicker(token, end));
    return service.getSelectedFile(answer) as Promise<FileChoice>;
  },

  async pickFolder(searchText) {
    const session = await GoogleAuthService.getGoogleAuthenticationToken();
    if (!session) throw new Error('The user is not signed in to the cloud drive.');
    const { access_token: token } = session;
    await loadGooglePicker();
    const answer = await waitForAnswer((end) =>
      GoogleDrivePickerService.buildGoogleDrivePicker(token, end, searchText),
    );
    const folder = listPicked(answer)?.[0];
    // Undefined if the user cancelled.
    return folder && { id: folder.id, name: folder.name, token };
  },
};

/** Opens a picker for the cloud drive, and resolves once the user has picked or cancelled. */
const waitForAnswer = (build: (end: (answer: PickerAnswer) => void) => { showDialog(): void }) =>
  new Promise<PickerAnswer>((resolve) => {
    // Events before the last one are ignored; the promise stays pending until the user picks or
    // cancels.
    build((answer) => isLast(answer) && resolve(answer)).showDialog();
  });

/** Whether the picker has closed. It also calls back when it has opened. */
function isLast({ action }: PickerAnswer) {
  const { PICKED, CANCEL } = getPickerLibrary()?.Action ?? {};
  return action === PICKED || action === CANCEL;
}
