/*
 * Renders a conversation's state as a scrollable list of messages above the input field, with
 * failures and a typing indicator where they apply. It holds no chat data itself: user actions go
 * out through the callbacks, and their results come back as a new `conversation`. Its own work is
 * to scroll to the end when the user sends something, and to move the focus to the text field when
 * the control that had it disappears or is disabled.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { InlineButton } from '../../../../components/buttons/InlineButton';
import { useFollowedEnd } from '../../../../components/chat/useFollowedEnd';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { Device } from '../../../../core/shell/Device';
import { ChatInputSection } from './ChatInputSection';
import type { OutgoingContent } from './chatMessages';
import { MessagesBoard } from './MessagesBoard';
import type { ConversationState } from './SupportConversation';
import { TypingIndicatorBubble } from './TypingIndicatorBubble';
import './SupportChatView.css';
import './texts';

interface SupportChatViewProps {
  conversation: ConversationState;
  draft?: string;
  onDraftChange: (text: string) => void;
  handleSendTextMessage: (text: string) => void;
  handleSendMessage: (content: OutgoingContent) => void;
  /** Returns whether the files are being sent. */
  handleFileUpload: (files: readonly File[]) => boolean;
  /**
   * Called by the button for older messages, and again by "Try again" if loading them has failed.
   */
  handleLoadMoreMessages: () => void;
  /**
   * Takes the id of an entry in `unsent`, as `onDiscard` does, not that of a stored message.
   */
  onSendAgain: (id: string) => void;
  onDiscard: (id: string) => void;
  /** Loads the chat's conversation again after a failure. */
  onRetry: () => void;
  /** Whether the user has clicked "Try again", so that the text field gets the focus. */
  isRetried?: boolean;
}

/** The conversation with the support, and the field in which the user writes. */
export function SupportChatView({
  conversation,
  draft = '',
  onDraftChange,
  handleSendTextMessage,
  handleSendMessage,
  handleFileUpload,
  handleLoadMoreMessages,
  onSendAgain,
  onDiscard,
  onRetry,
  isRetried = false,
}: SupportChatViewProps) {
  const { messages, unsent, agentName, isOpen } = conversation;
  // The map is sorted by time, so its first key is the oldest loaded message. It changes when
  // older messages are put in front, and is undefined in an empty chat.
  const [firstId] = messages.keys();
  const { area, scrollToEnd } = useFollowedEnd(firstId);
  /** Scrolls to the end, so that users see their own message. */
  const send = useEvent((content: OutgoingContent) => {
    scrollToEnd();
    handleSendMessage(content);
  });
  const field = useRef<HTMLTextAreaElement>(null);
  /** Lets a callback focus the text field afterwards, as its button disappears. Not on touch screens. */
  const thenWrite =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      // Acts first, because the action is what removes the clicked button. Focusing on a touch
      // screen would open the keyboard over the chat.
      act(...args);
      if (!Device.touch) field.current?.focus();
    };
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the view mounts again after a retry.
  useEffect(() => {
    // After a failed first load, a retry replaces the whole view by a spinner, so the focus that
    // `thenWrite` set is lost and falls back to the body. If the user has focused something else
    // in the meantime, it is left there.
    const isFocusLost = document.activeElement === document.body;
    if (isRetried && isFocusLost && !Device.touch) field.current?.focus();
  }, []);
  const { hasMoreMessages } = conversation;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the focused button for older messages is disabled once all are loaded.
  useLayoutEffect(() => {
    // Runs as a layout effect, when the button is already disabled in the DOM but nothing has been
    // painted yet. Keyboard users would otherwise be stuck on a button that no longer reacts.
    if (area.current?.querySelector(':disabled:focus')) field.current?.focus();
  }, [hasMoreMessages]);
  const sendAgain = useEvent(thenWrite(onSendAgain));
  const discard = useEvent(thenWrite(onDiscard));
  return (
    <div className="c-support-chat-view">
      {conversation.hasFailed && (
        <Failure
          text={localize('core.agentChat.defaultErrorWithoutNameMessage')}
          onRetry={thenWrite(onRetry)}
        />
      )}
      <div ref={area} className="c-support-chat-view__content">
        <div>
          {!hasNewPanelLook() && (
            <h3 id="support-chat-title" className="c-support-chat-view__title">
              {localize('core.agentChat.supportInfoMessageName')}
            </h3>
          )}
          {conversation.hasFailedToLoadMore && (
            <Failure
              text={localize('settings.supportChat.pastChatsFailed')}
              onRetry={thenWrite(handleLoadMoreMessages)}
            />
          )}
          <MessagesBoard
            messages={messages}
            unsent={unsent}
            isViewPastChatsDisabled={!isOpen || !hasMoreMessages}
            isLoadingMore={conversation.isLoadingMore}
            loadMoreMessages={handleLoadMoreMessages}
            handleSendMessage={send}
            onSendAgain={sendAgain}
            onDiscard={discard}
          />
          {conversation.isRecovered && !messages.size && !unsent.length && (
            <p className="c-support-chat-view__invitation">
              {localize('settings.supportChat.invitation')}
            </p>
          )}
          {conversation.isAgentTyping && (
            <TypingIndicatorBubble
              label={
                agentName
                  ? localize('settings.supportChat.agentTyping', { agentName })
                  : localize('settings.supportChat.someoneTyping')
              }
            />
          )}
        </div>
      </div>
      <ChatInputSection
        fieldRef={field}
        draft={draft}
        onDraftChange={onDraftChange}
        onSubmit={(text) => {
          scrollToEnd();
          handleSendTextMessage(text);
        }}
        handleFileUpload={(files) => {
          // Keeps the scroll position if the files aren't being sent, since no new message appears
          // at the end then.
          if (handleFileUpload(files)) scrollToEnd();
        }}
        isDisabled={!isOpen}
        agentName={agentName}
      />
    </div>
  );
}

/**
 * Appears in two places that don't depend on each other: above the scrolled area if the
 * conversation couldn't be loaded, and at the top of the list if older messages couldn't.
 */
const Failure = ({ text, onRetry }: { text: string; onRetry: () => void }) => (
  <InlineMessages className="c-support-chat-view__failure">
    <InlineMessages.Error>
      {text} <InlineButton onClick={onRetry}>{localize('actions.tryAgain')}</InlineButton>
    </InlineMessages.Error>
  </InlineMessages>
);
