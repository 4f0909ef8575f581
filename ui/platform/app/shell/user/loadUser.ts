import { localize } from '@tovu/i18n';
import { dropPrefetched } from '../../../core/http/prefetch';
import type { OfflineRejection } from '../../../core/http/ServerErrorHandler';
import { ERROR_KEYS } from '../../../core/UiConstants';
import { offerRetry } from '../views/featureArea';
import { UserLoader } from './UserLoader';
import '../texts';
import '../../../core/http/texts';

/** An outage has words of its own. */
function explain(error: unknown) {
  const [first] = ((error ?? {}) as Partial<OfflineRejection>).errors ?? [];
  return first?.key === ERROR_KEYS.CONNECTION_OFFLINE
    ? first.message
    : localize('core.serverError');
}

/** Loads the user and the menu, with as many tries as that takes: no page comes without them. */
export async function loadUser() {
  while (true) {
    try {
      await UserLoader.load();
      return;
    } catch (error) {
      console.error(error);
      // Another try asks for everything anew.
      dropPrefetched();
      await offerRetry(localize('core.startFailed'), { text: explain(error) });
    }
  }
}
