import { loadPart } from '../../../runtime/loaders/loadPart';
import { connectLetters } from './connectLetters';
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
