import { localize } from '@tovu/i18n';
import { messagePort } from '../../core/http/messagePort';
import { loadPart } from '../../runtime/loaders/loadPart';
import type { BrowseOptions } from './browseCostCenters';
import '../../core/http/texts';

/** Lets people browse cost centers, and says so where the code for it doesn't come. */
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
