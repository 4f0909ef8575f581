import { PageLayoutState } from '@tovu/runtime';
import { useLayoutEffect } from 'react';
import { withBackButtonState } from '../../../components/buttons/withBackButtonState';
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
  /** Supplied: no page of the client has led here. */
  isDisabled?: boolean;
}

/** With content of its own a page keeps its header on phones, too. */
const drawNothing = () => null;

/**
 * The chat as a whole page, which takes the place of the site's header, too. Who has come here from no other
 * page keeps that header, since nothing else leads on.
 */
export const AiAgentsChatPage = withBackButtonState(function AiAgentsChatPage({
  title,
  messageStoreInstanceId,
  isDisabled: hasNoWayBack = false,
  ...props
}: AiAgentsChatPageProps) {
  const instanceId = messageStoreInstanceId?.trim();
  if (!instanceId) {
    throwErrorInDev(
      'AiAgentsChatPage Development Error: messageStoreInstanceId is required but not provided.',
    );
  }
  useLayoutEffect(() => {
    if (hasNoWayBack) return undefined;
    PageLayoutState.setGlobalHeaderHidden(true);
    return () => PageLayoutState.setGlobalHeaderHidden(false);
  }, [hasNoWayBack]);
  return (
    <PageLayout>
      {/* On phones the site's header names the page, as long as there is one. */}
      <PageLayout.Header
        title={title}
        isDisplayTitleOnMobile
        renderCustomContent={hasNoWayBack ? undefined : drawNothing}
      />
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
});
