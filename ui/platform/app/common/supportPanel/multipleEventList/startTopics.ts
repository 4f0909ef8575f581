import { supportPanelParts } from '../supportPanelParts';
import { tabLoaders } from '../tabParts';
import { OnPageCalloutService } from './OnPageCalloutService';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';
import { RoleChangeToastService } from './RoleChangeToastService';

/** Follows what the panel's service brings, and tells of a new role. */
export function startTopics() {
  tabLoaders.topics = async () => (await import('./MultipleEventList')).MultipleEventList;
  supportPanelParts.topics = PersonalExperienceEventsService;
  supportPanelParts.callouts = OnPageCalloutService;
  supportPanelParts.roleChangeToast = RoleChangeToastService;
  PersonalExperienceEventsService.init();
  RoleChangeToastService.init();
}
