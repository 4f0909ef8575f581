import { serviceAddress } from '../http/serviceAddress';
import { sendRequest } from '../http/transport';
import { getEnv } from '../shell/env';
import { whenShellReady } from '../shell/ShellBridge';
import { maskSecrets } from './maskSecrets';

/** A record of the service's error log. */
export interface StackTraceMessage {
  /** The error's message, usually after the name of the code that caught the error. */
  error: string;
  stack: string;
  /** The page's address when the error happened. */
  url: string;
  /** The script that the error arose in. */
  source?: string;
  /** The hash of the page's address when the error happened. */
  path?: string;
}

/** How many errors are stored while the device has no network. New ones replace the oldest. */
const QUEUE_LIMIT = 100;
const POST_TIMEOUT = 5000;

const IGNORED_MESSAGES = [
  "'status'",
  'nrWrapper',
  'Out of memory',
  "Failed to execute 'querySelectorAll' on 'Document': 'div:has(> iframe[id=",
  `Blocked a frame with origin "${location.origin}"`,
];

/** Known harmless errors aren't reported, nor errors without a stack, which nobody could look into. */
function isIgnored(message: string, stack: string) {
  return !stack.includes('\n') || IGNORED_MESSAGES.some((text) => message.includes(text));
}

/** What the logger needs of `DeviceConnectionStatus`. */
interface DeviceNetwork {
  getStatus(): string;
  statusChange(callback: (status: string) => void): void;
}

/** Reports errors that happen in the client to the service. */
export class StackTraceLogger {
  messages: StackTraceMessage[] = [];
  private network?: DeviceNetwork;

  constructor(
    readonly url = '/ta/rest/ui/stacktrace',
    readonly batchSize = 1,
    /** Whether the page is one of the phone app's own files. */
    readonly isOfflineMode = !location.protocol.startsWith('http'),
  ) {}

  /** Reports uncaught errors from now on, and sends the records that waited for the network. */
  start(network: DeviceNetwork) {
    Object.assign(globalThis, { stackTraceLogger: this });
    this.network = network;
    network.statusChange((status) => {
      if (status === 'online') this.sendDue();
    });
    // Waits for the phone app to start, since it isn't known before whether there is a network.
    whenShellReady().then(() => this.sendDue());
    const previous = window.onerror;
    window.onerror = (...args) => {
      const [event, source, , , error] = args;
      const message = typeof event === 'string' ? event : event.type;
      const stack = error?.stack ?? '';
      // Returns nothing for ignored errors, so that the browser logs them in its own way.
      if (isIgnored(error?.message ?? message, stack)) return;
      this.log({
        error: `Captured in window.onerror: ${message}`,
        stack,
        source,
        url: location.href,
        path: location.hash,
      });
      console.error(stack);
      return previous ? previous.apply(window, args) : true;
    };
  }

  log(record: StackTraceMessage) {
    if (isIgnored(record.error, record.stack ?? '')) return;
    this.messages.push(maskRecord(record));
    if (this.messages.length > QUEUE_LIMIT) this.messages.shift();
    this.sendDue();
  }

  send(messages: StackTraceMessage[]) {
    return sendRequest({
      method: 'POST',
      url: (this.isOfflineMode ? serviceAddress.secureHost : '') + this.url,
      headers: { 'Content-Type': 'application/json; charset=UTF-8' },
      body: JSON.stringify({ platform: navigator.platform, agent: navigator.userAgent, messages }),
      timeout: POST_TIMEOUT,
    }).promise;
  }

  private sendDue() {
    if (this.messages.length < this.batchSize || this.isDeviceOffline()) return;
    // Error records that can't be posted are lost: reporting this failure would only fail again.
    this.send(this.messages.splice(0, this.batchSize)).then(
      () => this.sendDue(),
      () => {},
    );
  }

  /** In a browser, the network's state is unknown, so errors are always reported to the service. */
  private isDeviceOffline() {
    return getEnv().hybrid && this.network?.getStatus() === 'offline';
  }
}

function maskRecord(record: StackTraceMessage) {
  return Object.fromEntries(
    Object.entries(record).map(([field, value]) => [field, value && maskSecrets(String(value))]),
  ) as unknown as StackTraceMessage;
}

export const stackTraceLogger = new StackTraceLogger();
