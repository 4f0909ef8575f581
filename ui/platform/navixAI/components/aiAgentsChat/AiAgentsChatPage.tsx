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
  /** Set by `withBackButtonState`: whether there is no page to go back to. */
  isDisabled?: boolean;
}

/** Empty custom content, without which phones wouldn't show the page's header. */
const renderNothing = () => null;

/**
 * The chat as a whole page, which also hides the site's header. If there is no page to go back to, that
 * header stays, since the user couldn't leave otherwise.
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
      {/* On phones, the site's header shows the page's title, unless that header is hidden. */}
      <PageLayout.Header
        title={title}
        isDisplayTitleOnMobile
        renderCustomContent={hasNoWayBack ? undefined : renderNothing}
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
