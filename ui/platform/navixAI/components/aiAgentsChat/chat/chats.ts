import { DirtyStateService } from '../../../../core/unsavedChanges/DirtyStateService';
import { AiChat } from './AiChat';
import { isUnsent } from './UnsentEntries';

const chats = new Map<string, AiChat>();

/** The chat with the given id, which lives as long as the page. */
export function getChat(instanceId: string) {
  const chat = chats.get(instanceId) ?? new AiChat(instanceId);
  if (!chats.has(instanceId)) {
    chats.set(instanceId, chat);
    DirtyStateService.keptEntries.add(() => chat.unsent.hasAny() || chat.messages.some(isUnsent));
  }
  return chat;
}

export const closeChat = (instanceId: string) => chats.get(instanceId)?.close();
