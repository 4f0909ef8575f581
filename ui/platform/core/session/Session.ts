/*
 * Keeps the ids and the state of the page's session and tells listeners about changes. The methods
 * that change the state do so before they publish, so a listener that asks the session finds the
 * new state. SessionStateRelay listens to these events to inform other tabs, and calls the same
 * methods when it hears from one.
 */
import { Observer } from '../collections/Observer';
import { parseQueryString } from '../text/addressQuery';

export const SESSION_STATES = {
  UNKNOWN: 'UNKNOWN',
  ACTIVE: 'ACTIVE',
  EXPIRING: 'EXPIRING',
  SWITCHED: 'SWITCHED',
  SWITCHING: 'SWITCHING',
  EXPIRED: 'EXPIRED',
} as const;

/**
 * Made from the keys, so each key has to equal its value.
 */
type SessionState = keyof typeof SESSION_STATES;

export interface SessionIds {
  sid?: string;
  /** The id of the login session from which this one was started, if any. */
  psid?: string;
}

export interface SessionSnapshot extends SessionIds {
  state: SessionState;
}

export const SessionCreatedEvent = { TYPE_ID: 'CREATED' } as const;
export const SessionExpiredEvent = { TYPE_ID: 'EXPIRED' } as const;
export const SessionSwitchedEvent = { TYPE_ID: 'SWITCHED' } as const;
export const SessionSwitchingEvent = { TYPE_ID: 'SWITCHING' } as const;

/** The payload of each session event, by the event's name. */
interface SessionEvents {
  CREATED: SessionSnapshot;
  EXPIRED: { irrevocable?: boolean };
  SWITCHED: { prevSnapshot: SessionSnapshot; newSnapshot: SessionSnapshot };
  SWITCHING: SessionSnapshot;
}

type SessionEvent = keyof SessionEvents;
type Listener<Event extends SessionEvent> = (payload: SessionEvents[Event]) => void;

/** The session's state on this page. After its end, only `activate` makes the session active again. */
export class SessionClass {
  private state: SessionState = 'UNKNOWN';
  private sid?: string;
  private psid?: string;
  private readonly events = new Observer({
    events: ['SWITCHING', 'SWITCHED', 'EXPIRED', 'CREATED'] satisfies SessionEvent[],
  });

  getId() {
    return this.sid;
  }

  getParentId() {
    return this.psid;
  }

  getState() {
    return this.state;
  }

  getSnapshot(): SessionSnapshot {
    return { sid: this.sid, state: this.state, psid: this.psid };
  }

  /**
   * A session that was started from another one, and so has a psid, counts as a shadow.
   */
  isShadow() {
    return Boolean(this.psid);
  }

  /**
   * SWITCHING already counts as an end, although the ids are still the old ones.
   */
  isEnded() {
    return ['EXPIRED', 'SWITCHING', 'SWITCHED'].includes(this.state);
  }

  getSessionFixationToken() {
    return parseQueryString(location.search).sft;
  }

  activate({ sid, psid }: SessionIds) {
    this.sid = sid;
    this.state = 'ACTIVE';
    // Without a psid the earlier one stays: after A with parent P, activating B alone leaves P in
    // place. A switch replaces both ids instead.
    if (psid) this.psid = psid;
    this.publish('CREATED', this.getSnapshot());
  }

  expire(irrevocable?: boolean) {
    // Listeners hear of one expiry only, and a repeated call can't change the irrevocable flag
    // they were given.
    if (this.state === 'EXPIRED') return;
    this.state = 'EXPIRED';
    this.publish('EXPIRED', { irrevocable });
  }

  /** Called when another tab has started a different session, which replaces the one of this page. */
  switch({ sid, psid }: SessionIds) {
    // Taken first, since the old ids and state are overwritten below.
    const prevSnapshot = this.getSnapshot();
    this.state = 'SWITCHED';
    this.sid = sid;
    this.psid = psid;
    this.publish('SWITCHED', { prevSnapshot, newSnapshot: this.getSnapshot() });
  }

  switching() {
    // Keeps an ended session from returning to SWITCHING, and an unknown one from leaving UNKNOWN
    // without an activation.
    if (this.state !== 'ACTIVE') return;
    this.state = 'SWITCHING';
    this.publish('SWITCHING', this.getSnapshot());
  }

  subscribe<Event extends SessionEvent>(event: Event, listener: Listener<Event>) {
    this.events.subscribe(event, listener);
  }

  unsubscribe<Event extends SessionEvent>(event: Event, listener: Listener<Event>) {
    this.events.unsubscribe(event, listener);
  }

  /**
   * Makes a separate subscription for each event, so a listener has to be unsubscribed from each
   * one as well.
   */
  subscribeToAll<Event extends SessionEvent>(events: Event[], listener: Listener<Event>) {
    for (const event of events) this.events.subscribe(event, listener);
  }

  /**
   * The listener isn't told which event came, only its payload: the irrevocable flag after an
   * expiry, two snapshots after a switch.
   */
  onDestroyed(listener: Listener<'SWITCHED' | 'EXPIRED'>) {
    this.subscribeToAll(['SWITCHED', 'EXPIRED'], listener);
  }

  private publish<Event extends SessionEvent>(event: Event, payload: SessionEvents[Event]) {
    this.events.publish(event, payload);
  }
}

export const Session = new SessionClass();
