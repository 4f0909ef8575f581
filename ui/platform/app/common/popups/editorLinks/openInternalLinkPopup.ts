import { localize } from '@tovu/i18n';
import type { linkPopups } from '../../../../components/textEditor/links/linkPopups';
import { messagePort } from '../../../../core/http/messagePort';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import '../../../../core/http/texts';

type Open = NonNullable<typeof linkPopups.showInternalLinkPopup>;

/** Opens the popup for a link to a page, and shows an error if its code can't be loaded. */
export const openInternalLinkPopup: Open = async (popup) => {
  try {
    const { showInternalLinkPopup } = await loadPart(import('./showLinkPopups'));
    showInternalLinkPopup(popup);
  } catch (error) {
    console.error(error);
    messagePort.error({ content: localize('core.connectionLost') });
  }
};
