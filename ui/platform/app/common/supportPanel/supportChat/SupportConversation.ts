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

/** How long the service may take to answer, in ms. */
const PATIENCE = 10_000;
/** Files take longer, by what a slow connection carries, in bytes per ms. */
const FILES_PATIENCE = 60_000;
const SLOWEST = 30;
/** Between two tries to load what has failed, in ms. */
const PAUSE = 15_000;

export interface ConversationState {
  /** What the service has. */
  messages: MessageList;
  /** What it may not have, which stands after that. */
  unsent: readonly UnsentMessage[];
  /** Whether the past has been loaded once. */
  isRecovered: boolean;
  isLoading: boolean;
  /** Messages may be missing until another try succeeds. */
  hasFailed: boolean;
  /** Whether anything can be sent. */
  isOpen: boolean;
  agentName: string;
  isAgentTyping: boolean;
  hasMoreMessages: boolean;
  isLoadingMore: boolean;
  hasFailedToLoadMore: boolean;
}

/**
 * What is said in one thread. It follows the thread for as long as the page lives, whether anybody looks
 * or not, and whatever comes, in whatever order, is merged into the newest state.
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
  /** Whether the first message of all is there. */
  private isAllLoaded = false;
  private readonly endings: (() => void)[] = [];
  private isEnded = false;
  /** What was there when the connection was last lost: newer messages may be missing after these. */
  private knownBefore?: MessageList;
  /** The newest try of each message; what an older one comes to doesn't count. */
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

  /** Loads the conversation, and nothing when all of it is there. */
  readonly load = async () => {
    if (this.isUpToDate) return;
    if (this.state.isLoading) this.change({ hasFailed: false });
    else await this.update();
  };

  /** Nothing that comes later counts. */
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
    // Who never was connected isn't told when there is a connection.
    this.nextTry = setTimeout(() => this.update({ isUnasked: true }), PAUSE);
    if (!isUnasked) report(failure.reason);
  }

  private async loadThread() {
    if (this.thread) return this.thread;
    const client = await withPatience(this.openClient());
    await withPatience(client.connect());
    const thread = await withPatience(client.getThread(this.threadId));
    if (!thread) throw new Error(`There is no thread "${this.threadId}".`);
    // Somebody may have tried again meanwhile.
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
    const { messages, inboxAssignee } = await withPatience(thread.recover());
    const found = toPage(messages);
    // More may have come meanwhile than is told at once.
    for (let page = [...found]; known.size && page.length && !isAnyKnown(page, known); ) {
      page = toPage(await withPatience(thread.loadMoreMessages()));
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
      // After an outage the thread tells again what it has told before.
      do page = toPage(await withPatience(thread.loadMoreMessages()));
      while (page.length && page.every(({ id }) => this.state.messages.has(id)));
      if (page.length) this.merge(page.toReversed());
      this.isAllLoaded = !page.length;
      this.change({ isLoadingMore: false, hasMoreMessages: !this.isAllLoaded });
    } catch (error) {
      this.change({ isLoadingMore: false, hasFailedToLoadMore: true });
      report(error);
    }
  };

  /** Takes in what has just happened, or a new record of what is there. */
  private add(entry: ChatEntry) {
    this.take([entry], new Map(this.state.messages).set(entry.id, entry));
  }

  /** Takes in what the thread has told of the past, oldest first. */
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
    // Whoever takes up the thread again sends what is left, and the service takes it once.
    if (this.isEnded) return;
    this.change({ unsent });
    const others = this.memory.get('unsent').filter(({ threadId }) => threadId !== this.threadId);
    this.memory.set({ unsent: [...others, ...unsent] });
  }

  /** Shows a message at once, and sends it. Fulfils with whether the service has it. */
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
      // Only the answer was lost, when it stands in the conversation.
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

/** What comes from outside may have gaps, or be missing. */
const toPage = (entries?: readonly ChatEntry[] | null) => [...(entries ?? [])].filter(Boolean);

const isAnyKnown = (page: readonly ChatEntry[], known: MessageList) =>
  page.some(({ id }) => known.has(id));

function sendThrough(thread: SupportThread, { id, content, files }: UnsentMessage) {
  if (files) {
    const size = files.reduce((sum, file) => sum + file.size, 0);
    return withPatience(thread.sendAttachments(files, id), FILES_PATIENCE + size / SLOWEST);
  }
  const { text } = content.payload;
  const sending =
    content.type === 'TEXT' && typeof text === 'string'
      ? thread.sendTextMessage(text, id)
      : thread.sendMessage(toOutgoingMessage(content, thread, id));
  return withPatience(sending);
}

/** A connection that is lost may never answer. */
function withPatience<Value>(answer: Promise<Value>, patience = PATIENCE) {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The chat service doesn’t answer.')), patience);
  });
  return Promise.race([answer, limit]).finally(() => clearTimeout(timer));
}

const report = (error: unknown) => throwErrorInDev(`Support Chat ${error}`);
