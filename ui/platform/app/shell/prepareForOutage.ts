import { Device } from '../../core/shell/Device';
import { loadPart } from '../../runtime/loaders/loadPart';
import { loadModal } from './dialogs/loadModal';

/** Loads what the client needs while it is offline, shortly after the first page is shown. */
export function prepareForOutage() {
  setTimeout(() => loadModal().catch(console.error), 2000);
  if (!Device.hybrid) return;
  loadPart(import('./user/UserPhotoService')).then(
    ({ UserPhotoService }) => UserPhotoService.saveUserPicture(),
    console.error,
  );
}
