import { localize } from '@tovu/i18n';
import { renderBoldText } from '../../../../components/chat/chatInputUtils';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import { reportToDevelopers } from '../../../../services/aiAgents/aiAgentErrors';
import type { AiAgentAttachment } from '../../../../services/aiAgents/aiAgentRecords';
import {
  getUploadErrorText,
  uploadAttachments,
} from '../../../../services/aiAgents/uploadAttachments';
import { formatFileSize, getFileExtension } from '../../../../services/files/fileDescriptions';
import type { AiChat } from './AiChat';
import { deliver, type HiddenContext, type SendOptions, sendAgentMessage } from './sending';
import './texts';

const BYTES_PER_MB = 1024 * 1024;

export interface UploadOptions {
  /** Without it, the agent is told of files that come without a text. */
  hideUploadSuccessMessage?: boolean;
  messageText?: string;
  hiddenContext?: HiddenContext;
}

const createError = (id: string, text: string): InlineMessageItem => ({
  id: `${id}_${Date.now()}`,
  type: 'error',
  message: <>{renderBoldText(text)}</>,
});

/** Hands files over, and then the text that goes with them. Those that fail return to the composer. */
export async function uploadDocuments(
  chat: AiChat,
  files: readonly File[],
  { hideUploadSuccessMessage, messageText = '', hiddenContext }: UploadOptions = {},
  sendOptions?: SendOptions,
) {
  if (!files.length) return;
  const { unsent } = chat;
  unsent.setFiles(chat.agent.remoteId, { files: [], fileErrors: [] });
  const text = messageText.trim();
  const attachments = files.map(
    ({ name, size }): AiAgentAttachment => ({
      ...{ id: '', name, docType: getFileExtension(name), size: formatFileSize(size) },
      state: 'uploading',
    }),
  );
  const message = chat.createMessage({
    ...{ sender: 'user', text, status: text ? 'USER_CREATED' : 'USER_ADDED_ATTACHMENT' },
    ...{ attachments, ...(hiddenContext && { hiddenContext }) },
  });
  chat.messages = [...chat.messages, message];

  const { signal } = chat;
  const agent = await chat.whenOpen();
  await chat.whenQuiet();
  try {
    const { succeeded, failed, successMessage } = await uploadAttachments(
      files,
      agent.remoteId ?? '',
    );
    const sent = files.map((file, index): AiAgentAttachment => {
      const found = succeeded.find((success) => success.file === file);
      const attachment = attachments[index] as AiAgentAttachment;
      return found
        ? { ...attachment, id: found.attachmentId, state: 'uploaded' }
        : { ...attachment, state: 'error' };
    });
    chat.update(message.id, { attachments: sent });
    if (failed.length) {
      const composer = unsent.getFiles(agent.remoteId);
      unsent.setFiles(agent.remoteId, {
        files: [...composer.files, ...failed.map(({ file }) => file)],
        fileErrors: [
          ...composer.fileErrors,
          ...failed.map(({ file, error }) =>
            createError(`FILEUPLOAD_FAILED_${file.name}`, `**${file.name}** - ${error}`),
          ),
        ],
      });
    }
    if (text) {
      await deliver(chat, { ...message, attachments: sent }, { ...sendOptions, agent });
    } else if (succeeded.length && !hideUploadSuccessMessage && !signal.aborted) {
      const notice = chat.createMessage({ text: successMessage });
      chat.messages = [...chat.messages, notice];
      await sendAgentMessage(chat, notice, sendOptions);
    }
  } catch (failure) {
    const error = getUploadErrorText(failure);
    unsent.setFiles(agent.remoteId, { fileErrors: [createError('FILEUPLOAD_ERROR', error)] });
    reportToDevelopers(`NavixAI - AgentChat - Document Upload, error: ${error}`);
  }
}

/** Takes files into the composer that have been chosen or pasted, and says why others are refused. */
export function attachFiles(
  { unsent, agent }: AiChat,
  files: readonly File[],
  maxCount: number,
  maxSize: number,
) {
  const attached = [...unsent.getFiles(agent.remoteId).files];
  const fileErrors: InlineMessageItem[] = [];
  const refuse = (id: string, text: string) =>
    fileErrors.push(createError(`${id}_${fileErrors.length}`, text));
  for (const file of files) {
    const { name, size } = file;
    if (attached.some((other) => other.name === name)) {
      refuse('FILEUPLOAD_FAILED_DUPLICATEFILE', localize('navixAI.duplicateFilesAttached', [name]));
    } else if (size > maxSize * BYTES_PER_MB) {
      refuse('FILEUPLOAD_FAILED_SIZE', localize('navixAI.fileTooLarge', [name, maxSize]));
    } else if (attached.length >= maxCount) {
      refuse('FILEUPLOAD_FAILED_COUNT', localize('navixAI.tooManyFiles', [maxCount]));
      break;
    } else {
      attached.push(file);
    }
  }
  unsent.setFiles(agent.remoteId, { files: attached, fileErrors });
}
