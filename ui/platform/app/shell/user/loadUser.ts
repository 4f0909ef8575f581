import { localize } from '@tovu/i18n';
import { dropPrefetched } from '../../../core/http/prefetch';
import type { OfflineRejection } from '../../../core/http/ServerErrorHandler';
import { ERROR_KEYS } from '../../../core/UiConstants';
import { offerRetry } from '../views/featureArea';
import { UserLoader } from './UserLoader';
import '../texts';
import '../../../core/http/texts';

/** The error's text for the user. If the client is offline, the error has its own text. */
function explain(error: unknown) {
  const [first] = ((error ?? {}) as Partial<OfflineRejection>).errors ?? [];
  return first?.key === ERROR_KEYS.CONNECTION_OFFLINE
    ? first.message
    : localize('core.serverError');
}

/** Loads the user and the menu. Lets the user retry until it succeeds, since all pages need both. */
export async function loadUser() {
  while (true) {
    try {
      await UserLoader.load();
      return;
    } catch (error) {
      console.error(error);
      // The next attempt must not use the responses that were requested ahead.
      dropPrefetched();
      await offerRetry(localize('core.startFailed'), { text: explain(error) });
    }
  }
}
