import type { CloudDrive } from '../cloudDriveSlot';
import type { FileChoice } from '../files';
import { getPickerLibrary, type PickerAnswer } from './driveLibrary';
import { GoogleDriveFileService } from './GoogleDriveFileService';
import { GooglePickerService } from './GooglePickerService';
import { loadGooglePicker } from './openPicker';

export const cloudDrive: CloudDrive = {
  prepare: loadGooglePicker,

  async pickFiles({ token, isUserAuthenticatedWithGoogle }) {
    const service = isUserAuthenticatedWithGoogle ? GoogleDriveFileService : GooglePickerService;
    await service.loadGooglePicker();
    const answer = await new Promise<PickerAnswer>((resolve) => {
      const end = (given: PickerAnswer) => isLast(given) && resolve(given);
      service.buildGooglePicker(token, end).showDialog();
    });
    return service.getSelectedFile(answer) as Promise<FileChoice>;
  },
};

/** The picker also tells that it has opened. */
function isLast({ action }: PickerAnswer) {
  const { PICKED, CANCEL } = getPickerLibrary()?.Action ?? {};
  return action === PICKED || action === CANCEL;
}
