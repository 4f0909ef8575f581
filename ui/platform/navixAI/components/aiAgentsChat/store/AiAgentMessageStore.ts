/*
 * Keeps the message lists and the listeners of several chats in two maps with the same ids.
 * Changes to messages go through `setMessages`, which stores a new array and then notifies that
 * chat alone. Lists aren't altered in place, so a reader can tell by identity whether anything has
 * changed.
 */
import { Listeners } from '../../../../core/collections/Listeners';
import type { AiAgentMessage, AiMessageStatus } from '../../../../services/aiAgents/aiAgentRecords';

const BUSY: readonly AiMessageStatus[] = [
  'USER_CREATED',
  'USER_POLLING',
  'USER_CONFIRMING',
  'MESSAGE_BLOCKING',
];
/**
 * Shared, so that repeated reads of a chat without a list return the same object rather than a
 * seeming change.
 */
const EMPTY: readonly AiAgentMessage[] = [];

/** Whether a message waits for an answer from the agent or from the user. */
export const isBusyWith = (messages: readonly AiAgentMessage[]) =>
  messages.some(({ status, isUnanswerable }) => BUSY.includes(status) && !isUnanswerable);

/**
 * The messages of all chats on the page, by the id of the chat, the oldest first. Each change creates a new
 * list, and notifies the chat's listeners once.
 */
export class AiAgentMessageStoreClass {
  private readonly lists = new Map<string, readonly AiAgentMessage[]>();
  private readonly listeners = new Map<string, Listeners>();

  getMessages(instanceId: string) {
    return this.lists.get(instanceId) ?? EMPTY;
  }

  hasMessages(instanceId: string) {
    return this.getMessages(instanceId).length > 0;
  }

  isPollingMessages(instanceId: string) {
    return isBusyWith(this.getMessages(instanceId));
  }

  getIsLastMessage(instanceId: string, messageId: string) {
    // An empty list has no last message, so the result is false.
    return this.getMessages(instanceId).at(-1)?.id === messageId;
  }

  addMessage(instanceId: string, message: AiAgentMessage) {
    this.addAllMessages(instanceId, [message]);
  }

  addAllMessages(instanceId: string, messages: readonly AiAgentMessage[]) {
    this.setMessages(instanceId, [...this.getMessages(instanceId), ...messages]);
  }

  prependMessages(instanceId: string, messages: readonly AiAgentMessage[]) {
    this.setMessages(instanceId, [...messages, ...this.getMessages(instanceId)]);
  }

  setMessages(instanceId: string, messages: readonly AiAgentMessage[]) {
    // Copied, so that the caller can't change the stored list through its own array. It is stored
    // before the call below, so that listeners read the new list.
    this.lists.set(instanceId, [...messages]);
    this.listeners.get(instanceId)?.call();
  }

  updateMessage(instanceId: string, messageId: string, changes: Partial<AiAgentMessage>) {
    // An unknown `messageId` changes no message, but still creates a new list and notifies.
    this.setMessages(
      instanceId,
      this.getMessages(instanceId).map((message) =>
        message.id === messageId ? { ...message, ...changes } : message,
      ),
    );
  }

  clearMessages(instanceId: string) {
    this.setMessages(instanceId, EMPTY);
  }

  /** Returns a function that removes the listener. */
  subscribe(instanceId: string, listener: () => void) {
    const listeners = this.listeners.get(instanceId) ?? new Listeners();
    this.listeners.set(instanceId, listeners);
    const remove = listeners.add(listener);
    return () => {
      remove();
      // After `cleanupInstance`, a new chat with the same id may have listeners of its own. The
      // comparison keeps a late removal from deleting those.
      if (!listeners.size && this.listeners.get(instanceId) === listeners) {
        this.listeners.delete(instanceId);
      }
    };
  }

  cleanupInstance(instanceId: string) {
    // Listeners aren't told of the removal. Later reads return the empty list.
    this.listeners.delete(instanceId);
    this.lists.delete(instanceId);
  }
}

export const AiAgentMessageStore = new AiAgentMessageStoreClass();
