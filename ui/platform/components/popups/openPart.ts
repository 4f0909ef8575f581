import { localize } from '@tovu/i18n';
import { messagePort } from '../../core/http/messagePort';
import { loadPart } from '../../runtime/loaders/loadPart';
import '../../core/http/texts';

/** Opens a popup whose code is loaded on demand, or shows an error if loading fails. */
export async function openPart<Part>(part: Promise<Part>, open: (part: Part) => void) {
  const loaded = await loadPart(part).catch((error: unknown) => {
    console.error(error);
    messagePort.error({ content: localize('core.connectionLost') });
  });
  if (loaded) open(loaded);
}
