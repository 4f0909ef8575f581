import { localize } from '@tovu/i18n';
import { AiAgentsChatPage } from '../../../../ui/platform/navixAI/components/aiAgentsChat/AiAgentsChatPage';
import './texts';

/** The assistant with all the room there is. What is asked here isn't shown in the panel beside a page. */
export const AssistantPage = () => (
  <AiAgentsChatPage
    title={localize('site.assistant.title')}
    messageStoreInstanceId="site-assistant"
  />
);
