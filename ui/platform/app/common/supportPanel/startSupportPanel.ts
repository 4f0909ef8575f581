import { connectLetters } from './connectLetters';
import { OnPageCalloutService } from './multipleEventList/OnPageCalloutService';
import { PersonalExperienceEventsService } from './multipleEventList/PersonalExperienceEventsService';
import { RoleChangeToastService } from './multipleEventList/RoleChangeToastService';
import { SupportPanelService } from './SupportPanelService';
import { supportPanelParts } from './supportPanelParts';
import { tabLoaders } from './tabParts';

let isStarted = false;

/** Starts the panel with all its parts, once, for those who have it. */
export function startSupportPanel() {
  if (isStarted || !SupportPanelService.isAvailable()) return;
  isStarted = true;
  supportPanelParts.loadPanel = async () => (await import('./SupportPanel')).SupportPanel;
  tabLoaders.topics = async () =>
    (await import('./multipleEventList/MultipleEventList')).MultipleEventList;
  tabLoaders.links = async () => (await import('./helpLinks/HelpLinks')).HelpLinks;
  supportPanelParts.topics = PersonalExperienceEventsService;
  supportPanelParts.callouts = OnPageCalloutService;
  supportPanelParts.roleChangeToast = RoleChangeToastService;
  connectLetters();
  SupportPanelService.init();
  PersonalExperienceEventsService.init();
  RoleChangeToastService.init();
}
