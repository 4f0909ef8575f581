/*
 * Loads the agents, chooses what the user sees, and holds what outlives the view of a single
 * agent: the text field's ref, the attachment limits, the hidden context and the full-page mode.
 * While the agents load, the chat is already rendered and shows the loading itself. If loading
 * fails or yields no agent, an error with a retry button takes its place, and while the history is
 * deleted, a progress note does. Switching to another agent changes the key of the content, so
 * React builds it anew. Inline, this body stands alone; otherwise a panel wrapper adds the
 * controls around it.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { AiLoader } from '../../../components/chat/AiLoader';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { IllustrativeIcon } from '../../../components/icons/IllustrativeIcon';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import { useFocusAfterWork } from '../../../core/react/hooks/useFocusAfterWork';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { Device } from '../../../core/shell/Device';
import { DirtyScopeContext } from '../../../core/unsavedChanges/DirtyScopeContext';
import type { DirtyScope } from '../../../core/unsavedChanges/DirtyStateService';
import { getMaxAttachmentCount, getMaxFileSize } from '../../../services/aiAgents/AiAgentsService';
import {
  AI_AGENT_TRACKING_IDS,
  AI_AGENTS_CHAT_PANEL_ID,
  AI_DEFAULT_MAX_ATTACHMENT_COUNT,
  AI_DEFAULT_MAX_FILE_SIZE,
} from '../../../services/aiAgents/aiAgentConstants';
import { reportToDevelopers } from '../../../services/aiAgents/aiAgentErrors';
import type { AiAgent, AiAgentMessage } from '../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatContent } from './AiAgentsChatContent';
import { useDeleteChatHistory } from './chat/useDeleteChatHistory';
import type { InitialChatState } from './initialChatState';
import { useAiAgentMessages } from './store/useAiAgentMessages';
import { describeFailure, useAgents } from './useAgents';
import { AiAgentsChatPanelWrapper } from './views/AiAgentsChatPanelWrapper';
import type { ReadOnlyConfig } from './views/readOnlyConfig';
import './AiAgentsChatContainer.css';
import './texts';

export interface AiAgentsChatContainerProps {
  title?: string;
  /**
   * The panel that `close` closes. It has no effect in inline mode.
   */
  panelId?: string;
  /**
   * Not used while the supervisor is selected, which gets the general placeholder instead.
   */
  inputPlaceholder?: string;
  initialChatState?: InitialChatState;
  readOnlyConfig?: ReadOnlyConfig;
  /** Whether the chat stands within a page, and not in a panel of its own. */
  isInlineMode?: boolean;
  /**
   * Takes effect in inline mode only.
   */
  isEnableContextSplitView?: boolean;
  agentTitle?: string;
  /**
   * Called in inline mode too, where there is no panel to close.
   */
  onClose?(): void;
}

/** For fields in a chat's replies: their entries are stored, so no page warns of unsaved changes. */
const KEPT: DirtyScope = { plugins: new Set() };
/**
 * Defined outside the component, so that the store hook gets the same function on each render.
 */
const hasAny = (messages: readonly AiAgentMessage[]) => messages.length > 0;

/** Loads the agents that the user can talk to, and shows the chat. */
export function AiAgentsChatContainer({
  title,
  panelId = AI_AGENTS_CHAT_PANEL_ID,
  inputPlaceholder = localize('core.searchOrAskAnything'),
  initialChatState = {},
  readOnlyConfig,
  isInlineMode = false,
  isEnableContextSplitView = false,
  agentTitle,
  onClose,
}: AiAgentsChatContainerProps) {
  const { agent: initialAgent, message, isStartingNewSession } = initialChatState;
  // `choice` keeps the functions that change the selection, `loadAgents` and `selectAgent`.
  const { agents, selectedAgent, isSupervisor, isLoading, hasFailed, ...choice } =
    useAgents(initialAgent);
  // The supervisor is greeted with the texts of the agent that the chat was opened for. There may
  // be no such agent, hence the optional access below.
  const greeter = isSupervisor ? initialAgent : selectedAgent;
  const [isFullPageModeOn, setIsFullPageModeOn] = useState(isInlineMode);
  const textarea = useRef<HTMLTextAreaElement>(null);
  // Loading can succeed without yielding an agent. The selected agent then has no `remoteId`,
  // which counts as unavailable, too.
  const isThere = !isLoading && !hasFailed && Boolean(selectedAgent.remoteId);
  const backOnline = useBackOnline(isThere, () => textarea.current?.focus());
  const limits = useLimits();
  const hiddenContext = useChatContext(initialChatState, isSupervisor);
  const { state: hasMessages } = useAiAgentMessages(hasAny);
  const { isDeletingChatHistory, handleDeleteChatHistory } = useDeleteChatHistory({
    selectedAgent,
  });
  // Used as the content's key. A new number discards the old view with its state, such as a
  // dismissed error or an open split screen.
  const conversation = useConversationNumber(selectedAgent);
  useFirstFocus(textarea);
  // Restores the focus after the history is deleted, since this disables the clicked button.
  const chat = useFocusAfterWork<HTMLDivElement>(isDeletingChatHistory);

  /** Stays the same function. Otherwise, all messages would be rendered again with the container. */
  const close = useEvent(() => {
    if (!isInlineMode) GlobalPanel.close(panelId);
    onClose?.();
  });
  const renderBody = () => {
    // Loading is left out here, since a first load or a retry shows the chat with its own loader
    // and not an error.
    if (!isThere && !isLoading) {
      return (
        <Unavailable
          text={localize(hasFailed ? 'navixAI.errors.internalServer' : 'navixAI.errors.noAgents')}
          onRetry={() => {
            // Must be noted before loading, so that the agents' return counts as the result of a
            // retry. After a normal first load, no note appears.
            backOnline.expect();
            choice.loadAgents();
          }}
        />
      );
    }
    if (isDeletingChatHistory) return <Clearing />;
    return (
      <div ref={chat} className="c-agents-chat">
        <AiAgentsChatContent
          key={conversation}
          {...limits}
          selectedAgent={selectedAgent}
          hiddenContext={hiddenContext}
          isFullPageModeOn={isFullPageModeOn}
          readOnlyConfig={readOnlyConfig}
          agentTitle={agentTitle}
          isDeletingChatHistory={isDeletingChatHistory}
          isStartingNewSession={isStartingNewSession}
          welcomeMessage={greeter?.welcomeMessage}
          exampleQuestions={greeter?.exampleQuestions}
          initialMessage={message}
          isEnableContextSplitView={isInlineMode && isEnableContextSplitView}
          inputPlaceholder={isSupervisor ? localize('core.searchOrAskAnything') : inputPlaceholder}
          isAgentsLoading={isLoading}
          onClosePanel={close}
          textareaRef={textarea}
          isShowBackOnlineMessage={backOnline.isShown}
          onDismissBackOnlineMessage={backOnline.dismiss}
        />
      </div>
    );
  };
  const body = <DirtyScopeContext value={KEPT}>{renderBody()}</DirtyScopeContext>;
  // Without the wrapper, nothing calls `setIsFullPageModeOn`, so an inline chat stays in full-page
  // mode.
  if (isInlineMode) return body;
  return (
    <AiAgentsChatPanelWrapper
      title={title}
      agents={agents}
      selectedAgent={selectedAgent}
      isFullPageModeOn={isFullPageModeOn}
      readOnlyConfig={readOnlyConfig}
      onAgentSelect={choice.selectAgent}
      isDisableDeleteIcon={!hasMessages}
      onToggleFullPageMode={setIsFullPageModeOn}
      onDeleteChat={handleDeleteChatHistory}
      onClose={close}
    >
      {body}
    </AiAgentsChatPanelWrapper>
  );
}

/**
 * The `alert` role makes screen readers announce the text as soon as it appears.
 */
const Unavailable = ({ text, onRetry }: { text: string; onRetry(): void }) => (
  <div className="c-agents-chat__unavailable-state" role="alert">
    <IllustrativeIcon iconName={IllustrativeIcon.NAMES.EMPTY} modifiers="m-error-status" />
    <p className="c-agents-chat__unavailable-message">{text}</p>
    <StyledButton
      label={localize('core.retry')}
      ariaLabel={localize('core.retry')}
      trackingId={AI_AGENT_TRACKING_IDS.RETRY_CHAT_PANEL_BUTTON_ID}
      onClick={onRetry}
    />
  </div>
);

/**
 * Replaces the whole chat during the deletion, so the content is unmounted and starts with fresh
 * state afterwards.
 */
const Clearing = () => (
  <div className="c-agents-chat__progress-wrapper" role="status">
    <AiLoader ariaLabel={localize('navixAI.working')} />
    <p className="c-agents-chat__clear-chat-history">{localize('navixAI.clearingChatHistory')}</p>
  </div>
);

/** In ms, from when the agents are available again until the chat says so. */
const BACK_ONLINE_DELAY = 500;

/**
 * Goes from '' to 'expected' on a retry, to 'shown' once the agents have been there for the whole
 * delay, and back to '' when dismissed. If a retry fails, the state stays 'expected', so a later
 * successful one still leads to the note.
 */
function useBackOnline(isThere: boolean, onBack: () => void) {
  const [state, setState] = useState<'' | 'expected' | 'shown'>('');
  // The caller passes a new function on each render. Without a stable one, each render within the
  // delay would start the timer again.
  const handleBack = useEvent(onBack);
  useEffect(() => {
    if (state !== 'expected' || !isThere) return undefined;
    const timer = setTimeout(() => {
      setState('shown');
      handleBack();
    }, BACK_ONLINE_DELAY);
    // If the agents are gone again before the delay ends, or the chat is closed, neither the note
    // nor the focus follows.
    return () => clearTimeout(timer);
  }, [state, isThere, handleBack]);
  return {
    isShown: state === 'shown',
    expect: () => setState('expected'),
    dismiss: () => setState(''),
  };
}

/** The company's limits for the number and the size of attached files. */
function useLimits() {
  // The defaults apply until the service answers, and stay if it fails.
  const [limits, setLimits] = useState({
    maxAttachmentCount: AI_DEFAULT_MAX_ATTACHMENT_COUNT,
    maxFileSize: AI_DEFAULT_MAX_FILE_SIZE,
  });
  useEffectOnce(() => {
    // Takes the setting's name first and returns the handler for its failure, so that the report
    // tells which request failed.
    const fail = (name: string) => (failure: unknown) =>
      reportToDevelopers(`NavixAI - ${name} - error: ${describeFailure(failure)}`);
    // The two requests run independently and may finish in either order. Each merges its value
    // into the latest state, so neither overwrites the other's.
    getMaxAttachmentCount().then(
      (maxAttachmentCount) => setLimits((last) => ({ ...last, maxAttachmentCount })),
      fail('maxAttachmentAllowed'),
    );
    getMaxFileSize().then(
      (maxFileSize) => setLimits((last) => ({ ...last, maxFileSize })),
      fail('maxFileSizeAllowed'),
    );
  });
  return limits;
}

/** Data that is sent with the first message, but not shown, such as the preferred agent's name. */
function useChatContext({ agent, hiddenContext = {} }: InitialChatState, isSupervisor: boolean) {
  // Callers may pass a new but equal object on each render. Keeping the same entries keeps the
  // same map below, which matters because the content takes a new map as context that is yet to be
  // sent.
  const entries = useSameWhileEqual(
    hiddenContext instanceof Map ? [...hiddenContext] : Object.entries(hiddenContext),
  );
  const preferred = isSupervisor ? agent?.name : undefined;
  return useMemo(() => {
    const context = new Map<string, unknown>(entries);
    // Set after the caller's entries, so it replaces one with the same key.
    if (preferred) context.set('preferred_agent_name', preferred);
    return context;
  }, [entries, preferred]);
}

/** Changes when the user switches to another agent, so that each agent gets a view of its own. */
function useConversationNumber({ remoteId }: AiAgent) {
  // Starts at 0 with no id. When the agents load and the id becomes 'a', the number stays 0, so
  // the view isn't rebuilt and text typed meanwhile is kept. A switch from 'a' to 'b' then gives
  // 1, and back to 'a' gives 2.
  const [{ number, of }, setConversation] = useState({ number: 0, of: remoteId });
  if (of === remoteId) return number;
  const next = of ? number + 1 : number;
  // Setting state while rendering makes React render again at once, before the children. The ids
  // match in that pass, which ends the repetition.
  setConversation({ number: next, of: remoteId });
  return next;
}

const TYPED_IN = 'input, textarea, select, [contenteditable]';

/** Focuses the text field when the chat opens. On phones, the keyboard would cover the messages. */
function useFirstFocus(field: { readonly current: HTMLElement | null }) {
  useEffectOnce(() => {
    const { activeElement } = document;
    // A chat that is in neither a panel nor the chat page is embedded in other content, and leaves
    // the focus where it is.
    const panel = field.current?.closest('.c-global-panel');
    // A panel takes the focus when it opens. If the focus is elsewhere, the user is typing there.
    const isFree = panel
      ? panel.contains(activeElement)
      : field.current?.closest('.c-ai-agents-chat-page') && !activeElement?.matches(TYPED_IN);
    if (!Device.touch && isFree) field.current?.focus();
  });
}
