import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { onDemand } from '../../../../core/react/onDemand';
import { loadPart } from '../../../../runtime/loaders/loadPart';

const Button = onDemand(
  async () => (await loadPart(import('./WaitingPanelButton'))).WaitingPanelButton,
);

/**
 * The button that expands a collapsed panel. Its code loads as soon as there is a panel that can be
 * collapsed, since the user couldn't get back to the panel without the button.
 */
export const CollapsiblePanelButtonContainer = () =>
  useObservableValue(GlobalPanelService.hidablePanelId) !== null && <Button />;
