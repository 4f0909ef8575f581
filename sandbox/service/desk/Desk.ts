import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { OutgoingMessage } from '../../../ui/platform/app/common/supportPanel/supportChat/SupportChatClient';
import type { Language } from '../data/languages';
import { type DeskNews, DeskThread } from './DeskThread';

const ADDRESS = '/sandbox/desk/socket';
const LANGUAGES: readonly string[] = ['en', 'de', 'fr'];

/** A request from the script of the support chat. The response has the same number. */
export type DeskRequest = { number: number; thread: string } & (
  | { ask: 'recover' }
  | { ask: 'older'; before: string }
  | { ask: 'describe'; fields: Record<string, string> }
  | {
      ask: 'send';
      message: Pick<OutgoingMessage, 'messageContent' | 'idOnExternalPlatform'> & {
        attachments: { id: string; fileName: string; url: string }[];
      };
    }
);

/** Faults and messages of the support chat that tests can enable. */
export interface DeskSwitches {
  /** Whether the support chat closes all connections, and refuses new ones. */
  isDown?: boolean;
  /** How many of the users' next chat messages are refused. `lose` is how many get no response. */
  refuse?: number;
  lose?: number;
  /** Messages that the support chat's agent sends to all users. */
  say?: string[];
}

/** The external support chat, which has its own socket. */
export class Desk {
  private readonly server = new WebSocketServer({ noServer: true });
  private readonly threads = new Map<string, DeskThread>();
  /** The support chat's open sockets, each with the id of the conversation that it follows. */
  private readonly sockets = new Map<WebSocket, string>();
  private switches: Required<Omit<DeskSwitches, 'say'>> = { isDown: false, refuse: 0, lose: 0 };

  listen(server: Server) {
    server.on('upgrade', (request: IncomingMessage, stream: Duplex, head: Buffer) => {
      const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost');
      if (pathname !== ADDRESS) return;
      if (this.switches.isDown) {
        stream.destroy();
        return;
      }
      this.server.handleUpgrade(request, stream, head, (socket) => {
        this.sockets.set(socket, '');
        const language = searchParams.get('language') ?? '';
        socket.on('close', () => this.sockets.delete(socket));
        socket.on('message', (data) => this.answer(socket, JSON.parse(String(data)), language));
      });
    });
  }

  set({ say = [], ...switches }: DeskSwitches) {
    this.switches = { ...this.switches, ...switches };
    if (switches.isDown) for (const socket of this.sockets.keys()) socket.terminate();
    for (const text of say) for (const thread of this.threads.values()) thread.say(text);
  }

  get isDown() {
    return this.switches.isDown;
  }

  /** The support chat's simulated faults that are enabled, and what its agents know about each user. */
  describe() {
    return {
      ...this.switches,
      customers: [...this.threads.values()].map(({ customer }) => customer),
    };
  }

  reset() {
    for (const thread of this.threads.values()) thread.end();
    this.threads.clear();
    this.switches = { isDown: false, refuse: 0, lose: 0 };
  }

  private answer(socket: WebSocket, request: DeskRequest, language: string) {
    const thread = this.open(request.thread, language);
    this.sockets.set(socket, request.thread);
    const reply = (answer: object) => send(socket, { number: request.number, ...answer });
    if (request.ask === 'recover') return reply({ answer: thread.describe() });
    if (request.ask === 'older') return reply({ answer: thread.list(request.before) });
    if (request.ask === 'describe') {
      thread.customer = request.fields;
      return reply({ answer: null });
    }
    if (this.switches.refuse > 0) {
      this.switches.refuse -= 1;
      return reply({ refusal: 'The desk was told to refuse this.' });
    }
    const { idOnExternalPlatform, messageContent, attachments } = request.message;
    const { message, isNew } = thread.take(idOnExternalPlatform, messageContent, attachments);
    if (this.switches.lose > 0) {
      this.switches.lose -= 1;
      return undefined;
    }
    reply({ answer: message });
    if (isNew) this.tell(request.thread, { event: 'message', entry: message });
    return undefined;
  }

  private open(id: string, language: string) {
    const thread =
      this.threads.get(id) ??
      new DeskThread(LANGUAGES.includes(language) ? (language as Language) : 'en', (news) =>
        this.tell(id, news),
      );
    this.threads.set(id, thread);
    return thread;
  }

  private tell(thread: string, news: DeskNews) {
    for (const [socket, followed] of this.sockets) if (followed === thread) send(socket, news);
  }
}

const send = (socket: WebSocket, frame: object) => socket.send(JSON.stringify(frame));
