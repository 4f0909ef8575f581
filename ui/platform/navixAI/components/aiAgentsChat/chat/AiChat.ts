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
  /** Whether the history's first page has been requested since the conversation began. */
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
  /** Notes in the chat's footer. */
  statusMessages: readonly InlineMessageItem[];
  /** The ids of replies to which the user's answer is being sent. */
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
 * A chat with one agent at a time. Running requests belong to the chat, not to the component that started
 * them. Requests for replies and the history end with the conversation, but the user's messages still reach
 * the agent.
 */
export class AiChat {
  readonly $state = atom<ChatState>({
    history: NO_HISTORY,
    statusMessages: [],
    answering: new Set(),
    isDeleting: false,
  });
  /** The agent that the user talks to. Empty until the agents are loaded. */
  agent: AiAgent = {};
  /** Text, files and answers that the service doesn't have yet. They outlive the chat's view. */
  readonly unsent = new UnsentEntries();
  /** Aborted at the end of the conversation. */
  private conversation = new AbortController();
  private opening = Promise.withResolvers<AiAgent>();
  private readonly loops = new Map<string, ReplyLoop>();
  private readonly followed = new Set<string>();
  private lastMoment = 0;
  /** Whether the agent has taken a message since the conversation began. */
  hasSent = false;
  /** Whether suggestions may be requested. Only one request follows each message of the user. */
  canUseSuggestion = true;
  initialMessage?: string;
  /** Ids of awaited suggestions, which the user hasn't asked for. If one fails, it is removed silently. */
  readonly unasked = new Set<string>();

  constructor(readonly instanceId: string) {}

  get messages() {
    return store.getMessages(this.instanceId);
  }

  set messages(messages: readonly AiAgentMessage[]) {
    store.setMessages(this.instanceId, messages);
  }

  /** Aborted when the conversation ends. Responses that arrive later no longer count. */
  get signal() {
    return this.conversation.signal;
  }

  setState(changes: Partial<ChatState>) {
    this.$state.set({ ...this.$state.get(), ...changes });
  }

  setHistory(changes: Partial<HistoryState>) {
    this.setState({ history: { ...this.$state.get().history, ...changes } });
  }

  /** Switches to an agent. If it isn't the same agent as before, the conversation ends. */
  talkTo(agent: AiAgent) {
    const previous = this.agent;
    if (!agent.remoteId || agent === previous) return;
    this.agent = agent;
    if (agent.remoteId === previous.remoteId) return;
    if (previous.remoteId) {
      this.leave(previous);
      this.messages = this.unsent.takeMessages(agent.remoteId);
    } else {
      // What the user entered before the agents were loaded is for the first agent.
      this.unsent.handOver(agent.remoteId);
      const waiting = this.unsent.takeMessages(agent.remoteId);
      if (waiting.length) this.messages = [...waiting, ...this.messages];
    }
    this.begin();
  }

  /** Ends the conversation and removes its messages when the chat's view closes. */
  close() {
    this.leave(this.agent);
    this.agent = {};
    this.begin();
    store.cleanupInstance(this.instanceId);
  }

  /** Starts the conversation again without messages, after its history has been deleted. */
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
    // Without a history to load, messages can be sent at once.
    queueMicrotask(() => this.open());
  }

  /** Lets waiting messages go out, once the agent is known and the history has loaded. */
  open() {
    if (this.agent.remoteId && !this.$state.get().history.isLoading)
      this.opening.resolve(this.agent);
  }

  /** Resolves with the agent as soon as messages can be sent. */
  whenOpen(): Promise<AiAgent> {
    return this.opening.promise;
  }

  /** Waits until the agent has finished unrequested replies, during which it accepts no messages. */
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

  /** Subscribes to the service's events. Returns a function that unsubscribes. */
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

  /** Creates a message's id, which is also its time. If the id is taken, the next millisecond is used. */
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

  /** The id of a message's element. Contains the chat's id, since two chats may show the same history. */
  toElementId(messageId: string) {
    return `${this.instanceId}-${messageId}`;
  }

  /** Changes a message that is shown, or one that waits in `unsent`. */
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

  /** Requests a reply until it arrives, and shows it in the message. Does nothing for a hidden message. */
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

  /** Requests a reply again that hasn't arrived. */
  readonly askAgain = ({ awaited, ...message }: AiAgentMessage) => {
    if (!awaited) return;
    const { url, ...changes } = awaited;
    this.update(message.id, { ...changes, awaited: undefined });
    this.follow({ ...message, ...changes }, url);
  };

  /** Continues to request a long-running reply after the page was left. Each reply is followed once. */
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
