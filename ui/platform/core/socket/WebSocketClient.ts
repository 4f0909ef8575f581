/*
 * Gives the page one shared connection for topic messages, built on the first call of
 * `getWebSocketClient`. Calls for a user's topic first turn the topic into a path under that
 * user's account, then take the same route as the general ones to the connection. The address
 * carries the session's tokens as they are at that first call.
 */
import { User } from '@tovu/runtime';
import { Session, SessionExpiredEvent } from '../session/Session';
import { SessionTokens } from '../session/SessionTokens';
import { PubSubConnection } from './PubSubConnection';
import type { OnMessage, OnStateChanged, Subscription } from './Subscription';

/** Subscribes to the service's topics. The connection closes when the session expires. */
export class WebSocketClient {
  constructor(private readonly connection: PubSubConnection) {
    Session.subscribe(SessionExpiredEvent.TYPE_ID, () => connection.close());
  }

  subscribe<Body>(topic: string, onMessage?: OnMessage<Body>, onStateChanged?: OnStateChanged) {
    return this.connection.subscribe(topic, onMessage, onStateChanged);
  }

  /** Subscribes to a topic of the signed-in user, such as "ai/events". */
  subscribeToUserTopic<Body>(
    topic: string,
    onMessage?: OnMessage<Body>,
    onStateChanged?: OnStateChanged,
  ) {
    return this.subscribe(toUserTopic(topic), onMessage, onStateChanged);
  }

  unsubscribe(subscription: Subscription) {
    return this.connection.unsubscribe(subscription);
  }

  publish(topic: string, body: unknown) {
    return this.connection.publish(topic, body);
  }

  publishUserMessage(topic: string, body: unknown) {
    return this.publish(toUserTopic(topic), body);
  }
}

function toUserTopic(topic: string) {
  // Drops one leading slash, so "ai/events" and "/ai/events" name the same topic; the account is
  // read anew at each call.
  return `/users/${User.account_id}/${topic.replace(/^\//, '')}`;
}

let client: WebSocketClient | undefined;

/** The page's only client, which connects at the first call. */
export function getWebSocketClient() {
  // `??=` builds the connection once; later calls get the same client, so all callers share its
  // subscriptions.
  client ??= new WebSocketClient(new PubSubConnection(getAddress()));
  return client;
}

function getAddress() {
  // Only a page loaded over plain http gets an unencrypted socket.
  const protocol = location.protocol === 'http:' ? 'ws:' : 'wss:';
  const fixationToken = SessionTokens.getSessionFixationToken() ?? '';
  const sessionId = SessionTokens.getActiveSessionId() ?? '';
  return `${protocol}//${location.host}/ta/ws?sft=${fixationToken}&asid=${sessionId}`;
}
