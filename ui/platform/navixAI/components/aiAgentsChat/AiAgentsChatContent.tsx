/*
 * Connects the hooks that load, send, poll and suggest messages with the views that show them.
 * They meet in the message store: this component reads the messages from it and derives from the
 * last ones whether an answer is awaited, a message failed or a reply is late. Typed text and
 * clicked suggestions both go through `send`, which scrolls down, attaches the hidden context once
 * and lets new suggestions come. The text field's ref belongs to the parent, and gets the focus
 * back whenever a clicked button vanishes. With the split view enabled, an answer can be read
 * beside the conversation, or instead of it if there is little room.
 */
import { localize } from '@tovu/i18n';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Button2 } from '../../../components/buttons/Button2';
import { IconButton } from '../../../components/buttons/IconButton';
import { AiLoader } from '../../../components/chat/AiLoader';
import { useFollowedEnd } from '../../../components/chat/useFollowedEnd';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { classNames } from '../../../core/dom/domUtils';
import { useResizeObserver } from '../../../core/react/hooks/useResizeObserver';
import { Device } from '../../../core/shell/Device';
import {
  AI_AGENT_TRACKING_IDS,
  AI_DEFAULT_MAX_ATTACHMENT_COUNT,
  AI_DEFAULT_MAX_FILE_SIZE,
  SUPERVISOR_AGENT_ID,
} from '../../../services/aiAgents/aiAgentConstants';
import type { AiAgent } from '../../../services/aiAgents/aiAgentRecords';
import { Feedback } from '../feedback/Feedback';
import { AiAgentsChatComposer } from './AiAgentsChatComposer';
import { useAiAgentMessageSender } from './chat/useAiAgentMessageSender';
import { useAsyncResponsePolling } from './chat/useAsyncResponsePolling';
import { useAutoSuggestions } from './chat/useAutoSuggestions';
import { useInitialMessage } from './chat/useInitialMessage';
import { useMessagesHistory } from './chat/useMessagesHistory';
import { useRecommendedSuggestions } from './chat/useRecommendedSuggestions';
import { AI_NEGATIVE_FEEDBACK_TAGS, AI_POSITIVE_FEEDBACK_TAGS } from './chatFeedbackTags';
import { AiAgentsChatMessages } from './messages/AiAgentsChatMessages';
import { resolveMessageType } from './messages/messageTypes';
import { useAiAgentMessages } from './store/useAiAgentMessages';
import { useKeptFocus } from './useKeptFocus';
import { AIAgentChatSuggestions } from './views/AIAgentChatSuggestions';
import { AiAgentChatContentFooter } from './views/AiAgentChatContentFooter';
import { AiAgentsChatDisclaimer } from './views/AiAgentsChatDisclaimer';
import { AiAgentsChatSplitScreen } from './views/AiAgentsChatSplitScreen';
import type { ReadOnlyConfig } from './views/readOnlyConfig';
import './AiAgentsChatContent.css';
import './texts';

/** Below this width, in px, a conversation and an answer beside it can't both be read. */
const SPLIT_WIDTH = 600;

interface AiAgentsChatContentProps {
  /** The agent that the user talks to. It has no id until the agents are loaded. */
  selectedAgent: AiAgent;
  welcomeMessage?: string;
  /** Questions to try, suggested while the conversation is empty. */
  exampleQuestions?: readonly string[];
  /** Sent automatically when the chat opens. */
  initialMessage?: string;
  /** Data that is sent with the chat's first message, but not shown. */
  hiddenContext: ReadonlyMap<string, unknown>;
  isFullPageModeOn: boolean;
  inputPlaceholder?: string;
  /**
   * Shows the button that opens and closes the split screen.
   */
  isEnableContextSplitView?: boolean;
  readOnlyConfig?: ReadOnlyConfig;
  /**
   * Treated like a loading history: the loader is shown, and feedback and example questions wait.
   */
  isAgentsLoading?: boolean;
  isDeletingChatHistory?: boolean;
  maxAttachmentCount?: number;
  /** The maximum size of an attached file, in MB. */
  maxFileSize?: number;
  /**
   * Used by the split screen only.
   */
  agentTitle?: string;
  /**
   * Handed down to the messages, so it should stay the same function between renders.
   */
  onClosePanel?(): void;
  /**
   * Owned by the parent, which also focuses the field when the chat opens or is back online.
   */
  textareaRef: RefObject<HTMLTextAreaElement | null>;
  isStartingNewSession?: boolean;
  isShowBackOnlineMessage?: boolean;
  /**
   * Also called without a click, when one of the user's messages fails.
   */
  onDismissBackOnlineMessage?(): void;
}

/** The chat with one agent: the messages, and the field to write new ones. */
export function AiAgentsChatContent({
  selectedAgent,
  welcomeMessage,
  exampleQuestions = [],
  initialMessage,
  hiddenContext,
  isFullPageModeOn,
  inputPlaceholder,
  isEnableContextSplitView = false,
  readOnlyConfig = {},
  isAgentsLoading = false,
  isDeletingChatHistory = false,
  maxAttachmentCount = AI_DEFAULT_MAX_ATTACHMENT_COUNT,
  maxFileSize = AI_DEFAULT_MAX_FILE_SIZE,
  agentTitle = '',
  onClosePanel,
  textareaRef,
  isStartingNewSession = false,
  isShowBackOnlineMessage,
  onDismissBackOnlineMessage,
}: AiAgentsChatContentProps) {
  const { isMessageHistoryHidden, isChatInputDisabled } = readOnlyConfig;
  // One sender serves the composer, the retry button, the suggestions and the feedback, so that
  // they share its status messages and its `canSend`.
  const sender = useAiAgentMessageSender(selectedAgent, {
    maxAttachmentCount,
    maxFileSize,
    isStartingNewSession,
  });
  const history = useMessagesHistory({ selectedAgent, isMessageHistoryHidden });
  const { state: messages, isPollingMessages: isBusy } = useAiAgentMessages();
  const isLoading = history.isLoadingMessagesHistory || isAgentsLoading;
  // Gets the hidden context directly, since an initial message is the chat's first one.
  // `useHiddenContext` therefore holds nothing back for `send` in this case.
  useInitialMessage({ selectedAgent, initialMessage, hiddenContext, isStartingNewSession });
  useAsyncResponsePolling(messages, selectedAgent, isLoading);
  const { setCanUseSuggestion } = useAutoSuggestions({ selectedAgent, isLoading });
  const { suggestions, clearSuggestions } = useRecommendedSuggestions(
    selectedAgent,
    selectedAgent.remoteId === SUPERVISOR_AGENT_ID,
  );
  // `findNewestAnswer` is defined outside the component and so stays the same function between
  // renders.
  const { area, scrollToEnd } = useFollowedEnd(messages[0]?.id, findNewestAnswer);
  const focusHandlers = useKeptFocus(textareaRef);
  const takeHiddenContext = useHiddenContext(hiddenContext, initialMessage);
  const [isSplit, setIsSplit] = useState(false);
  const content = useRef<HTMLDivElement>(null);
  // A first guess, until the element's width has been measured.
  const [isNarrow, setIsNarrow] = useState(Device.mobile);
  // At 599 px the chat is narrow, at 600 px it isn't. Mobile devices count as narrow at any width.
  useResizeObserver(content, ({ width }) => setIsNarrow(Device.mobile || width < SPLIT_WIDTH));
  // Keeps the id and not just a flag, so that dismissing one failure doesn't hide the next
  // message's.
  const [dismissedId, setDismissedId] = useState('');

  const last = messages.at(-1);
  /** Whether the last reply waits for the user's answer. Other messages can't be sent meanwhile. */
  const isAsked = last?.status === 'USER_CONFIRMING' && !last.isUnanswerable;
  // Only the user's latest message can show an error. Once a newer one is sent, an older failure
  // is no longer offered for a retry.
  const lastOfUser = messages.findLast(({ sender: by }) => by === 'user');
  const failed =
    lastOfUser?.status === 'ERROR' && lastOfUser.id !== dismissedId ? lastOfUser : undefined;

  // A message that has failed isn't late any more; its error is shown instead of the delay.
  const isDelayed = messages.some(({ isDelayed: isOut, status }) => isOut && status !== 'ERROR');
  // A boolean, so that the effect doesn't run again merely because the failed message is replaced
  // by a new object.
  const hasFailed = failed !== undefined;
  useEffect(() => {
    // After a new failure, the note that the chat is back online is no longer true.
    if (hasFailed) onDismissBackOnlineMessage?.();
  }, [hasFailed, onDismissBackOnlineMessage]);

  const send = (text: string) => {
    scrollToEnd();
    // Taking the hidden context also empties it, so it must be taken just once for each message.
    sender.handleSendMessage(text, takeHiddenContext());
    setCanUseSuggestion(true);
  };
  /** Called when a clicked button disappears, such as "Retry", so that the focus isn't lost. */
  const focusComposer = () => textareaRef.current?.focus();

  const listSuggestions = () => {
    // Example questions wait until it's certain that the conversation is empty: the history must
    // be loaded, and no initial message may be on its way.
    if (!last) return isLoading || initialMessage ? [] : exampleQuestions;
    // If the agent's own reply suggests questions, no others are needed.
    const isOwn = resolveMessageType(last) === 'clickable_suggestions';
    // Suggestions carry the key of the message they were made for. If they belong to message 'a'
    // and 'b' is now the last one, they are out of date and none are shown.
    return last.key === suggestions.key && !isOwn ? suggestions.suggestions : [];
  };

  // The button's state alone isn't enough, as `isSplit` stays true if the split view is disabled
  // meanwhile.
  const isPaneOpen = isEnableContextSplitView && isSplit;
  // In a narrow chat, the open pane takes the whole room. The conversation is then hidden but
  // stays mounted, so a text that was begun isn't lost.
  const conversation = (
    <div className="c-agents-chat__conversation-view" hidden={isPaneOpen && isNarrow}>
      {isEnableContextSplitView && (
        <div className="c-agents-chat__split-button">
          <Button2
            primary
            label={localize(isSplit ? 'navixAI.collapseSplitScreen' : 'navixAI.expandSplitScreen')}
            onClick={() => setIsSplit(!isSplit)}
          />
        </div>
      )}
      <div ref={area} className="c-agents-chat__messages">
        <div className="c-agents-chat__messages-content">
          {history.hasMoreMessages && (
            <LoadOlder
              isLoading={history.isLoadingMore}
              isDisabled={isLoading || isBusy}
              onClick={history.loadMore}
            />
          )}
          {isLoading && (
            <div className="c-agents-chat__progress-wrapper">
              <AiLoader ariaLabel={localize('navixAI.loading')} />
            </div>
          )}
          {/* Messages that are sent while the history loads are shown at once. */}
          {(!isLoading || messages.length > 0) && (
            <AiAgentsChatMessages
              isFullPageModeOn={isFullPageModeOn}
              initialMessage={initialMessage}
              welcomeMessage={welcomeMessage}
              selectedAgent={selectedAgent}
              onClosePanel={onClosePanel}
              hasHistoryLoadFailed={history.hasHistoryLoadFailed}
              isPollingMessages={isBusy}
            />
          )}
          {!isBusy && !isLoading && last?.sender === 'agent' && last.text && (
            <div className="c-agents-chat__feedback">
              <Feedback
                key={last.id}
                positiveTags={AI_POSITIVE_FEEDBACK_TAGS}
                negativeTags={AI_NEGATIVE_FEEDBACK_TAGS}
                onSend={sender.handleSendFeedback}
              />
            </div>
          )}
          <AiAgentsChatDisclaimer isChatInputDisabled={isChatInputDisabled} />
        </div>
      </div>
      <AiAgentChatContentFooter
        isShowBackOnlineMessage={isShowBackOnlineMessage}
        onDismissBackOnlineMessage={onDismissBackOnlineMessage}
        readOnlyConfig={readOnlyConfig}
        errorMessage={failed}
        handleRetryErrorMessage={() => {
          // The error's buttons disappear with the error, hence the focus moves to the text field
          // in both handlers.
          if (failed) sender.handleRetrySendMessage(failed);
          focusComposer();
        }}
        handleDismissErrorMessage={() => {
          setDismissedId(failed?.id ?? '');
          focusComposer();
        }}
        statusMessages={
          isDelayed ? [...sender.statusMessages, describeDelay()] : sender.statusMessages
        }
        renderChatSuggestions={() => (
          <AIAgentChatSuggestions
            suggestions={listSuggestions()}
            isDisabled={isBusy || isDeletingChatHistory}
            onClick={(suggestion) => {
              // Cleared before sending, so that the old questions don't linger below the
              // conversation while the new one is on its way.
              clearSuggestions();
              send(suggestion);
              focusComposer();
            }}
          />
        )}
        renderChatInput={() =>
          !isChatInputDisabled && (
            <AiAgentsChatComposer
              selectedAgent={selectedAgent}
              sender={sender}
              isFullPageModeOn={isFullPageModeOn}
              textareaRef={textareaRef}
              placeholder={isAsked ? localize('navixAI.answerFirst') : inputPlaceholder}
              isDisabled={failed !== undefined || isAsked}
              isSendDisabled={!sender.canSend}
              onSend={send}
              onSendFiles={(files) => {
                // An upload doesn't take the hidden context, which thus remains for the first text
                // message.
                scrollToEnd();
                sender.handleUploadDocuments(files);
              }}
            />
          )
        }
      />
    </div>
  );
  // The measured element holds both the conversation and the pane, so its width doesn't depend on
  // whether the pane is open beside the conversation. The focus handlers cover both as well.
  return (
    <div
      ref={content}
      className={classNames('c-agents-chat__content', isPaneOpen && !isNarrow && 'm-split-view')}
      {...focusHandlers}
    >
      {conversation}
      {isPaneOpen && (
        <AiAgentsChatSplitScreen
          agentTitle={agentTitle}
          messages={messages}
          selectedAgent={selectedAgent}
          isPanelOpen
          onClosePanel={() => setIsSplit(false)}
        />
      )}
    </div>
  );
}

/**
 * A function and not a constant, so that the text is looked up when it's shown and not when the
 * module loads. The fixed id identifies the same note across renders.
 */
const describeDelay = (): InlineMessageItem => ({
  id: 'answerDelayed',
  type: 'warning',
  message: localize('navixAI.answerDelayed'),
});

/** The first message after the user's last one. */
const findNewestAnswer = (area: HTMLElement) =>
  [...area.querySelectorAll('.c-ai-agents-chat__user-message')].at(-1)?.closest('li')
    ?.nextElementSibling;

/** The returned function returns the hidden context for the first message, and nothing for later ones. */
function useHiddenContext(hiddenContext: ReadonlyMap<string, unknown>, initialMessage?: string) {
  // A ref, as taking the context changes nothing on the screen and needs no render.
  const pending = useRef<ReadonlyMap<string, unknown>>(undefined);
  // Runs again for each new map, which makes a context that was already taken pending again. The
  // caller must therefore pass the same map while its data is equal.
  useEffect(() => {
    if (!initialMessage) pending.current = hiddenContext;
  }, [hiddenContext, initialMessage]);
  // The first call returns the map, and the next ones return undefined until another map arrives.
  return () => {
    const context = pending.current;
    pending.current = undefined;
    return context;
  };
}

interface LoadOlderProps {
  isLoading: boolean;
  /**
   * Set while messages load or an answer is awaited, when older messages can't be requested.
   */
  isDisabled: boolean;
  onClick(): void;
}

/**
 * Progress shows in the visible text and in `aria-busy`, while the title and the accessible name
 * stay the same.
 */
const LoadOlder = ({ isLoading, isDisabled, onClick }: LoadOlderProps) => (
  <div className="c-agents-chat__load-more">
    <IconButton
      rightIcon="icon-revert"
      modifiers="m-box m-small-items m-border m-small m-smallest-icon"
      title={localize('navixAI.loadPreviousConversation')}
      ariaLabel={localize('navixAI.loadPreviousConversation')}
      trackingId={AI_AGENT_TRACKING_IDS.LOAD_PREVIOUS_CONVERSATION_BUTTON_ID}
      isDisabled={isDisabled}
      aria-busy={isLoading}
      onClick={onClick}
    >
      {localize(
        isLoading ? 'navixAI.loadingPreviousConversation' : 'navixAI.loadPreviousConversation',
      )}
    </IconButton>
  </div>
);
