import { Listeners } from '../../../../core/collections/Listeners';
import type { Subscription, SubscriptionState } from '../../../../core/socket/Subscription';
import { getWebSocketClient, type WebSocketClient } from '../../../../core/socket/WebSocketClient';

const TOPIC = 'ai/events';

/** An event that the service sends through the socket. */
export interface AiAgentEvent {
  /** "STREAMING_RESPONSE", "RECOMMENDING", or a status that the client doesn't know. */
  status?: string;
  /** JSON: a piece of a reply's text, or suggestions for the next question, depending on `status`. */
  message?: string;
  /** The key of the reply that the event belongs to. */
  message_key?: string;
}

/** Passes the service's events to a chat. Each chat gets all events, and selects its own by their key. */
export class AiAgentEventBus {
  readonly subscribers = new Listeners<[AiAgentEvent]>();
  readonly activeSubscribers = new Listeners<[isActive: boolean]>();
  subscriptionRef?: Promise<Subscription>;
  /** Whether the socket delivers events. */
  active = false;
  client?: WebSocketClient;

  init() {
    try {
      this.client = getWebSocketClient();
      this.subscriptionRef = this.client.subscribeToUserTopic<AiAgentEvent>(
        TOPIC,
        (event) => this.publish(event),
        (state) => this.onWsStatusChange(state),
      );
      this.subscriptionRef.catch((error) => this.handleLoss(error));
    } catch (error) {
      this.handleLoss(error);
    }
  }

  /** Calls `onActive` with whether the socket works, first at once. The result removes both listeners. */
  subscribe(listener: (event: AiAgentEvent) => void, onActive?: (isActive: boolean) => void) {
    const remove = this.subscribers.add(listener);
    const removeActive = onActive && this.activeSubscribers.add(onActive);
    onActive?.(this.active);
    return () => {
      remove();
      removeActive?.();
    };
  }

  publish(event: AiAgentEvent) {
    this.subscribers.call(event);
  }

  publishActiveStatus(isActive: boolean) {
    this.activeSubscribers.call(isActive);
  }

  onWsStatusChange(state: SubscriptionState) {
    if (state !== 'ACTIVE' && state !== 'ERROR') return;
    this.active = state === 'ACTIVE';
    this.publishActiveStatus(this.active);
  }

  publishToServer(body: unknown) {
    try {
      this.client?.publishUserMessage(TOPIC, body).catch(console.error);
    } catch (error) {
      console.error(error);
    }
  }

  clear() {
    this.subscribers.clear();
    const { client, subscriptionRef } = this;
    this.subscriptionRef = undefined;
    // Ignores the error of a subscription that has failed, since it is logged already.
    subscriptionRef?.then((subscription) => client?.unsubscribe(subscription)).catch(() => {});
  }

  private handleLoss(error: unknown) {
    console.error(error);
    this.onWsStatusChange('ERROR');
  }
}
