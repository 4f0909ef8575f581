import { newDebugger } from '@tovu/runtime';
import { createWebSocketChannel, type WebSocketChannel } from './createWebSocketChannel';
import {
  createSubscription,
  type OnMessage,
  type OnStateChanged,
  type Subscription,
} from './Subscription';

const RECONNECT_TIMEOUT = 5000;
const POLICY_VIOLATION = 1008;

interface SocketFrame {
  '@type':
    | 'SUBSCRIBE'
    | 'SUBSCRIBED'
    | 'UNSUBSCRIBE'
    | 'UNSUBSCRIBED'
    | 'PUBLISH'
    | 'MESSAGE'
    | 'PING';
  headers?: { destination?: string; 'sub-id'?: string };
  body?: unknown;
}

interface Entry {
  subscription: Subscription;
  /** The subscriber has its handle, and gets messages. */
  isGranted: boolean;
  grant(subscription: Subscription): void;
  refuse(reason: unknown): void;
  /** Set while the service has still to acknowledge the end. */
  end?: (nothing: null) => void;
}

const debug = newDebugger('WebSocket::Client');

/** Topics over one connection, which comes back after a loss and brings the subscriptions back. */
export class PubSubConnection {
  private readonly entries = new Map<string, Entry>();
  private channel?: WebSocketChannel;
  /** Whether the current socket opens; absent while there is none. */
  private opening?: Promise<boolean>;
  private reconnection?: ReturnType<typeof setTimeout>;
  private isClosed = false;

  constructor(private readonly url: string) {
    this.connect();
  }

  /** Fulfils when the service has acknowledged the subscription. */
  async subscribe<Body>(
    topic: string,
    onMessage?: OnMessage<Body>,
    onStateChanged?: OnStateChanged,
  ): Promise<Subscription> {
    if (!topic) throw new Error('Topic cannot be undefined or empty.');
    if (this.isClosed) throw new Error('Client not initalized');
    const subscription = createSubscription(topic, onMessage as OnMessage, onStateChanged);
    return new Promise((grant, refuse) => {
      const entry = { subscription, isGranted: false, grant, refuse };
      this.entries.set(subscription.subId, entry);
      this.sendSubscribe(entry);
    });
  }

  /** Without an open socket there is no answer to wait for: the subscription just ends. */
  unsubscribe(subscription: Subscription): Promise<null> {
    if (!subscription) return Promise.reject('subscription cannot be empty');
    const entry = this.entries.get(subscription.subId);
    if (entry?.end) return Promise.reject('unsubscription has been pending already');
    if (!entry || !this.send('UNSUBSCRIBE', toHeaders(subscription))) {
      this.entries.delete(subscription.subId);
      return Promise.resolve(null);
    }
    return new Promise((end) => {
      entry.end = end;
    });
  }

  /** Fulfils when the message is on its way: at once, and so in its order, while the socket is open. */
  async publish(topic: string, body: unknown): Promise<void> {
    if (typeof topic !== 'string') return Promise.reject('topic must be a string');
    const send = () => this.send('PUBLISH', { destination: topic }, body);
    if (!send() && !((await this.opening) && send())) return Promise.reject('could not publish');
  }

  /** For good: who still waits for a subscription is refused. */
  close() {
    this.isClosed = true;
    clearTimeout(this.reconnection);
    const { channel } = this;
    this.handleLoss();
    for (const { isGranted, refuse } of this.entries.values()) {
      if (!isGranted) refuse(new Error('The connection was closed'));
    }
    this.entries.clear();
    channel?.close();
  }

  private connect() {
    this.opening = new Promise((resolve) => {
      this.channel = createWebSocketChannel(this.url, {
        onOpen: () => {
          debug('connected');
          resolve(true);
          for (const entry of this.entries.values()) this.sendSubscribe(entry);
        },
        onMessage: (text) => this.handleFrame(text),
        onError: () => {
          debug('error');
          this.reportLoss();
        },
        onClose: (code) => {
          resolve(false);
          this.handleClose(code);
        },
      });
    });
    // An address that no socket can be made for won't get better.
    this.opening.catch(({ name }) => {
      // The error's text holds the address, and with it the tokens of the session.
      console.error(`No socket can be opened: ${name}`);
      this.close();
    });
  }

  private handleClose(code: number) {
    debug(`closed with ${code}`);
    if (this.isClosed) return;
    if (code === POLICY_VIOLATION) {
      this.close();
      return;
    }
    this.handleLoss();
    this.reconnection = setTimeout(() => this.connect(), RECONNECT_TIMEOUT);
  }

  /** Subscriptions that were being ended have ended, so that they don't come back. */
  private handleLoss() {
    this.channel = undefined;
    this.opening = undefined;
    for (const [subId, { end }] of this.entries) {
      if (!end) continue;
      this.entries.delete(subId);
      end(null);
    }
    this.reportLoss();
  }

  private reportLoss() {
    for (const { isGranted, subscription } of this.entries.values()) {
      if (isGranted) call(subscription.onStateChanged, 'ERROR');
    }
  }

  private handleFrame(text: string) {
    const frame = parseFrame(text);
    debug(`received ${frame?.['@type']}`);
    const entry = this.entries.get(frame?.headers?.['sub-id'] ?? '');
    if (!frame || !entry) return;
    const { subscription } = entry;
    if (frame['@type'] === 'MESSAGE' && entry.isGranted) call(subscription.onMessage, frame.body);
    if (frame['@type'] === 'SUBSCRIBED') {
      entry.isGranted = true;
      entry.grant(subscription);
      call(subscription.onStateChanged, 'ACTIVE');
    }
    if (frame['@type'] === 'UNSUBSCRIBED' && entry.end) {
      this.entries.delete(subscription.subId);
      entry.end(null);
    }
  }

  /** What can't be sent now is sent when the socket opens. */
  private sendSubscribe({ subscription }: Entry) {
    if (!this.send('SUBSCRIBE', toHeaders(subscription))) return;
    call(subscription.onStateChanged, 'PENDING');
  }

  private send(type: SocketFrame['@type'], headers: SocketFrame['headers'], body?: unknown) {
    const frame: SocketFrame = { '@type': type, headers, body };
    const isSent = this.channel?.send(JSON.stringify(frame)) ?? false;
    debug(`${isSent ? 'sent' : 'not connected for'} ${type} ${headers?.destination}`);
    return isSent;
  }
}

function toHeaders({ topic, subId }: Subscription) {
  return { destination: topic, 'sub-id': subId };
}

function parseFrame(text: string): SocketFrame | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** One subscriber's fault must not keep anything from the others. */
function call<Argument>(callback: (argument: Argument) => void, argument: Argument) {
  try {
    callback(argument);
  } catch (error) {
    reportError(error);
  }
}
