/*
 * Connects the support chat's service to the view that shows it. Mounting calls the service's
 * `show`, which loads the conversation and counts this chat as rendered until the effect's cleanup
 * runs. The inner component then follows the conversation's state and hands the view callbacks
 * from both the service and the conversation.
 */
import { useStore } from '@nanostores/react';
import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { Spinner } from '../../../../components/display/Spinner';
import { sendFiles } from './attachments';
import type { SupportChatService } from './SupportChatService';
import { SupportChatView } from './SupportChatView';
import type { SupportConversation } from './SupportConversation';
import './texts';

interface SupportChatContainerProps {
  /** Holds the conversation, which continues while the chat isn't rendered. */
  service: SupportChatService;
}

export function SupportChatContainer({ service }: SupportChatContainerProps) {
  const conversation = useStore(service.$conversation);
  useEffect(() => service.show(), [service]);
  return (
    conversation && (
      <Conversation key={conversation.threadId} service={service} conversation={conversation} />
    )
  );
}

interface ConversationProps extends SupportChatContainerProps {
  conversation: SupportConversation;
}

function Conversation({ service, conversation }: ConversationProps) {
  const state = useStore(conversation.$state);
  const [isRetried, setIsRetried] = useState(false);
  // True until the first load has succeeded or failed. A retry clears `hasFailed`, so after a
  // failed first load the spinner replaces the view, which mounts anew once loading ends.
  // `isRetried` is therefore kept here, where it outlasts the view.
  if (!state.isRecovered && !state.hasFailed) {
    return <Spinner ariaLabel={localize('core.loading')} />;
  }
  return (
    <SupportChatView
      conversation={state}
      draft={service.draft}
      onDraftChange={service.setDraft}
      handleSendTextMessage={service.sendTextMessage}
      handleSendMessage={service.sendMessage}
      handleFileUpload={(files) => sendFiles(files, service.sendAttachments)}
      handleLoadMoreMessages={conversation.loadMoreMessages}
      onSendAgain={conversation.sendAgain}
      onDiscard={conversation.discard}
      isRetried={isRetried}
      onRetry={() => {
        setIsRetried(true);
        conversation.load();
      }}
    />
  );
}
