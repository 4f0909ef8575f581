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

/** Starts the support panel with all its parts, once, if the user may see it. */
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

/** The support panel's tabs, by the names that links in rich texts use. */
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

/** Makes links in rich texts open the support panel, if the current page offers the linked tab. */
function connectLetters() {
  let known = '';
  SupportPanelService.config.subscribe((config) => {
    const tabs = Object.entries(LETTER_TABS).flatMap(([name, { isAvailable }]) =>
      isAvailable(config) ? name : [],
    );
    // Rich texts can link to the support panel's tabs. An unchanged list of tabs isn't published, since all
    // visible rich texts would be rendered again.
    if (known === tabs.join()) return;
    known = tabs.join();
    supportPanelPort.next({
      isTabAvailable: (tab) => tabs.includes(tab),
      openTab: (tab) => LETTER_TABS[tab].open(),
    });
  });
}
