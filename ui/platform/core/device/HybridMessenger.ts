import { Observer } from '../collections/Observer';

/** A message between two windows, as it is sent: `args` is a list as JSON text. */
interface HybridMessage {
  key: string;
  id: number;
  args: string;
}

export interface HybridMessageRecord {
  key: string;
  /** The request's id, which its response carries too. */
  id: number;
  args: unknown[];
}

/** The id of the iframe that contains the company's site, on pages that embed the site. */
const WEB_FRAME = 'web-frame';
const REQUEST = /_REQUEST$/;

/** The names of the messages for a request: the request itself, its response, and its error. */
export function hybridMessageKeys(name: string) {
  const prefix = name.toUpperCase();
  return {
    REQUEST: `${prefix}_REQUEST`,
    RESPONSE: `${prefix}_RESPONSE`,
    ERROR: `${prefix}_ERROR`,
  };
}

/**
 * Carries named messages between two pages of the phone app, one of which holds the other in a frame.
 * Subscribers get a `HybridMessageRecord`.
 */
class HybridMessengerClass extends Observer {
  /** Starts listening to messages from the page that embeds this one, or that is embedded in it. */
  start() {
    window.addEventListener('message', this.handleMessage);
  }

  hasPeer() {
    return findPeer() !== undefined;
  }

  /** Lets subscribers receive the request with this name, its response and its error. */
  addSupportedMessages(name: string) {
    for (const key of Object.values(hybridMessageKeys(name))) this.addEvent(key);
  }

  send(key: string, id: number, ...args: unknown[]) {
    const peer = findPeer();
    if (!peer) throw new Error(`There is no page that ${key} could be sent to.`);
    const message: HybridMessage = { key, id, args: JSON.stringify(args) };
    peer.page.postMessage(message, peer.origin ?? '*');
  }

  private readonly handleMessage = ({ data, source, origin }: MessageEvent) => {
    const peer = findPeer();
    if (!peer || source !== peer.page || (peer.origin && origin !== peer.origin)) return;
    const message = readMessage(data);
    if (!message) return;
    const { key, id } = message;
    if (this._events.includes(key)) {
      this.publish(key, message);
    } else if (REQUEST.test(key)) {
      const reason = `Message type ${key} is not listened by any hybrid service.`;
      this.send(key.replace(REQUEST, '_ERROR'), id, reason);
    }
  };
}

interface Peer {
  page: Window;
  /** The origin of the page that gets the messages. Missing if it is one of the phone app's own files. */
  origin?: string;
}

/** The page that this page is embedded in, or else the page that this page embeds. */
function findPeer(): Peer | undefined {
  if (window.parent !== window) {
    return { page: window.parent, origin: nameOrigin(location.ancestorOrigins?.[0]) };
  }
  const frame = document.getElementById(WEB_FRAME);
  if (!(frame instanceof HTMLIFrameElement) || !frame.contentWindow) return undefined;
  return { page: frame.contentWindow, origin: nameOrigin(frame.src) };
}

function nameOrigin(address = '') {
  return /^https?:/.test(address) ? new URL(address).origin : undefined;
}

function readMessage(data?: Partial<HybridMessage> | null): HybridMessageRecord | undefined {
  if (typeof data?.key !== 'string' || typeof data.id !== 'number') return undefined;
  try {
    const args: unknown = JSON.parse(data.args ?? '');
    return Array.isArray(args) ? { key: data.key, id: data.id, args } : undefined;
  } catch {
    return undefined;
  }
}

export const HybridMessenger = new HybridMessengerClass();
