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
  /** In MB. */
  maxFileSize?: number;
  isStartingNewSession?: boolean;
}

/** All that the user can tell an agent. The files are those of `useComposerDraft`. */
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
    /** Whether the user can say something, if need be after what the agent does unasked. */
    canSend: !isBusyWith(chat.messages.filter((message) => !chat.isUnaskedWork(message))),
    setStatusMessages: useEvent((messages: readonly InlineMessageItem[]) =>
      chat.setState({ statusMessages: messages }),
    ),
    /** Takes the selected files along. */
    handleSendMessage: useEvent((text: string, hiddenContext?: HiddenContext) => {
      // Who goes on has done with the answer that couldn't be sent.
      chat.setState({ statusMessages: statusMessages.filter(({ id }) => id !== ANSWER_NOT_SENT) });
      const { files } = unsent.getFiles(selectedAgent.remoteId);
      return files.length
        ? handleUploadDocuments(files, { messageText: text, hiddenContext })
        : sendText(chat, text, hiddenContext, options);
    }),
    handleUploadDocuments,
    /** Answers whether the agent has taken it. */
    handleRetrySendMessage: useEvent((message: AiAgentMessage) => {
      const again = { ...message, hiddenContext: undefined };
      chat.update(message.id, { status: 'USER_CREATED', hiddenContext: undefined });
      return message.files
        ? deliverWithFiles(chat, again, {}, options)
        : deliver(chat, again, options);
    }),
    /** Answers whether it has arrived. */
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
  /** Whether it has helped. */
  score: boolean;
  comment: string;
  tags: readonly string[];
}

/** Answers whether it has arrived. */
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
