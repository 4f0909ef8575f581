import { PageLayoutState } from '@tovu/runtime';
import { useLayoutEffect } from 'react';
import { PageLayout } from '../../../components/pageLayout/PageLayout';
import { throwErrorInDev } from '../../../core/errors/debugUtils';
import { AiAgentsChatContainer, type AiAgentsChatContainerProps } from './AiAgentsChatContainer';
import { ChatInstance } from './ChatInstance';
import './AiAgentsChatPage.css';

interface AiAgentsChatPageProps
  extends Pick<
    AiAgentsChatContainerProps,
    'initialChatState' | 'inputPlaceholder' | 'readOnlyConfig'
  > {
  title: string;
  messageStoreInstanceId: string;
}

/** The chat as a whole page, which takes the place of the site's header, too. */
export function AiAgentsChatPage({
  title,
  messageStoreInstanceId,
  ...props
}: AiAgentsChatPageProps) {
  const instanceId = messageStoreInstanceId?.trim();
  if (!instanceId) {
    throwErrorInDev(
      'AiAgentsChatPage Development Error: messageStoreInstanceId is required but not provided.',
    );
  }
  useLayoutEffect(() => {
    PageLayoutState.setGlobalHeaderHidden(true);
    return () => PageLayoutState.setGlobalHeaderHidden(false);
  }, []);
  return (
    <PageLayout>
      {/* With content of its own it is drawn on phones as well, where the site's header would name the page. */}
      <PageLayout.Header title={title} isDisplayTitleOnMobile renderCustomContent={() => null} />
      <PageLayout.Content paddings={PageLayout.PADDINGS.NO}>
        <div className="c-ai-agents-chat-page">
          <ChatInstance id={instanceId || 'AiAgentsChatPage'}>
            <div className="c-ai-agents-chat-page__content">
              <AiAgentsChatContainer {...props} isInlineMode />
            </div>
          </ChatInstance>
        </div>
      </PageLayout.Content>
    </PageLayout>
  );
}
