import type { AiReplySource } from '../../../ui/platform/services/aiAgents/aiAgentRecords';

/** What a button in a card tells the page that shows it: to open another one, such as "time/timeoff". */
export const toPageEvent = (route: string) => `open-page:${route}`;

/** A page that tells more. */
export const linkPage = (route: string, display_name: string): AiReplySource => ({
  id: route,
  source_type: 'link',
  display_name,
  link: route,
  icon: 'icon-open-link',
});
