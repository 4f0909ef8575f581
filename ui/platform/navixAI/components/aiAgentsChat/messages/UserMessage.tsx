/*
 * Draws what the user has sent as one article: the files first, then the bubble with the text,
 * then a note if the message failed. Which parts appear follows from the message alone, as no
 * state is kept here. `MessageWrapper` labels the article by the id `${elementId}-text`, so the
 * bubble has to carry exactly that id.
 */
import { localize } from '@tovu/i18n';
import { AiAgentFileList } from '../../../../components/chat/AiAgentFileList';
import { AI_AGENT_FILE_LIST_STATES } from '../../../../components/chat/aiAgentFileListStates';
import { classNames } from '../../../../core/dom/domUtils';
import { AI_AGENT_TRACKING_IDS } from '../../../../services/aiAgents/aiAgentConstants';
import type {
  AiAgentAttachment,
  AiAgentMessage,
} from '../../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatBubble } from './AiAgentsChatBubble';
import { MessageWrapper } from './MessageWrapper';
import './UserMessage.css';
import './texts';

interface UserMessageProps {
  message: AiAgentMessage;
  /** The beginning of the ids of the message's elements. */
  elementId: string;
  isFullPageModeOn: boolean;
  messageTimeStamp: string;
  messageDateTimeISO: string;
}

/** A message from the user, with its files. */
export function UserMessage({
  message,
  elementId,
  isFullPageModeOn,
  messageTimeStamp,
  messageDateTimeISO,
}: UserMessageProps) {
  // Anything but a string counts as empty. Beside files, an empty or blank text gets no bubble;
  // without files the bubble is drawn even then, so that the message still has a body.
  const text = typeof message.text === 'string' ? message.text : '';
  const attachments = message.attachments ?? [];
  // A failed message keeps its text and files and gets the class `m-error` and the note in
  // addition.
  const hasFailed = message.status === 'ERROR';
  return (
    <MessageWrapper
      messageId={elementId}
      messageSender="user"
      className={classNames('c-ai-agents-chat__user-message', {
        'm-full-page-mode': isFullPageModeOn,
        'm-error': hasFailed,
      })}
      messageTimeStamp={messageTimeStamp}
      messageDateTimeISO={messageDateTimeISO}
    >
      {attachments.length > 0 && <Attachments attachments={attachments} />}
      {(attachments.length === 0 || text.trim()) && (
        <AiAgentsChatBubble
          messageId={`${elementId}-text`}
          modifiers={attachments.length > 0 ? 'm-with-attachments' : undefined}
        >
          {text}
        </AiAgentsChatBubble>
      )}
      {hasFailed && <p className="c-ai-agents-chat__not-sent">{localize('navixAI.notSent')}</p>}
    </MessageWrapper>
  );
}

const { EXPANDED_WITH_BUTTON, EXPANDED_WITHOUT_BUTTON } = AI_AGENT_FILE_LIST_STATES;

/**
 * Translates the message's files into the shape of the list. One file starts in the state without
 * a button, two or more in the one with it. File states other than `uploaded` go through
 * unchanged.
 */
const Attachments = ({ attachments }: { attachments: readonly AiAgentAttachment[] }) => (
  <AiAgentFileList
    trackingId={AI_AGENT_TRACKING_IDS.USER_MESSAGE_ATTACHMENTS_ID}
    ariaLabel={localize('core.aiAgentFile.fileUploaded')}
    initialState={attachments.length > 1 ? EXPANDED_WITH_BUTTON : EXPANDED_WITHOUT_BUTTON}
    files={attachments.map(({ name, size, docType, state }) => ({
      name,
      sizeLabel: size,
      typeLabel: docType,
      // In the list of files, the state `default` means that a file is uploaded.
      state: state === 'uploaded' ? 'default' : state,
      ariaLabel: name,
    }))}
  />
);
