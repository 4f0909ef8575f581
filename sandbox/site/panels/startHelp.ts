import { SupportPanelService } from '../../../ui/platform/app/common/supportPanel/SupportPanelService';
import { startSupportPanel } from '../../../ui/platform/app/common/supportPanel/startSupportPanel';
import { supportPanelParts } from '../../../ui/platform/app/common/supportPanel/supportPanelParts';

/** Starts the help panel, if it hasn't started yet. Returns what the header needs to use the panel. */
export function startHelp() {
  startSupportPanel();
  return {
    open: SupportPanelService.open,
    isAllSeen: supportPanelParts.topics?.isAllEventsSeen,
  };
}
