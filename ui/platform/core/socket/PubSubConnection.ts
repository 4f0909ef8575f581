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
  /** Whether the service has acknowledged the subscription, so that the subscriber gets messages. */
  isGranted: boolean;
  grant(subscription: Subscription): void;
  refuse(reason: unknown): void;
  /** Resolves the promise of `unsubscribe`; set until the service has acknowledged that. */
  end?: (nothing: null) => void;
}

const debug = newDebugger('WebSocket::Client');

/** Subscriptions to topics over a single connection. If that is lost, it connects and subscribes again. */
export class PubSubConnection {
  private readonly entries = new Map<string, Entry>();
  private channel?: WebSocketChannel;
  /** Resolves with whether the current socket has opened; `undefined` while there is no socket. */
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

  /** Waits for the service's acknowledgement if the socket is open, else ends the subscription at once. */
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

  /** Fulfils when the message has been sent. While the socket is open, messages keep their order. */
  async publish(topic: string, body: unknown): Promise<void> {
    if (typeof topic !== 'string') return Promise.reject('topic must be a string');
    const send = () => this.send('PUBLISH', { destination: topic }, body);
    if (!send() && !((await this.opening) && send())) return Promise.reject('could not publish');
  }

  /** Closes the connection for good. Subscriptions that the service hasn't acknowledged are rejected. */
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
    // Doesn't try again: the constructor of `WebSocket` throws only if the address is invalid.
    this.opening.catch(({ name }) => {
      // Logs only the error's name, since its text holds the address, and with it the session's tokens.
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

  /** Removes subscriptions whose end wasn't acknowledged yet, so that the next connection doesn't renew them. */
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

  /** Sends the subscription if the socket is open. If not, it is sent when the socket opens. */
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

/** A callback that throws must not keep other subscribers from being called. */
function call<Argument>(callback: (argument: Argument) => void, argument: Argument) {
  try {
    callback(argument);
  } catch (error) {
    reportError(error);
  }
}
