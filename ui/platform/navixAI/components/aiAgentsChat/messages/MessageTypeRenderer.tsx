import { localize } from '@tovu/i18n';
import {
  type ComponentProps,
  type ComponentType,
  memo,
  useCallback,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { InlineButton } from '../../../../components/buttons/InlineButton';
import { AiLoader } from '../../../../components/chat/AiLoader';
import { ErrorBoundary } from '../../../../components/messages/ErrorBoundary';
import {
  type AiAgentErrorName,
  reportAiAgentError,
} from '../../../../services/aiAgents/aiAgentErrors';
import type {
  AiAgent,
  AiAgentMessage,
  AiReplyLinks,
} from '../../../../services/aiAgents/aiAgentRecords';
import { useAiChat } from '../chat/useAiChat';
import { useReplyState } from '../chat/useReplyState';
import { ActionButtons } from './ActionButtons';
import { MessageActionsWrapper } from './MessageActionsWrapper';
import {
  getMessageType,
  type MessageDisplayProps,
  type MessageView,
  resolveMessageType,
} from './messageTypes';
import { useMessageView } from './useMessageView';
import './MessageTypeRenderer.css';
import './texts';

interface MessageTypeRendererProps {
  message: AiAgentMessage;
  isFullPageModeOn: boolean;
  isReadOnly: boolean;
  selectedAgent?: AiAgent;
  onClosePanel?(): void;
  /** Called once the reply is shown, or a note that it can't be shown. */
  onRender?(): void;
}

/** Renders a reply with the view for its type. */
export const MessageTypeRenderer = memo(function MessageTypeRenderer({
  message,
  isFullPageModeOn,
  isReadOnly,
  selectedAgent,
  onClosePanel,
  onRender,
}: MessageTypeRendererProps) {
  const type = useMemo(() => resolveMessageType(message), [message]);
  const definition = getMessageType(type);
  const { view, error, retry } = useMessageView(definition);
  const { displayState, onStateChange } = useReplyState(message, selectedAgent);

  const { id: messageId } = message;
  const agentId = selectedAgent?.remoteId;
  const report = useCallback(
    (errorName: AiAgentErrorName, failure?: unknown) =>
      reportAiAgentError(errorName, agentId, failure, { messageType: type, messageId }),
    [agentId, type, messageId],
  );
  const isUnknown = !definition;
  const { text, isUnanswerable } = message;
  const isAnswered = isReadOnly && !isUnanswerable;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a later text can lack parts that the message still shows.
  const gap = useMemo(() => (isAnswered ? undefined : findGap(view, text)), [isAnswered, view]);
  useEffect(() => {
    if (isUnknown) report('UNKNOWN_MESSAGE_TYPE');
    else if (error || gap) report('MESSAGE_RENDER_ERROR', error);
  }, [isUnknown, error, gap, report]);

  const chat = useAiChat();
  const [hasCrashed, setHasCrashed] = useState(false);
  const isStuck = !isReadOnly && !message.actions.reject && Boolean(isUnknown || gap || hasCrashed);
  useEffect(() => {
    if (isStuck) chat.update(messageId, { status: 'AGENT_COMPLETED', isUnanswerable: true });
  }, [isStuck, chat, messageId]);

  const isRendered = Boolean(isUnknown || error || view);
  useEffect(() => {
    if (isRendered) onRender?.();
  }, [isRendered, onRender]);

  const failure = { message, isReadOnly, selectedAgent };
  if (isUnknown) return <RenderFailure {...failure} />;
  if (error) return <RenderFailure {...failure} onRetry={retry} />;
  if (gap === 'all') return <RenderFailure {...failure} />;
  if (!view) {
    return (
      <div className="c-ai-agents-chat__message-loading">
        <AiLoader ariaLabel={localize('navixAI.working')} />
      </div>
    );
  }
  const isPartial = gap === 'part';
  const Frame = isPartial ? PartialFrame : MessageActionsWrapper;
  return (
    <ErrorBoundary
      renderError={() => <RenderFailure {...failure} />}
      onCatch={() => {
        report('MESSAGE_RENDER_ERROR');
        setHasCrashed(true);
      }}
    >
      <Frame {...failure}>
        <View
          Display={view.Display}
          isReadOnly={isReadOnly || isPartial}
          message={message}
          isFullPageModeOn={isFullPageModeOn}
          selectedAgent={selectedAgent}
          onClosePanel={onClosePanel}
          onStateChange={onStateChange}
          displayState={displayState}
        />
      </Frame>
    </ErrorBoundary>
  );
});

/** Returns how much of a reply can't be shown. If the check of the reply fails, none of it can be. */
function findGap(view: MessageView | undefined, text: AiAgentMessage['text']) {
  try {
    return view?.findGap?.(text);
  } catch (error) {
    console.error(error);
    return 'all';
  }
}

/** Replies can be long, so they are rendered again only if their props change. */
const View = memo(function View({
  Display,
  ...props
}: MessageDisplayProps & { Display: ComponentType<MessageDisplayProps> }) {
  return <Display {...props} />;
});

interface RenderFailureProps
  extends Pick<MessageTypeRendererProps, 'message' | 'isReadOnly' | 'selectedAgent'> {
  onRetry?(): void;
}

/** The frame of a reply that is only shown in part. The user can reject it, but not accept it. */
const PartialFrame = ({
  children,
  message,
  ...props
}: ComponentProps<typeof MessageActionsWrapper>) => (
  <MessageActionsWrapper {...props} message={{ ...message, actions: pickReject(message.actions) }}>
    {children}
    <p className="c-ai-agents-chat__message-type-error">{localize('navixAI.blockFailed')}</p>
  </MessageActionsWrapper>
);

/**
 * Replaces a reply that can't be shown. If its code hasn't loaded, the user can try again. Since the agent
 * may wait for an answer, the user can reject the reply, but not accept what isn't visible.
 */
const RenderFailure = ({ message, onRetry, ...props }: RenderFailureProps) => (
  <div className="c-ai-agents-chat__message">
    <p className="c-ai-agents-chat__message-type-error">
      {localize('core.ai.errorRenderingDisplay')}{' '}
      {onRetry && <InlineButton onClick={onRetry}>{localize('core.retry')}</InlineButton>}
    </p>
    <div className="c-ai-agents-chat__user-confirmations">
      <ActionButtons {...props} message={{ ...message, actions: pickReject(message.actions) }} />
    </div>
  </div>
);

const pickReject = ({ reject }: AiReplyLinks): AiReplyLinks => ({ reject });
