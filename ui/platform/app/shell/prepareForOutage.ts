import { Device } from '../../core/shell/Device';
import { loadPart } from '../../runtime/loaders/loadPart';
import { loadModal } from './dialogs/loadModal';

/** While the user looks at the first page: gets what has to be there when the network isn't. */
export function prepareForOutage() {
  setTimeout(() => loadModal().catch(console.error), 2000);
  if (!Device.hybrid) return;
  loadPart(import('./user/UserPhotoService')).then(
    ({ UserPhotoService }) => UserPhotoService.saveUserPicture(),
    console.error,
  );
}
