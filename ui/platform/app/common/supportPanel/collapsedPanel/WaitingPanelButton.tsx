/*
 * Mounts the expand button with its checklist progress while `GlobalPanelService.isHidden` holds,
 * and renders nothing otherwise.
 */
import { GlobalPanelService } from '../../../../components/globalPanel/GlobalPanelService';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { CollapsiblePanelButtonView } from './CollapsiblePanelButtonView';

/**
 * Unmounting the view, rather than hiding it, makes its focus check and its first read of the
 * progress run afresh at each collapse.
 */
export const WaitingPanelButton = () =>
  useObservableValue(GlobalPanelService.isHidden) && <CollapsiblePanelButtonView />;
