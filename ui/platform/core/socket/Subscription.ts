import { randomString } from '../text/stringUtils';

export const SubscriptionState = {
  INACTIVE: 'INACTIVE',
  PENDING: 'PENDING',
  ACTIVE: 'ACTIVE',
  /** The connection is lost; it comes back by itself, unless it was closed for good. */
  ERROR: 'ERROR',
} as const;

export type SubscriptionState = keyof typeof SubscriptionState;

export type OnMessage<Body = unknown> = (body: Body) => void;
export type OnStateChanged = (state: SubscriptionState) => void;

/** A subscription to a topic, which the subscriber needs to end it. */
export interface Subscription {
  readonly topic: string;
  readonly subId: string;
  readonly onMessage: OnMessage;
  readonly onStateChanged: OnStateChanged;
}

export function createSubscription(
  topic: string,
  onMessage: OnMessage = () => {},
  onStateChanged: OnStateChanged = () => {},
): Subscription {
  return { topic, subId: randomString(20), onMessage, onStateChanged };
}
