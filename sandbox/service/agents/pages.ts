import type { AiReplySource } from '../../../ui/platform/services/aiAgents/aiAgentRecords';

/** The event with which a card's button makes the page open another one, such as "time/timeoff". */
export const toPageEvent = (route: string) => `open-page:${route}`;

/** A link to a page with more information. */
export const linkPage = (route: string, display_name: string): AiReplySource => ({
  id: route,
  source_type: 'link',
  display_name,
  link: route,
  icon: 'icon-open-link',
});
