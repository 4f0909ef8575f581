import { atom } from 'nanostores';
import { newestOnly } from '../../../../core/async/newestOnly';
import { throwErrorInDev } from '../../../../core/errors/debugUtils';
import { isObject } from '../../../../runtime/objects/objectUtils';
import type { ChatMemory, UnsentMessage } from './ChatMemory';
import {
  getAgentName,
  getChatCustomFields,
  type MessageList,
  mergeMessages,
  type OutgoingContent,
  sortByTime,
  toOutgoingMessage,
} from './chatMessages';
import {
  type ChatEntry,
  isMessage,
  SUPPORT_EVENT_TYPES,
  type SupportChatClient,
  type SupportThread,
} from './SupportChatClient';

/** How long the chat service may take to respond, in ms. */
const RESPONSE_TIMEOUT = 10_000;
/** How long sending files may take, in ms. Their size divided by `SLOWEST_UPLOAD` is added. */
const FILES_TIMEOUT = 60_000;
const SLOWEST_UPLOAD = 30;
/** The delay before the next attempt to load the conversation, in ms. */
const RETRY_DELAY = 15_000;

export interface ConversationState {
  /** The messages and events that the service has stored. */
  messages: MessageList;
  /** Messages that the service may not have received. They are shown after the stored ones. */
  unsent: readonly UnsentMessage[];
  /** Whether the latest messages of the chat have been loaded at least once. */
  isRecovered: boolean;
  isLoading: boolean;
  /** Whether loading the messages has failed. Some may be missing until another attempt succeeds. */
  hasFailed: boolean;
  /** Whether the user can send messages to the support. */
  isOpen: boolean;
  agentName: string;
  isAgentTyping: boolean;
  hasMoreMessages: boolean;
  isLoadingMore: boolean;
  hasFailedToLoadMore: boolean;
}

/**
 * The state of one thread of the support chat. It is updated until the user leaves the page, also while no
 * chat is rendered. Messages and events are merged into the latest state in whatever order they arrive.
 */
export class SupportConversation {
  readonly $state = atom<ConversationState>({
    messages: new Map(),
    unsent: [],
    isRecovered: false,
    isLoading: false,
    hasFailed: false,
    isOpen: false,
    agentName: '',
    isAgentTyping: false,
    hasMoreMessages: false,
    isLoadingMore: false,
    hasFailedToLoadMore: false,
  });
  private thread?: SupportThread;
  private readonly newest = newestOnly();
  private isUpToDate = false;
  private nextTry?: ReturnType<typeof setTimeout>;
  /** Whether the first message of the conversation is loaded. */
  private isAllLoaded = false;
  private readonly endings: (() => void)[] = [];
  private isEnded = false;
  /** The messages that were loaded when the connection was lost. Later messages may be missing. */
  private knownBefore?: MessageList;
  /** The latest attempt to send each message, by id. Failures of earlier attempts are ignored. */
  private readonly tries = new Map<string, Promise<unknown>>();

  constructor(
    readonly threadId: string,
    private readonly openClient: () => Promise<SupportChatClient>,
    private readonly memory: ChatMemory,
  ) {
    this.change({
      unsent: memory.get('unsent').filter((message) => message.threadId === threadId),
    });
  }

  private get state() {
    return this.$state.get();
  }

  private change(changes: Partial<ConversationState>) {
    if (!this.isEnded) this.$state.set({ ...this.state, ...changes });
  }

  /** Loads the latest messages, unless they are loaded already. */
  readonly load = async () => {
    if (this.isUpToDate) return;
    if (this.state.isLoading) this.change({ hasFailed: false });
    else await this.update();
  };

  /** Stops listening to the chat's thread. Responses that arrive later are ignored. */
  end() {
    this.isEnded = true;
    clearTimeout(this.nextTry);
    for (const end of this.endings) end();
  }

  private async update({ isUnasked = false } = {}) {
    clearTimeout(this.nextTry);
    this.isUpToDate = false;
    this.change({ isLoading: true, hasFailed: isUnasked && this.state.hasFailed });
    let failure: { reason: unknown } | undefined;
    try {
      if (!(await this.newest(this.loadThread().then(this.recoverThread)))) return;
      this.isUpToDate = true;
      this.knownBefore = undefined;
    } catch (reason) {
      failure = { reason };
    }
    this.change({ isLoading: false, hasFailed: Boolean(failure) });
    for (const message of this.state.unsent) {
      if (message.state !== 'refused') this.transmit(message);
    }
    if (!failure || this.isEnded) return;
    // Clients that have never been connected aren't notified of a connection, so they have to retry.
    this.nextTry = setTimeout(() => this.update({ isUnasked: true }), RETRY_DELAY);
    if (!isUnasked) report(failure.reason);
  }

  private async loadThread() {
    if (this.thread) return this.thread;
    const client = await withTimeout(this.openClient());
    await withTimeout(client.connect());
    const thread = await withTimeout(client.getThread(this.threadId));
    if (!thread) throw new Error(`There is no thread "${this.threadId}".`);
    // Stops if another attempt has loaded the thread in the meantime.
    if (this.thread || this.isEnded) return thread;
    this.thread = thread;
    this.follow(client, thread);
    this.change({ isOpen: true });
    thread.setCustomFields(getChatCustomFields()).catch(report);
    return thread;
  }

  private follow(client: SupportChatClient, thread: SupportThread) {
    this.endings.push(
      thread.onMessageCreated((message) => {
        if (message.direction === 'outbound') this.change({ isAgentTyping: false });
        this.add(message);
      }),
      client.onEvent((event) => {
        if (event.type === SUPPORT_EVENT_TYPES.AGENT_CHANGED) {
          const agentName = getAgentName(event.data?.inboxAssignee);
          this.change({ agentName, isAgentTyping: false });
        }
        this.add(event);
      }),
      client.on('agentTypingStarted', () => this.change({ isAgentTyping: true })),
      client.on('agentTypingEnded', () => this.change({ isAgentTyping: false })),
      client.on('connectedAgain', () => {
        this.knownBefore ??= this.state.messages;
        this.update();
      }),
    );
  }

  private readonly recoverThread = async (thread: SupportThread) => {
    const known = this.knownBefore ?? this.state.messages;
    const { messages, inboxAssignee } = await withTimeout(thread.recover());
    const found = toPage(messages);
    // Loads older messages until one is known already, since more than one page of them may be new.
    for (let page = [...found]; known.size && page.length && !isAnyKnown(page, known); ) {
      page = toPage(await withTimeout(thread.loadMoreMessages()));
      found.push(...page);
    }
    this.merge(found.reverse());
    this.change({
      isRecovered: true,
      agentName: getAgentName(inboxAssignee),
      isAgentTyping: false,
      hasMoreMessages: found.length > 0 && !this.isAllLoaded,
    });
    return thread;
  };

  readonly loadMoreMessages = async () => {
    const { thread } = this;
    if (!thread || this.state.isLoadingMore) return;
    this.change({ isLoadingMore: true, hasFailedToLoadMore: false });
    try {
      let page: readonly ChatEntry[];
      // Skips pages of messages that are loaded already. After a lost connection, these come first.
      do page = toPage(await withTimeout(thread.loadMoreMessages()));
      while (page.length && page.every(({ id }) => this.state.messages.has(id)));
      if (page.length) this.merge(page.toReversed());
      this.isAllLoaded = !page.length;
      this.change({ isLoadingMore: false, hasMoreMessages: !this.isAllLoaded });
    } catch (error) {
      this.change({ isLoadingMore: false, hasFailedToLoadMore: true });
      report(error);
    }
  };

  /** Adds a new message or event to the chat, or replaces an existing one by its latest record. */
  private add(entry: ChatEntry) {
    this.take([entry], new Map(this.state.messages).set(entry.id, entry));
  }

  /** Adds messages and events that were loaded from the chat's thread, oldest first. */
  private merge(entries: readonly ChatEntry[]) {
    this.take(entries, mergeMessages(this.state.messages, entries));
  }

  private take(entries: readonly ChatEntry[], messages: MessageList) {
    const arrived = new Set(
      entries.flatMap((entry) => (isMessage(entry) && entry.idOnExternalPlatform) || []),
    );
    this.change({ messages: sortByTime(messages) });
    if (this.state.unsent.some(({ id }) => arrived.has(id))) {
      this.setUnsent(this.state.unsent.filter(({ id }) => !arrived.has(id)));
    }
  }

  private setUnsent(unsent: readonly UnsentMessage[]) {
    // After a conversation's end, its unsent messages stay stored, for the next conversation to send.
    if (this.isEnded) return;
    this.change({ unsent });
    const others = this.memory.get('unsent').filter(({ threadId }) => threadId !== this.threadId);
    this.memory.set({ unsent: [...others, ...unsent] });
  }

  /** Shows a message at once, and sends it. Resolves with whether the service has received it. */
  send(content: OutgoingContent, files?: readonly File[]) {
    const message: UnsentMessage = {
      id: crypto.randomUUID(),
      threadId: this.threadId,
      createdAt: Temporal.Now.instant().toString(),
      content,
      ...(files && { files }),
      state: 'sending',
    };
    this.setUnsent([...this.state.unsent, message]);
    return this.transmit(message);
  }

  readonly sendAgain = (id: string) => {
    const message = this.state.unsent.find((unsent) => unsent.id === id);
    if (message) this.transmit(message);
  };

  readonly discard = (id: string) => {
    this.setUnsent(this.state.unsent.filter((unsent) => unsent.id !== id));
  };

  private async transmit(message: UnsentMessage) {
    const { thread } = this;
    if (!thread) {
      this.mark(message.id, 'waiting');
      return false;
    }
    this.mark(message.id, 'sending');
    const sending = sendThrough(thread, message);
    this.tries.set(message.id, sending);
    try {
      this.add(await sending);
      this.discard(message.id);
      return true;
    } catch (error) {
      console.warn('Support Chat', error);
      // If the conversation contains the message, only the response was lost.
      if (this.hasArrived(message.id)) return true;
      if (this.tries.get(message.id) !== sending) return false;
      this.mark(message.id, isObject(error) && error.isRefused === true ? 'refused' : 'waiting');
      return false;
    }
  }

  private hasArrived(id: string) {
    const entries = [...this.state.messages.values()];
    return entries.some((entry) => isMessage(entry) && entry.idOnExternalPlatform === id);
  }

  private mark(id: string, state: UnsentMessage['state']) {
    this.setUnsent(
      this.state.unsent.map((message) => (message.id === id ? { ...message, state } : message)),
    );
  }
}

/** The chat service may return lists with empty entries, or no list at all. */
const toPage = (entries?: readonly ChatEntry[] | null) => [...(entries ?? [])].filter(Boolean);

const isAnyKnown = (page: readonly ChatEntry[], known: MessageList) =>
  page.some(({ id }) => known.has(id));

function sendThrough(thread: SupportThread, { id, content, files }: UnsentMessage) {
  if (files) {
    const size = files.reduce((sum, file) => sum + file.size, 0);
    return withTimeout(thread.sendAttachments(files, id), FILES_TIMEOUT + size / SLOWEST_UPLOAD);
  }
  const { text } = content.payload;
  const sending =
    content.type === 'TEXT' && typeof text === 'string'
      ? thread.sendTextMessage(text, id)
      : thread.sendMessage(toOutgoingMessage(content, thread, id));
  return withTimeout(sending);
}

/** Rejects after some time, since requests may stay without a response when the connection is lost. */
function withTimeout<Value>(answer: Promise<Value>, patience = RESPONSE_TIMEOUT) {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The chat service doesn’t answer.')), patience);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}

const report = (error: unknown) => throwErrorInDev(`Support Chat ${error}`);
