import { atom } from 'nanostores';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import type { AiAgentEventBus } from '../store/AiAgentEventBus';
import { AiAgentMessageStore as store } from '../store/AiAgentMessageStore';
import { aiAgentCancelRegistry } from './aiAgentCancelRegistry';
import { toResponseAddress } from './aiAgentPolling';
import { findLongReply, ReplyLoop } from './ReplyLoop';
import { UnsentEntries } from './UnsentEntries';

export interface HistoryState {
  /** Whether the first page has been asked for since the conversation began. */
  isAsked: boolean;
  isLoading: boolean;
  isLoadingMore: boolean;
  currentPage: number;
  totalMessages: number;
  pageSize: number;
  hasHistoryLoadFailed: boolean;
}

interface ChatState {
  history: HistoryState;
  /** What the footer says. */
  statusMessages: readonly InlineMessageItem[];
  /** The replies to which the user's answer is on its way. */
  answering: ReadonlySet<string>;
  isDeleting: boolean;
}

const NO_HISTORY: HistoryState = {
  isAsked: false,
  isLoading: false,
  isLoadingMore: false,
  currentPage: 0,
  totalMessages: 0,
  pageSize: 0,
  hasHistoryLoadFailed: false,
};

/**
 * A chat with one agent at a time. All that it has begun belongs to it, not to the component that asked
 * for it. Loops and history requests end with the conversation; what the user has sent reaches the
 * agent all the same.
 */
export class AiChat {
  readonly $state = atom<ChatState>({
    history: NO_HISTORY,
    statusMessages: [],
    answering: new Set(),
    isDeleting: false,
  });
  /** Nobody until the agents are there. */
  agent: AiAgent = {};
  /** What waits for the service, and outlives the chat's view. */
  readonly unsent = new UnsentEntries();
  /** Aborted at the end of the conversation. */
  private conversation = new AbortController();
  private opening = Promise.withResolvers<AiAgent>();
  private readonly loops = new Map<string, ReplyLoop>();
  private readonly followed = new Set<string>();
  private lastMoment = 0;
  /** Whether the agent has taken a message since the conversation began. */
  hasSent = false;
  /** Suggestions are asked for once after each message of the user. */
  canUseSuggestion = true;
  initialMessage?: string;
  /** Awaited messages that nobody has asked for. One that fails goes without a word. */
  readonly unasked = new Set<string>();

  constructor(readonly instanceId: string) {}

  get messages() {
    return store.getMessages(this.instanceId);
  }

  set messages(messages: readonly AiAgentMessage[]) {
    store.setMessages(this.instanceId, messages);
  }

  /** Aborted once what arrives doesn't count any more. */
  get signal() {
    return this.conversation.signal;
  }

  setState(changes: Partial<ChatState>) {
    this.$state.set({ ...this.$state.get(), ...changes });
  }

  setHistory(changes: Partial<HistoryState>) {
    this.setState({ history: { ...this.$state.get().history, ...changes } });
  }

  /** Another agent ends the conversation with the last one. */
  talkTo(agent: AiAgent) {
    const previous = this.agent;
    if (!agent.remoteId || agent === previous) return;
    this.agent = agent;
    if (agent.remoteId === previous.remoteId) return;
    if (previous.remoteId) {
      this.leave(previous);
      this.messages = this.unsent.takeMessages(agent.remoteId);
    } else {
      // What was written before anybody was there is for whoever comes.
      this.unsent.handOver(agent.remoteId);
      const waiting = this.unsent.takeMessages(agent.remoteId);
      if (waiting.length) this.messages = [...waiting, ...this.messages];
    }
    this.begin();
  }

  /** The view goes, and with it what it shows. */
  close() {
    this.leave(this.agent);
    this.agent = {};
    this.begin();
    store.cleanupInstance(this.instanceId);
  }

  /** All that was said is gone. */
  forget() {
    this.endConversation();
    this.unsent.forgetReplies(this.agent);
    this.messages = [];
    this.begin();
  }

  private leave(agent: AiAgent) {
    this.unsent.keepMessages(agent.remoteId, this.messages);
    this.endConversation();
    this.initialMessage = undefined;
    this.hasSent = false;
    if (!agent.remoteId) return;
    this.opening.resolve(agent);
    this.opening = Promise.withResolvers();
  }

  private endConversation() {
    this.conversation.abort();
    for (const loop of this.loops.values()) loop.stop();
    for (const id of this.loops.keys()) aiAgentCancelRegistry.unregister(this.toElementId(id));
    this.loops.clear();
    this.followed.clear();
  }

  private begin() {
    if (this.signal.aborted) this.conversation = new AbortController();
    this.canUseSuggestion = true;
    this.setState({ history: NO_HISTORY, statusMessages: [] });
    // Views that show no history don't wait for it.
    queueMicrotask(() => this.open());
  }

  /** Lets go what has waited for the agent and the history. */
  open() {
    if (this.agent.remoteId && !this.$state.get().history.isLoading)
      this.opening.resolve(this.agent);
  }

  /** Whom a message is for, once it can go. */
  whenOpen(): Promise<AiAgent> {
    return this.opening.promise;
  }

  /**
   * An agent at work takes no message, not even when nobody has asked for that work. What the user says
   * meanwhile goes out after it.
   */
  whenQuiet(): Promise<unknown> {
    if (!this.messages.some(this.isUnaskedWork)) return Promise.resolve();
    const { signal } = this;
    return new Promise<unknown>((resolve) => {
      const stop = store.subscribe(this.instanceId, () => {
        if (this.messages.some(this.isUnaskedWork)) return;
        stop();
        resolve(undefined);
      });
      signal.addEventListener('abort', resolve, { once: true });
    });
  }

  readonly isUnaskedWork = ({ id, status }: AiAgentMessage) =>
    status === 'USER_POLLING' && this.unasked.has(id);

  /** The service's events, until what is returned is called. */
  connect(bus: AiAgentEventBus) {
    return bus.subscribe(
      ({ status, message_key = '' }) => {
        if (status !== 'STREAMING_RESPONSE') return;
        for (const loop of this.loops.values()) loop.handleText(message_key);
      },
      (isActive) => {
        if (isActive) return;
        for (const loop of this.loops.values()) loop.handleLoss();
      },
    );
  }

  /** The moment of a message, which is also its id; a taken one moves on. */
  createId() {
    let moment = Math.max(Date.now(), this.lastMoment + 1);
    const isTaken = () => {
      const id = new Date(moment).toISOString();
      return this.messages.some((message) => message.id === id);
    };
    while (isTaken()) moment += 1;
    this.lastMoment = moment;
    return new Date(moment).toISOString();
  }

  createMessage(changes: Partial<AiAgentMessage>): AiAgentMessage {
    return {
      id: this.createId(),
      sender: 'agent',
      text: '',
      status: 'USER_POLLING',
      key: '',
      actions: {},
      sources: [],
      ...changes,
    };
  }

  /** Two chats may show the same history. */
  toElementId(messageId: string) {
    return `${this.instanceId}-${messageId}`;
  }

  /** Changes a message, wherever it waits. */
  update(messageId: string, changes: Partial<AiAgentMessage>) {
    if (!this.isShown(messageId)) {
      this.unsent.updateMessage(messageId, changes);
    } else if (changes.status === 'ERROR' && this.unasked.has(messageId)) {
      this.messages = this.messages.filter(({ id }) => id !== messageId);
    } else {
      store.updateMessage(this.instanceId, messageId, changes);
    }
  }

  private isShown(messageId: string) {
    return this.messages.some(({ id }) => id === messageId);
  }

  /** Asks for a reply until it is there, and shows it in the message, as long as that is shown itself. */
  follow(message: AiAgentMessage, url?: string) {
    if (!this.isShown(message.id)) return;
    this.loops.get(message.id)?.stop();
    const loop = new ReplyLoop({
      message,
      url,
      agentId: this.agent.remoteId,
      onChange: (changes) => this.update(message.id, changes),
      onEnd: () => this.unfollow(message.id),
    });
    this.loops.set(message.id, loop);
    aiAgentCancelRegistry.register(this.toElementId(message.id), () => {
      loop.stop();
      this.unfollow(message.id);
    });
    loop.start();
  }

  /** Asks again for a reply that hasn't come. */
  readonly askAgain = ({ awaited, ...message }: AiAgentMessage) => {
    if (!awaited) return;
    const { url, ...changes } = awaited;
    this.update(message.id, { ...changes, awaited: undefined });
    this.follow({ ...message, ...changes }, url);
  };

  /** Goes on with a reply that was in work when the page was left, each by its key. */
  resume(message: AiAgentMessage) {
    const key = findLongReply(message.text);
    if (!key || message.status !== 'AGENT_COMPLETED' || this.followed.has(key)) return;
    this.followed.add(key);
    const changes = { status: 'MESSAGE_BLOCKING', key } as const;
    this.update(message.id, changes);
    this.follow({ ...message, ...changes }, toResponseAddress(key));
  }

  private unfollow(messageId: string) {
    this.loops.delete(messageId);
    aiAgentCancelRegistry.unregister(this.toElementId(messageId));
  }
}
