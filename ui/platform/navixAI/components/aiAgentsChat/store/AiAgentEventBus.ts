import { Listeners } from '../../../../core/collections/Listeners';
import type { Subscription, SubscriptionState } from '../../../../core/socket/Subscription';
import { getWebSocketClient, type WebSocketClient } from '../../../../core/socket/WebSocketClient';

const TOPIC = 'ai/events';

/** What the service tells of its own accord. */
export interface AiAgentEvent {
  /** "STREAMING_RESPONSE", "RECOMMENDING", or a kind that we don't know. */
  status?: string;
  /** JSON, whose content depends on the status. */
  message?: string;
  /** The reply that it belongs to. */
  message_key?: string;
}

/** The bridge between a chat and the service's events. Each chat gets those of all, and picks by key. */
export class AiAgentEventBus {
  readonly subscribers = new Listeners<[AiAgentEvent]>();
  readonly activeSubscribers = new Listeners<[isActive: boolean]>();
  subscriptionRef?: Promise<Subscription>;
  /** Whether events arrive. */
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

  /** Returns what removes both listeners. `onActive` is called at once, too. */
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
    // One that was never granted has been reported already.
    subscriptionRef?.then((subscription) => client?.unsubscribe(subscription)).catch(() => {});
  }

  private handleLoss(error: unknown) {
    console.error(error);
    this.onWsStatusChange('ERROR');
  }
}
