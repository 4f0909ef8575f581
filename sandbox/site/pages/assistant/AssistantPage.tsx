import { localize } from '@tovu/i18n';
import { AiAgentsChatPage } from '../../../../ui/platform/navixAI/components/aiAgentsChat/AiAgentsChatPage';
import './texts';

/** The assistant on a page of its own. Its messages don't appear in the panel beside other pages. */
export const AssistantPage = () => (
  <AiAgentsChatPage
    title={localize('site.assistant.title')}
    messageStoreInstanceId="site-assistant"
  />
);
