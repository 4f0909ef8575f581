import { connectLetters } from './connectLetters';
import { startTopics } from './multipleEventList/startTopics';
import { SupportPanelService } from './SupportPanelService';
import { supportPanelParts } from './supportPanelParts';
import { tabLoaders } from './tabParts';

let isStarted = false;

/** Starts the panel with all its parts, once, for those who have it. */
export function startSupportPanel() {
  if (isStarted || !SupportPanelService.isAvailable()) return;
  isStarted = true;
  supportPanelParts.loadPanel = async () => (await import('./SupportPanel')).SupportPanel;
  tabLoaders.links = async () => (await import('./helpLinks/HelpLinks')).HelpLinks;
  startTopics();
  connectLetters();
  SupportPanelService.init();
}
