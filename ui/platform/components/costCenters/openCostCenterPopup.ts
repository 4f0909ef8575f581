import { localize } from '@tovu/i18n';
import { messagePort } from '../../core/http/messagePort';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { BrowseOptions } from './browseCostCenters';
import '../../core/http/texts';

/** Opens the popup for browsing cost centers. Shows an error if its code can't be loaded. */
export async function openCostCenterPopup(options: BrowseOptions) {
  try {
    const { browseCostCenters } = await loadPart(import('./browseCostCenters'));
    await browseCostCenters(options);
  } catch (error) {
    console.error(error);
    messagePort.error({ content: localize('core.connectionLost') });
    options.onClose?.();
  }
}
