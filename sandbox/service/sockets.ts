/*
 * Runs a publish/subscribe service over WebSockets. listen takes over upgrade requests, applies
 * injected faults, checks the session and passes accepted sockets to connect, which logs incoming
 * frames and has handle act on them. Each connection keeps its own map of subscriptions, and
 * publish goes through all connections to find matching ones. Server code can call publish
 * directly, while clients reach it through PUBLISH frames.
 */
import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocket, WebSocketServer } from 'ws';
import type { Faults } from './faults';
import type { RequestLog } from './requestLog';
import type { Session, Sessions } from './sessions';
import { isSpeechTopic, transcribe } from './speech';

interface Frame {
  '@type': string;
  headers?: { destination?: string; 'sub-id'?: string };
  body?: unknown;
}

interface Connection {
  socket: WebSocket;
  session: Session;
  /** Topics by the ids that the client gave its subscriptions. */
  topics: Map<string, string>;
}

const POLICY_VIOLATION = 1008;

/** The publish/subscribe socket at "/ta/ws". */
export class Sockets {
  /**
   * With noServer, the library doesn't listen by itself and relies on listen to hand over each
   * upgrade.
   */
  private readonly server = new WebSocketServer({ noServer: true });
  private readonly connections = new Set<Connection>();

  constructor(
    private readonly log: RequestLog,
    private readonly faults: Faults,
  ) {}

  listen(server: Server, sessions: Sessions) {
    server.on('upgrade', async (request: IncomingMessage, stream: Duplex, head: Buffer) => {
      // The request's URL is only a path, and URL needs a base to parse it. The host is never
      // used.
      const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost');
      if (pathname !== '/ta/ws') return;
      const fault = this.faults.take('GET', request.url);
      if (fault) await wait(fault.delay ?? 0);
      // A fault with only a delay continues after the wait. One with a status also just breaks the
      // connection, without an HTTP answer.
      if (fault?.drop || fault?.lose || fault?.status) return stream.destroy();
      // The handshake is completed before the session is checked, so that a refusal can carry a
      // close code and a reason.
      this.server.handleUpgrade(request, stream, head, (socket) => {
        const id = searchParams.get('asid');
        const session = id ? sessions.findById(id) : sessions.find(request);
        if (!session || session.token !== searchParams.get('sft')) {
          return socket.close(POLICY_VIOLATION, 'No such session');
        }
        this.connect({ socket, session, topics: new Map() });
      });
    });
  }

  private connect(connection: Connection) {
    this.connections.add(connection);
    connection.socket.on('close', () => this.connections.delete(connection));
    connection.socket.on('message', (data) => {
      const frame = readFrame(String(data));
      this.log.add({ method: 'SOCKET', path: '/ta/ws', body: frame ?? String(data) });
      if (frame) this.handle(connection, frame);
    });
  }

  /**
   * Frames that aren't permitted, or whose type is unknown, are ignored without an answer.
   */
  private handle({ socket, session, topics }: Connection, { '@type': type, headers, body }: Frame) {
    const { destination = '', 'sub-id': id = '' } = headers ?? {};
    if (type === 'SUBSCRIBE' && isAllowed(session, destination)) {
      // Subscribing again with the same id replaces the earlier topic.
      topics.set(id, destination);
      send(socket, { '@type': 'SUBSCRIBED', headers });
    }
    if (type === 'UNSUBSCRIBE') {
      topics.delete(id);
      send(socket, { '@type': 'UNSUBSCRIBED', headers });
    }
    // Clients can publish only below their own prefix, though they may subscribe to shared topics
    // as well.
    if (type === 'PUBLISH' && destination.startsWith(userTopics(session))) {
      // Subscribers receive what is published. For speech, they receive the recognized text instead.
      if (!isSpeechTopic(destination)) this.publish(destination, body);
      else for (const answer of transcribe(body ?? {})) this.publish(destination, answer);
    }
  }

  /** Sends a message to everyone who subscribed to the topic. */
  publish(destination: string, body: unknown) {
    for (const { socket, topics } of this.connections) {
      // A client that subscribed twice to a topic gets the message twice, once for each
      // subscription id.
      for (const [id, topic] of topics) {
        if (topic !== destination) continue;
        send(socket, { '@type': 'MESSAGE', headers: { destination, 'sub-id': id }, body });
      }
    }
  }

  /** Closes all sockets with a code, or breaks them off without one. */
  closeAll(code?: number) {
    for (const { socket } of this.connections) {
      if (code) socket.close(code);
      else socket.terminate();
    }
    // Sockets leave the set only when their close event fires later, so the size still counts
    // those just closed.
    return this.connections.size;
  }

  /**
   * An arrow function keeps "this" bound when the method is passed on as a callback.
   */
  readonly closeSession = (ended: Session) => {
    for (const { socket, session } of this.connections) {
      if (session === ended) socket.close(POLICY_VIOLATION, 'The session has ended');
    }
  };
}

/**
 * The final slash matters: without it, the prefix of account 1 would also match the topics of
 * account 12.
 */
const userTopics = ({ account_id }: Session) => `/users/${account_id}/`;

/** Users can't subscribe to another user's topics. */
function isAllowed(session: Session, topic: string) {
  return topic.startsWith('/users/') ? topic.startsWith(userTopics(session)) : topic !== '';
}

function send(socket: WebSocket, frame: Frame) {
  // A closing socket stays in the set until its close event, so publish can still come across it.
  if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(frame));
}

function readFrame(text: string): Frame | undefined {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
