/*
 * Offers the page a support chat client through the global `supportDesk`, and carries its traffic
 * over one WebSocket. A thread turns its actions into questions, which the client numbers and
 * sends; the answer with the same number settles the waiting promise. Frames with an `event` come
 * unasked and go to the listeners instead. `connect` has to succeed before a thread is used, since
 * a question without an open socket is rejected at once. After a cut, the client connects again by
 * itself and then signals `connectedAgain`.
 */
import type {
  ChatEntry,
  ChatSignal,
  SupportAttachment,
  SupportChatClient,
  SupportChatLibrary,
  SupportEvent,
  SupportMessage,
  SupportThread,
} from '../../ui/platform/app/common/supportPanel/supportChat/SupportChatClient';
import { Listeners } from '../../ui/platform/core/collections/Listeners';

/** Replaces the script of the external chat service, and connects to the simulated one by socket. */

/** The pause between two attempts to connect, in ms. */
const PAUSE = 1000;

/**
 * The two ends of a promise that waits for its answer. The parameter type `never` lets promises
 * with different answer types share one map.
 */
interface Question {
  resolve: (answer: never) => void;
  reject: (reason: unknown) => void;
}

/**
 * An answer is the one kind of frame without an `event`, which is how `take` tells it from the
 * others.
 */
type Frame =
  | { event: 'message'; entry: SupportMessage }
  | { event: 'event'; entry: SupportEvent }
  | { event: ChatSignal }
  | { event?: undefined; number: number; answer?: unknown; refusal?: string };

class DeskClient implements SupportChatClient {
  private socket?: WebSocket;
  /**
   * Open questions by their number. An entry leaves when its answer arrives or the socket closes.
   */
  private readonly questions = new Map<number, Question>();
  private lastNumber = 0;
  private readonly events = new Listeners<[event: SupportEvent]>();
  private readonly signals = new Listeners<[signal: ChatSignal]>();
  readonly messages = new Listeners<[message: SupportMessage]>();

  async connect() {
    if (this.socket?.readyState !== WebSocket.OPEN) await this.open();
  }

  async getThread(id: string) {
    return new DeskThread(id, this);
  }

  onEvent(listener: (event: SupportEvent) => void) {
    return this.events.add(listener);
  }

  /**
   * All signals share one list of listeners, so the wrapper drops those that this listener didn't
   * ask for.
   */
  on(wanted: ChatSignal, listener: () => void) {
    return this.signals.add((signal) => {
      if (signal === wanted) listener();
    });
  }

  /**
   * Stores the question before it is sent, so that `settle` can find it by number. If it is the
   * third question, it goes out with `number: 3`, and the frame with `number: 3` settles it. The
   * number is spread last, so a field of the question can't replace it.
   */
  ask<Answer>(question: object) {
    return new Promise<Answer>((resolve, reject) => {
      if (this.socket?.readyState !== WebSocket.OPEN) {
        reject(new Error('There is no connection.'));
        return;
      }
      this.lastNumber += 1;
      this.questions.set(this.lastNumber, { resolve, reject });
      this.socket.send(JSON.stringify({ ...question, number: this.lastNumber }));
    });
  }

  /**
   * Resolves when the socket opens, and rejects if it closes before that. The desk gets the first
   * two letters of the page's language, so `en-US` is sent as `en`.
   */
  private open() {
    const { lang } = document.documentElement;
    const address = new URL(`/sandbox/desk/socket?language=${lang.slice(0, 2)}`, location.href);
    // Turns `http:` into `ws:` and `https:` into `wss:`, since only the first four letters are
    // replaced.
    address.protocol = address.protocol.replace('http', 'ws');
    const socket = new WebSocket(address);
    this.socket = socket;
    socket.addEventListener('message', ({ data }) => this.take(JSON.parse(data, completeAddress)));
    return new Promise<void>((resolve, reject) => {
      let wasOpen = false;
      socket.addEventListener('open', () => {
        wasOpen = true;
        resolve();
      });
      socket.addEventListener('close', () => {
        // Answers can't arrive on a closed socket, so open questions fail now instead of waiting
        // forever.
        for (const { reject: fail } of this.questions.values()) fail(new Error('Cut off.'));
        this.questions.clear();
        // Only a lost connection starts the retries here. A failed attempt is left to whoever
        // called `connect`, or else `reopen` would start twice for each failure. After an opening,
        // the `reject` below has no effect, as the promise is already settled.
        if (wasOpen) this.reopen();
        reject(new Error('The desk can’t be reached.'));
      });
    });
  }

  /**
   * Tries again after each failure, with the same pause and no limit.
   */
  private async reopen() {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    try {
      await this.connect();
      this.signals.call('connectedAgain');
    } catch {
      this.reopen();
    }
  }

  private take(frame: Frame) {
    if (frame.event === 'message') this.messages.call(frame.entry);
    else if (frame.event === 'event') this.events.call(frame.entry);
    else if (frame.event) this.signals.call(frame.event);
    else this.settle(frame.number, frame.answer, frame.refusal);
  }

  /**
   * A number without an open question is ignored. `isRefused` lets callers tell the desk's refusal
   * from a lost connection, whose error lacks it.
   */
  private settle(number: number, answer: unknown, refusal?: string) {
    const question = this.questions.get(number);
    this.questions.delete(number);
    if (refusal) question?.reject(Object.assign(new Error(refusal), { isRefused: true }));
    else question?.resolve(answer as never);
  }
}

class DeskThread implements SupportThread {
  /**
   * Where `loadMoreMessages` continues. It is taken from the end of each list, so the desk has to
   * send the oldest entry last.
   */
  private oldest = '';

  constructor(
    readonly idOnExternalPlatform: string,
    private readonly client: DeskClient,
  ) {}

  async recover() {
    const past = await this.ask<Awaited<ReturnType<SupportThread['recover']>>>('recover');
    this.oldest = past.messages?.at(-1)?.id ?? '';
    return past;
  }

  async loadMoreMessages() {
    const messages = await this.ask<ChatEntry[]>('older', { before: this.oldest });
    // An empty list keeps the former mark.
    this.oldest = messages.at(-1)?.id ?? this.oldest;
    return messages;
  }

  sendTextMessage(text: string, id: string) {
    return this.send({ type: 'TEXT', payload: { text } }, id);
  }

  sendMessage(message: Parameters<SupportThread['sendMessage']>[0]) {
    return this.ask<SupportMessage>('send', { message });
  }

  /**
   * The message is sent after all uploads have succeeded. If one fails, no message goes out.
   */
  async sendAttachments(files: readonly File[], id: string) {
    const attachments = await Promise.all(files.map(upload));
    return this.send({ type: 'TEXT', payload: {} }, id, attachments);
  }

  setCustomFields(fields: Record<string, string>) {
    return this.ask('describe', { fields });
  }

  onMessageCreated(listener: (message: SupportMessage) => void) {
    return this.client.messages.add(listener);
  }

  private send(messageContent: object, id: string, attachments: SupportAttachment[] = []) {
    const message = { messageContent, idOnExternalPlatform: id, attachments };
    return this.ask<SupportMessage>('send', { message });
  }

  private ask<Answer>(ask: string, more?: object) {
    return this.client.ask<Answer>({ ask, thread: this.idOnExternalPlatform, ...more });
  }
}

/**
 * Status 415, an unsupported type of file, counts as a refusal; other failures get `isRefused:
 * false`.
 */
async function upload(file: File): Promise<SupportAttachment> {
  const url = `/sandbox/desk/files/${encodeURIComponent(file.name)}`;
  const response = await fetch(url, { method: 'PUT', body: file });
  if (!response.ok)
    throw Object.assign(new Error(file.name), { isRefused: response.status === 415 });
  return { id: crypto.randomUUID(), fileName: file.name, friendlyName: file.name, url };
}

/** The machine's other name. Pages under that name have another origin, as external pages do. */
const OTHER_NAMES: Record<string, string> = { localhost: '127.0.0.1', '127.0.0.1': 'localhost' };

/** Adds the host to addresses that the simulated chat service sends without one. */
function completeAddress(key: string, value: unknown) {
  // `JSON.parse` calls this for each key at any depth, so whatever isn't a relative `url` must be
  // returned unchanged, or it would be lost from the frame.
  if (key !== 'url' || typeof value !== 'string' || !value.startsWith('/')) return value;
  const url = new URL(value, location.href);
  if (url.pathname.endsWith('/survey')) url.hostname = OTHER_NAMES[url.hostname] ?? url.hostname;
  return url.href;
}

const supportDesk: SupportChatLibrary = { createClient: () => new DeskClient() };
Object.assign(globalThis, { supportDesk });
