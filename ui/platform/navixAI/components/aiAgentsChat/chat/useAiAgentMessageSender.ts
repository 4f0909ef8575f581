import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { sendFeedback } from '../../../../services/aiAgents/AiAgentsService';
import {
  AI_DEFAULT_MAX_ATTACHMENT_COUNT,
  AI_DEFAULT_MAX_FILE_SIZE,
  AI_FEEDBACK_SOURCE,
} from '../../../../services/aiAgents/aiAgentConstants';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { isBusyWith } from '../store/AiAgentMessageStore';
import type { AiChat } from './AiChat';
import { ANSWER_NOT_SENT } from './answering';
import { deliver, type HiddenContext, sendAgentMessage, sendText } from './sending';
import { attachFiles, deliverWithFiles, type UploadOptions, uploadDocuments } from './uploading';
import { useAiChat, useChatState } from './useAiChat';
import './texts';

interface SenderOptions {
  maxAttachmentCount?: number;
  /** The maximum size of an attached file, in MB. */
  maxFileSize?: number;
  isStartingNewSession?: boolean;
}

/** Sends the user's messages, files and feedback. `useComposerDraft` holds the selected files. */
export function useAiAgentMessageSender(
  selectedAgent: AiAgent,
  {
    maxAttachmentCount = AI_DEFAULT_MAX_ATTACHMENT_COUNT,
    maxFileSize = AI_DEFAULT_MAX_FILE_SIZE,
    isStartingNewSession = false,
  }: SenderOptions = {},
) {
  const chat = useAiChat(selectedAgent);
  const { statusMessages } = useChatState(chat);
  const options = useMemo(() => ({ isStartingNewSession }), [isStartingNewSession]);
  const { unsent } = chat;

  const handleUploadDocuments = useEvent((files: readonly File[], upload?: UploadOptions) =>
    uploadDocuments(chat, files, upload, options),
  );
  return {
    statusMessages,
    /** Whether the user can send a message. Work that the agent does unasked doesn't prevent this. */
    canSend: !isBusyWith(chat.messages.filter((message) => !chat.isUnaskedWork(message))),
    setStatusMessages: useEvent((messages: readonly InlineMessageItem[]) =>
      chat.setState({ statusMessages: messages }),
    ),
    /** Sends the text and the selected files. */
    handleSendMessage: useEvent((text: string, hiddenContext?: HiddenContext) => {
      // A new message removes the note about an answer that couldn't be sent.
      chat.setState({ statusMessages: statusMessages.filter(({ id }) => id !== ANSWER_NOT_SENT) });
      const { files } = unsent.getFiles(selectedAgent.remoteId);
      return files.length
        ? handleUploadDocuments(files, { messageText: text, hiddenContext })
        : sendText(chat, text, hiddenContext, options);
    }),
    handleUploadDocuments,
    /** Returns whether the agent has taken the message. */
    handleRetrySendMessage: useEvent((message: AiAgentMessage) => {
      const again = { ...message, hiddenContext: undefined };
      chat.update(message.id, { status: 'USER_CREATED', hiddenContext: undefined });
      return message.files
        ? deliverWithFiles(chat, again, {}, options)
        : deliver(chat, again, options);
    }),
    /** Returns whether the feedback has been sent. */
    handleSendFeedback: useEvent((feedback: ChatFeedback) => sendChatFeedback(chat, feedback)),
    handleAttachFile: useEvent((files: readonly File[]) =>
      attachFiles(chat, files, maxAttachmentCount, maxFileSize),
    ),
    handleDeleteFile: useEvent((_name: string, file: File) => {
      const { files } = unsent.getFiles(selectedAgent.remoteId);
      unsent.setFiles(selectedAgent.remoteId, {
        files: files.filter((other) => other !== file),
        fileErrors: [],
      });
    }),
    handleSendAgentMessage: useEvent((message: AiAgentMessage) =>
      sendAgentMessage(chat, message, options),
    ),
  };
}

interface ChatFeedback {
  /** Whether the chat has helped the user. */
  score: boolean;
  comment: string;
  tags: readonly string[];
}

/** Returns whether the feedback has been sent. */
async function sendChatFeedback(chat: AiChat, { score, comment, tags }: ChatFeedback) {
  const say = (type: 'success' | 'error', id: string, message: string) =>
    chat.setState({ statusMessages: [{ id: `${id}_${Date.now()}`, type, message }] });
  try {
    await sendFeedback(AI_FEEDBACK_SOURCE, score, comment, tags, chat.agent.remoteId);
    say('success', 'feedbackSuccess', localize('navixAI.feedback.successMessage'));
    return true;
  } catch (error) {
    console.error(error);
    say('error', 'feedbackError', localize('navixAI.feedback.errorMessage'));
    return false;
  }
}
