import { localize } from '@tovu/i18n';
import { offerRetry } from '../views/featureArea';
import { UserLoader } from './UserLoader';
import '../texts';

/** Loads the user and the menu, with as many tries as that takes: no page comes without them. */
export async function loadUser() {
  while (true) {
    try {
      await UserLoader.load();
      return;
    } catch (error) {
      console.error(error);
      await offerRetry(localize('core.startFailed'));
    }
  }
}
