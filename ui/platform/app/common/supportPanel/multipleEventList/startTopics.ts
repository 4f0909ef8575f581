import { supportPanelParts } from '../supportPanelParts';
import { tabLoaders } from '../tabParts';
import { OnPageCalloutService } from './OnPageCalloutService';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';
import { RoleChangeToastService } from './RoleChangeToastService';

/** Connects help topics and callouts to the support panel, and shows a toast about a new role. */
export function startTopics() {
  tabLoaders.topics = async () => (await import('./MultipleEventList')).MultipleEventList;
  supportPanelParts.topics = PersonalExperienceEventsService;
  supportPanelParts.callouts = OnPageCalloutService;
  supportPanelParts.roleChangeToast = RoleChangeToastService;
  PersonalExperienceEventsService.init();
  RoleChangeToastService.init();
}
