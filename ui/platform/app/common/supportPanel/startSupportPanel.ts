import type { PanelTab } from '../../../components/textEditor/links/panelLinks';
import { supportPanelPort } from '../../../components/textEditor/links/supportPanelPort';
import { SUPPORT_PANEL_TABS } from '../../../services/supportPanel/supportPanelRecords';
import { SupportPanelService } from './SupportPanelService';
import { supportPanelParts } from './supportPanelParts';

/** What letters call the tabs, and how each opens. */
const LETTER_TABS = {
  HELPFUL_LINKS: {
    tab: SUPPORT_PANEL_TABS.LINKS,
    open: SupportPanelService.openPanelWithHelpfulLinksTab,
  },
  MY_TOPICS: {
    tab: SUPPORT_PANEL_TABS.MULTIPLE_EVENT_LIST,
    open: SupportPanelService.openPanelWithMyTopicsTab,
  },
  LIVE_CHAT: { tab: SUPPORT_PANEL_TABS.CHAT, open: SupportPanelService.openChat },
} satisfies Record<PanelTab, unknown>;

const isLetterTab = (tab: string): tab is PanelTab => Object.hasOwn(LETTER_TABS, tab);

/** Starts the panel with all its parts, once, for those who have it. */
export function startSupportPanel() {
  if (!SupportPanelService.isAvailable() || SupportPanelService.isInit) return;
  supportPanelParts.loadPanel = async () => (await import('./SupportPanel')).SupportPanel;
  SupportPanelService.init();
  // Letters that are open follow.
  SupportPanelService.tabs.subscribe((tabs = []) =>
    supportPanelPort.next({
      isTabAvailable: (tab) => isLetterTab(tab) && tabs.includes(LETTER_TABS[tab].tab),
      openTab: (tab) => LETTER_TABS[tab].open(),
    }),
  );
}
