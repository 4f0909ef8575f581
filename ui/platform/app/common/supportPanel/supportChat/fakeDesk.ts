/*
 * Keeps the chat in memory, in one list that all clients of an instance share. Tests act as the
 * support and the network through the public methods and flags, while the chat code gets its
 * client from `createClient`. Loading and sending go through `answer`, which can delay or reject
 * them. A thread must `recover` before it can load older messages.
 */
import { Listeners } from '../../../../core/collections/Listeners';
import {
  type ChatEntry,
  type ChatSignal,
  isMessage,
  type SupportChatClient,
  type SupportEvent,
  type SupportMessage,
  type SupportThread,
} from './SupportChatClient';

/** Simulates the outside chat service in tests. Its messages survive a reload of the page. */
export class FakeDesk {
  readonly entries: ChatEntry[] = [];
  isDown = false;
  /** What happens to the next messages that the user sends. */
  readonly fates: ('refused' | 'lost' | 'unanswered')[] = [];
  /**
   * Continues the requests held back while `isSlow` is set. A test calls these functions itself.
   */
  readonly waiting: (() => void)[] = [];
  isSlow = false;
  private readonly messages = new Listeners<[SupportMessage]>();
  private readonly events = new Listeners<[SupportEvent]>();
  private readonly signals = new Listeners<[ChatSignal]>();

  constructor(
    past = 0,
    private readonly pageSize = 3,
  ) {
    for (let number = 1; number <= past; number++) this.write(`old ${number}`);
  }

  private add<Entry extends ChatEntry>(entry: Omit<Entry, 'id' | 'createdAt'>) {
    // Ids and times follow from the position: the first entry is "entry 1", one minute after the
    // epoch, and each later one a minute more. Removing entries would cause duplicate ids.
    const number = this.entries.length + 1;
    const createdAt = Temporal.Instant.fromEpochMilliseconds(number * 60_000).toString();
    const whole = { ...entry, id: `entry ${number}`, createdAt } as Entry;
    this.entries.push(whole);
    return whole;
  }

  /** Adds a message from the support. */
  write(text: string) {
    const message = this.add<SupportMessage>({
      direction: 'outbound',
      messageContent: { type: 'TEXT', payload: { text } },
    });
    // While the connection is down, the message is stored but not announced, so a client finds it
    // only by loading.
    if (!this.isDown) this.messages.call(message);
    return message;
  }

  signal(signal: ChatSignal) {
    this.signals.call(signal);
  }

  happen(event: Omit<SupportEvent, 'id' | 'createdAt'>) {
    this.events.call(this.add<SupportEvent>(event));
  }

  breakOff() {
    this.isDown = true;
  }

  reconnect() {
    // Must come before the signal, so that listeners can send requests at once.
    this.isDown = false;
    this.signals.call('connectedAgain');
  }

  private async answer<Answer>(work: () => Answer): Promise<Answer> {
    if (this.isSlow) await new Promise<void>((resolve) => this.waiting.push(resolve));
    // Checked after the wait, so a held request fails if the connection broke in the meantime.
    if (this.isDown) throw new Error('There is no connection.');
    return work();
  }

  private take(idOnExternalPlatform: string, messageContent: SupportMessage['messageContent']) {
    // Handled outside `answer`, because this promise must never settle. Nothing is stored.
    if (this.fates[0] === 'unanswered') {
      this.fates.shift();
      return new Promise<never>(() => {});
    }
    return this.answer(() => {
      // Taken only once the connection is up, so a failed attempt while it is down doesn't use up
      // a fate.
      const fate = this.fates.shift();
      if (fate === 'refused') throw { isRefused: true };
      // Sending again with the same id returns the stored message instead of adding a second one.
      const known = this.entries.find(
        (entry) => isMessage(entry) && entry.idOnExternalPlatform === idOnExternalPlatform,
      );
      const message =
        (known as SupportMessage | undefined) ??
        this.add<SupportMessage>({ direction: 'inbound', idOnExternalPlatform, messageContent });
      // Thrown after storing: the sender sees a failure, yet a retry with the same id gets the
      // existing entry.
      if (fate === 'lost') throw new Error('The answer was lost.');
      if (!known) this.messages.call(message);
      return message;
    });
  }

  readonly createClient = (): SupportChatClient => ({
    connect: () => this.answer(() => undefined),
    getThread: async () => this.createThread(),
    onEvent: (listener) => this.events.add(listener),
    on: (wanted, listener) =>
      this.signals.add((signal) => {
        if (signal === wanted) listener();
      }),
  });

  private createThread(): SupportThread {
    let oldest = 0;
    const list = () => {
      const end = oldest;
      // With 7 entries and pages of 3, the calls return entries 7 to 5, 4 to 2, then 1, then
      // nothing. Entries added later don't shift the pages, as `oldest` counts from the start.
      oldest = Math.max(0, end - this.pageSize);
      return this.entries.slice(oldest, end).reverse();
    };
    return {
      recover: () =>
        this.answer(() => {
          oldest = this.entries.length;
          return { messages: list(), inboxAssignee: { nickname: 'Tom' } };
        }),
      loadMoreMessages: () => this.answer(list),
      sendTextMessage: (text, id) => this.take(id, { type: 'TEXT', payload: { text } }),
      sendMessage: (message) => this.take(message.idOnExternalPlatform, message.messageContent),
      sendAttachments: (_files, id) => this.take(id, { type: 'TEXT', payload: {} }),
      setCustomFields: async () => undefined,
      onMessageCreated: (listener) => this.messages.add(listener),
    };
  }
}
