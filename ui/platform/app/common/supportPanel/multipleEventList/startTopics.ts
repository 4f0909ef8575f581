import { supportPanelParts } from '../supportPanelParts';
import { tabLoaders } from '../tabParts';
import { OnPageCalloutService } from './OnPageCalloutService';
import { PersonalExperienceEventsService } from './PersonalExperienceEventsService';
import { RoleChangeToastService } from './RoleChangeToastService';

/**
 * Adds help topics and hints about pages to the support panel. A toast announces if the user was given
 * another role at work, for which there is other help.
 */
export function startTopics() {
  tabLoaders.topics = async () => (await import('./MultipleEventList')).MultipleEventList;
  supportPanelParts.topics = PersonalExperienceEventsService;
  supportPanelParts.callouts = OnPageCalloutService;
  supportPanelParts.roleChangeToast = RoleChangeToastService;
  PersonalExperienceEventsService.init();
  RoleChangeToastService.init();
}
