/*
 * Takes files from the composer to the agent. `attachFiles` checks them as they are selected,
 * `uploadDocuments` turns them into a shown message, and `deliverWithFiles` uploads them before it
 * passes the text on to `deliver`. The files and errors of the composer are kept in `chat.unsent`
 * by agent, and the message itself shows the state of each attachment.
 */
import { localize } from '@tovu/i18n';
import { renderBoldText } from '../../../../components/chat/chatInputUtils';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import { getTimeline } from '../../../../services/aiAgents/AiAgentsService';
import { reportToDevelopers } from '../../../../services/aiAgents/aiAgentErrors';
import type {
  AiAgent,
  AiAgentAttachment,
  AiAgentMessage,
} from '../../../../services/aiAgents/aiAgentRecords';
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
  /** Whether the agent isn't notified of files that are sent without a text. */
  hideUploadSuccessMessage?: boolean;
  messageText?: string;
  hiddenContext?: HiddenContext;
}

/**
 * The text may mark names with double asterisks, which are rendered in bold.
 */
const createError = (id: string, text: string): InlineMessageItem => ({
  id: `${id}_${Date.now()}`,
  type: 'error',
  message: <>{renderBoldText(text)}</>,
});

/** Uploads files, and then sends the text that goes with them. */
export async function uploadDocuments(
  chat: AiChat,
  files: readonly File[],
  { messageText = '', hiddenContext, ...options }: UploadOptions = {},
  sendOptions?: SendOptions,
) {
  if (!files.length) return;
  // The files move from the composer into the message. Those that fail while others arrive are put
  // back later.
  chat.unsent.setFiles(chat.agent.remoteId, { files: [] });
  const message = chat.createMessage({
    sender: 'user',
    text: messageText.trim(),
    status: 'USER_CREATED',
    files,
    ...(hiddenContext && { hiddenContext }),
  });
  chat.messages = [...chat.messages, message];
  await deliverWithFiles(chat, message, options, sendOptions);
}

/**
 * Sends a message that is shown already, its files first. If all files fail, the text isn't sent either. If
 * some fail, these return to the composer. Returns whether the agent has taken the message.
 */
export async function deliverWithFiles(
  chat: AiChat,
  message: AiAgentMessage,
  { hideUploadSuccessMessage }: Pick<UploadOptions, 'hideUploadSuccessMessage'> = {},
  sendOptions?: SendOptions,
) {
  const { files = [], text } = message;
  const { signal, unsent } = chat;
  const describe = (state: AiAgentAttachment['state']) =>
    files.map((file) => ({ ...describeFile(file), id: '', state }));
  // Errors of an earlier attempt would otherwise stay beside the new one.
  unsent.setFiles(chat.agent.remoteId, { fileErrors: [] });
  chat.update(message.id, {
    status: text ? 'USER_CREATED' : 'USER_ADDED_ATTACHMENT',
    attachments: describe('uploading'),
  });
  // This agent is also handed to `deliver`, so the text goes to the agent that got the files.
  const agent = await chat.whenOpen();
  await chat.whenQuiet();
  try {
    // Relies on `message` still having the status from before the update above. If the history
    // can't be read, all files count as missing and are uploaded again.
    const arrived =
      message.status === 'ERROR' ? await findArrived(agent, files).catch(() => []) : [];
    const missing = files.filter((file) => !arrived.some((other) => other.file === file));
    const { succeeded, failed, successMessage } = await uploadAttachments(
      missing,
      agent.remoteId ?? '',
    );
    const found = [...arrived, ...succeeded];
    // Read after the upload, so that files which the user has attached in the meantime are kept.
    const composer = unsent.getFiles(agent.remoteId);
    const fileErrors = [
      ...composer.fileErrors,
      ...failed.map(({ file, error }) =>
        createError(`FILEUPLOAD_FAILED_${file.name}`, `**${file.name}** - ${error}`),
      ),
    ];
    // The message keeps its files here, so they aren't put back into the composer.
    if (!found.length) {
      unsent.setFiles(agent.remoteId, { fileErrors });
      chat.update(message.id, { status: 'ERROR', attachments: describe('error') });
      return false;
    }
    // Keeps the order of the files. If a.pdf arrives and b.pdf fails, the first is "uploaded" with
    // its id, and the second is "error" with an empty one.
    const attachments = files.map((file): AiAgentAttachment => {
      const id = found.find((other) => other.file === file)?.attachmentId;
      return { ...describeFile(file), id: id ?? '', state: id ? 'uploaded' : 'error' };
    });
    // The files are dropped from the message, as each has either arrived or goes back to the
    // composer.
    const sent = { attachments, files: undefined };
    chat.update(message.id, sent);
    if (failed.length) {
      const left = failed.map(({ file }) => file);
      unsent.setFiles(agent.remoteId, { files: [...composer.files, ...left], fileErrors });
    }
    if (text) {
      // `deliver` replaces the shown message by the one it is given, so without `sent` the
      // attachments would lose their new state. After an earlier error the status is still
      // "ERROR", which makes `deliver` look in the history first.
      return await deliver(chat, { ...message, ...sent }, { ...sendOptions, agent });
    }
    // Without a text, the agent learns of the files only through this notice.
    if (!hideUploadSuccessMessage && !signal.aborted) {
      const notice = chat.createMessage({ text: successMessage });
      chat.messages = [...chat.messages, notice];
      await sendAgentMessage(chat, notice, sendOptions);
    }
    return true;
  } catch (failure) {
    const error = getUploadErrorText(failure);
    unsent.setFiles(agent.remoteId, { fileErrors: [createError('FILEUPLOAD_ERROR', error)] });
    chat.update(message.id, { status: 'ERROR', attachments: describe('error') });
    reportToDevelopers(`NavixAI - AgentChat - Document Upload, error: ${error}`);
    return false;
  }
}

/**
 * The size is the formatted text, because `findArrived` compares it with the sizes in the history.
 */
const describeFile = ({ name, size }: File) => ({
  name,
  docType: getFileExtension(name),
  size: formatFileSize(size),
});

/** Finds files in the history's last message: they may have arrived although the response was lost. */
async function findArrived({ _links }: AiAgent, files: readonly File[]) {
  if (!_links?.timeline) return [];
  const { messages } = await getTimeline(_links.timeline, 0);
  const [last] = messages;
  const attachments = last?.status === 'USER_ADDED_ATTACHMENT' ? (last.attachments ?? []) : [];
  // Returns the same File objects, since the caller compares them by identity to find the missing
  // ones.
  return files.flatMap((file) => {
    const { name, size } = describeFile(file);
    const found = attachments.find((other) => other.name === name && other.size === size);
    return found ? { file, attachmentId: found.id } : [];
  });
}

/** Adds selected or pasted files to the composer, and says why others are refused. */
export function attachFiles(
  { unsent, agent }: AiChat,
  files: readonly File[],
  maxCount: number,
  maxSize: number,
) {
  // Works on a copy, to which accepted files are added at once, so duplicates within one selection
  // are found and count towards the limit.
  const attached = [...unsent.getFiles(agent.remoteId).files];
  const fileErrors: InlineMessageItem[] = [];
  // The index keeps ids apart when several files are refused within the same millisecond.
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
      // One message about the limit is enough. With a limit of 3, two files attached and three
      // valid new ones, the first is added, the second refused, and the third not looked at.
      break;
    } else {
      attached.push(file);
    }
  }
  unsent.setFiles(agent.remoteId, { files: attached, fileErrors });
}
