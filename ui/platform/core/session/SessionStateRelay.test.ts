/*
 * Plays one tab among several: a session with its relay is this page, hand-made storage events are
 * the other tabs, and the stored entry is what those would read. The relay is kept outside the
 * tests so that it can be stopped after each one; otherwise its listener would go on answering the
 * events of later tests.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SessionClass, type SessionIds, type SessionSnapshot } from './Session';
import { SessionStateRelayClass } from './SessionStateRelay';

let relay: SessionStateRelayClass | undefined;

afterEach(() => {
  relay?.stop();
  localStorage.clear();
  vi.restoreAllMocks();
});

/**
 * The relay starts before the activation, or the session's creation wouldn't be stored. Without
 * ids the session stays UNKNOWN.
 */
function startSession(ids?: SessionIds) {
  const session = new SessionClass();
  relay = new SessionStateRelayClass(session);
  relay.start();
  if (ids) session.activate(ids);
  return session;
}

/**
 * Browsers don't send this event to the tab that wrote the entry, so it is made by hand. A string
 * is passed on as it is, to allow malformed JSON, and null means that the entry was removed.
 */
function hear(value: Partial<SessionSnapshot> | string | null) {
  const newValue = typeof value === 'string' || !value ? value : JSON.stringify(value);
  window.dispatchEvent(new StorageEvent('storage', { key: 'ssnap', newValue }));
}

const stored = () => JSON.parse(localStorage.getItem('ssnap') ?? 'null');

const plain = { sid: 'A' };
const shadow = { sid: 'C', psid: 'A' };

// Each row has the page's own ids, the snapshot heard, and the state and id expected afterwards.
// For the sister shadow, the own ids are C and A; the D that is heard has the parent A, which is
// among them, so the page stays with C.
test.each([
  ['another session', plain, { sid: 'B', state: 'ACTIVE' }, 'SWITCHED', 'B'],
  ['the same session', plain, { sid: 'A', state: 'ACTIVE' }, 'ACTIVE', 'A'],
  ['a shadow of its own', plain, { sid: 'D', psid: 'A', state: 'ACTIVE' }, 'ACTIVE', 'A'],
  ['its parent', shadow, { sid: 'A', state: 'ACTIVE' }, 'ACTIVE', 'C'],
  ['a sister shadow', shadow, { sid: 'D', psid: 'A', state: 'ACTIVE' }, 'ACTIVE', 'C'],
  ['the end of itself, a shadow', shadow, { sid: 'C', state: 'EXPIRED' }, 'EXPIRED', 'C'],
  ['the end of its parent', shadow, { sid: 'A', state: 'EXPIRED' }, 'ACTIVE', 'C'],
  ['the end of its shadow', plain, { sid: 'C', psid: 'A', state: 'EXPIRED' }, 'ACTIVE', 'A'],
  ['the end of a strange shadow', plain, { sid: 'C', psid: 'B', state: 'EXPIRED' }, 'EXPIRED', 'A'],
  ['a switch that has begun', plain, { sid: 'A', state: 'SWITCHING' }, 'SWITCHING', 'A'],
  ['a removed entry', plain, null, 'EXPIRED', 'A'],
  ['a malformed entry', plain, '{sid', 'ACTIVE', 'A'],
  ['anything, before it is known', undefined, { sid: 'B', state: 'ACTIVE' }, 'UNKNOWN', undefined],
] as const)('a tab that hears of %s', (_name, own, heard, state, sid) => {
  const session = startSession(own);
  hear(heard);
  expect([session.getState(), session.getId()]).toEqual([state, sid]);
});

test('other tabs are told of everything but a switch', () => {
  const session = startSession({ sid: 'A' });
  expect(stored()).toEqual({ sid: 'A', state: 'ACTIVE' });
  session.switching();
  expect(stored()).toEqual({ sid: 'A', state: 'SWITCHING' });
  session.switch({ sid: 'B' });
  // The entry is left alone, as storing here would overwrite what the tab with the new session has
  // written.
  expect(stored()).toEqual({ sid: 'A', state: 'SWITCHING' });
  session.expire();
  // The expiry is stored with B, the id that the switch brought.
  expect(stored()).toEqual({ sid: 'B', state: 'EXPIRED' });
});

test('a browser that refuses storage breaks neither sign-in nor expiry', () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('denied', 'SecurityError');
  });
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const session = startSession({ sid: 'A' });
  const onExpired = vi.fn();
  session.subscribe('EXPIRED', onExpired);
  session.expire();
  expect(onExpired).toHaveBeenCalledTimes(1);
  // One warning for the creation and one for the expiry, as each tried to store.
  expect(warn).toHaveBeenCalledTimes(2);
});
