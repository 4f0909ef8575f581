import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { onDemand } from '../../../../core/react/onDemand';
import { loadPart } from '../../../../runtime/loaders/loadPart';

const Button = onDemand(
  async () => (await loadPart(import('./WaitingPanelButton'))).WaitingPanelButton,
);

/**
 * Stands at the edge of the page while a panel waits there. It is loaded as soon as there is one that can
 * be put aside, since without it there would be no way back.
 */
export const CollapsiblePanelButtonContainer = () =>
  useObservableValue(GlobalPanelService.hidablePanelId) !== null && <Button />;
