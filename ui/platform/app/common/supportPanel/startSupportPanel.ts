import { loadPart } from '../../../runtime/loaders/loadPart';
import { connectLetters } from './connectLetters';
import { SupportPanelService } from './SupportPanelService';
import { startSupportChat } from './supportChat/startSupportChat';
import { supportPanelParts } from './supportPanelParts';

let isStarted = false;

/** Starts the panel with all its parts, once, for those who have it. */
export function startSupportPanel() {
  if (isStarted || !SupportPanelService.isAvailable()) return;
  isStarted = true;
  supportPanelParts.loadPanel = async () => (await loadPart(import('./SupportPanel'))).SupportPanel;
  startSupportChat();
  connectLetters();
  SupportPanelService.init();
}
