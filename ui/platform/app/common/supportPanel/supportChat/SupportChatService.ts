import { atom } from 'nanostores';
import { deepEqual } from '../../../../runtime/objects/objectUtils';
import type { SupportChatConfig } from '../../../../services/supportPanel/supportPanelRecords';
import { SupportPanelService } from '../SupportPanelService';
import type { ChatMemory } from './ChatMemory';
import type { OutgoingContent } from './chatMessages';
import { SupportChatNotifier } from './notifier/SupportChatNotifier';
import { openSupportChatClient } from './openSupportChatClient';
import { isMessage, type SupportChatClient } from './SupportChatClient';
import { SupportConversation } from './SupportConversation';

/** Holds the settings and the conversation of the support chat, and which messages the user knows. */
export class SupportChatService {
  readonly $conversation = atom<SupportConversation | undefined>(undefined);
  config: SupportChatConfig = {};
  private client?: Promise<SupportChatClient>;
  /** How many components on the page render the support chat. */
  private views = 0;

  constructor(private readonly memory: ChatMemory) {}

  /** Returns the client of the chat service, which is created once. */
  readonly init = () => {
    this.client ??= openSupportChatClient(this.config).catch((error) => {
      this.client = undefined;
      throw error;
    });
    return this.client;
  };

  /**
   * Sets the current page's chat settings, such as the conversation's id. The chat service isn't contacted
   * until the user opens a chat.
   */
  readonly setConfig = (config: SupportChatConfig) => {
    if (deepEqual(config, this.config)) return;
    this.config = config;
    const { threadId = '' } = config;
    if (threadId !== this.$conversation.get()?.threadId) {
      this.$conversation.get()?.end();
      const conversation = new SupportConversation(threadId, this.init, this.memory);
      conversation.$state.listen(this.followNews);
      this.$conversation.set(conversation);
    }
    if (this.views || this.client || this.memory.get('runningChat')?.threadId === threadId)
      this.load();
  };

  readonly load = () => this.$conversation.get()?.load();

  /** Called when a chat is mounted. Its messages count as seen until the returned function is called. */
  readonly show = () => {
    this.views += 1;
    this.load();
    const { customerId } = this.config;
    if (customerId) SupportChatNotifier.note(customerId, true);
    this.followNews();
    return () => {
      this.views -= 1;
    };
  };

  /** The chat message that the user is typing. */
  get draft() {
    return this.memory.get('draft');
  }

  readonly setDraft = (draft: string) => this.memory.set({ draft });

  readonly sendTextMessage = (text: string) =>
    this.sendMessage({ type: 'TEXT', payload: { text } });

  readonly sendMessage = async (content: OutgoingContent) => this.send(content);

  /** Resolves with whether the service has received the files. */
  readonly sendAttachments = async (files: readonly File[]) =>
    this.send({ type: 'TEXT', payload: {} }, files);

  private send(content: OutgoingContent, files?: readonly File[]) {
    this.memory.set({ runningChat: this.config });
    return this.$conversation.get()?.send(content, files) ?? false;
  }

  /** Notifies the user if the support has written after the last message that the user knows. */
  private readonly followNews = () => {
    const conversation = this.$conversation.get();
    const { isRecovered, messages } = conversation?.$state.get() ?? {};
    if (!conversation || !isRecovered || !messages) return;
    const { threadId } = conversation;
    const newest = [...messages.values()].findLast(
      (entry) => isMessage(entry) && entry.direction === 'outbound',
    );
    const allKnown = this.memory.get('known');
    const known = allKnown[threadId];
    const id = newest?.id ?? '';
    if (id === known) return;
    this.memory.set({ known: { ...allKnown, [threadId]: id } });
    // A chat in a closing panel counts as hidden, although it is still rendered.
    const isInSight = this.views > 0 && SupportPanelService.isPanelOpen;
    const isMissed = !isInSight && known !== undefined;
    const { customerId } = this.config;
    if (isMissed && customerId) SupportChatNotifier.note(customerId, false);
  };
}
