import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { CollapsiblePanelButtonView } from './CollapsiblePanelButtonView';

/** Stands at the edge of the page while a panel waits there. */
export const CollapsiblePanelButtonContainer = () =>
  useObservableValue(GlobalPanelService.isHidden) && <CollapsiblePanelButtonView />;
