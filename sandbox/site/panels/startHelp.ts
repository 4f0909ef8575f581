import { SupportPanelService } from '../../../ui/platform/app/common/supportPanel/SupportPanelService';
import { startSupportPanel } from '../../../ui/platform/app/common/supportPanel/startSupportPanel';
import { supportPanelParts } from '../../../ui/platform/app/common/supportPanel/supportPanelParts';

/** What the header needs of the help panel, which starts with it unless it has done so. */
export function startHelp() {
  startSupportPanel();
  return {
    open: SupportPanelService.open,
    isAllSeen: supportPanelParts.topics?.isAllEventsSeen,
  };
}
