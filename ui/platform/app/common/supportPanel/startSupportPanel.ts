import type { PanelTab } from '../../../components/textEditor/links/panelLinks';
import { supportPanelPort } from '../../../components/textEditor/links/supportPanelPort';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { SupportPanelConfig } from '../../../services/supportPanel/supportPanelRecords';
import { startTopics } from './multipleEventList/startTopics';
import { SupportPanelService } from './SupportPanelService';
import { startSupportChat } from './supportChat/startSupportChat';
import { supportPanelParts } from './supportPanelParts';
import { tabLoaders } from './tabParts';

let isStarted = false;

/** Starts the panel with all its parts, once, for those who have it. */
export function startSupportPanel() {
  if (isStarted || !SupportPanelService.isAvailable()) return;
  isStarted = true;
  supportPanelParts.loadPanel = async () => (await loadPart(import('./SupportPanel'))).SupportPanel;
  tabLoaders.links = async () => (await loadPart(import('./helpLinks/HelpLinks'))).HelpLinks;
  startTopics();
  startSupportChat();
  connectLetters();
  SupportPanelService.init();
}

interface LetterTab {
  isAvailable: (config: SupportPanelConfig | undefined) => boolean;
  open: () => void;
}

/** The panel's tabs as letters name them. */
const LETTER_TABS: Record<PanelTab, LetterTab> = {
  HELPFUL_LINKS: {
    isAvailable: SupportPanelService.isHelpLinksAvailable,
    open: SupportPanelService.openPanelWithHelpfulLinksTab,
  },
  MY_TOPICS: {
    isAvailable: SupportPanelService.isMyTopicsAvailable,
    open: SupportPanelService.openPanelWithMyTopicsTab,
  },
  LIVE_CHAT: { isAvailable: (config) => Boolean(config?.chat), open: SupportPanelService.openChat },
};

/** Links to the panel in letters lead there from now on, as far as the page offers what they name. */
function connectLetters() {
  let known = '';
  SupportPanelService.config.subscribe((config) => {
    const tabs = Object.entries(LETTER_TABS).flatMap(([name, { isAvailable }]) =>
      isAvailable(config) ? name : [],
    );
    // Letters that are open are gone through anew.
    if (known === tabs.join()) return;
    known = tabs.join();
    supportPanelPort.next({
      isTabAvailable: (tab) => tabs.includes(tab),
      openTab: (tab) => LETTER_TABS[tab].open(),
    });
  });
}
