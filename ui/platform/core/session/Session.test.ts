/*
 * Leads a session through its states and checks where its tokens come from. The first test uses
 * one session throughout, so each step builds on the state that the last one left. The second
 * changes the page's address and cookie, which are put back afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SessionClass, SessionExpiredEvent } from './Session';
import { SessionTokensClass } from './SessionTokens';

test('a session ends once, and only an active one begins to switch', () => {
  const session = new SessionClass();
  const onEnd = vi.fn();
  session.onDestroyed(onEnd);
  session.switching();
  expect(session.getState()).toBe('UNKNOWN');
  session.expire(true);
  session.expire();
  session.switching();
  expect(session.isEnded()).toBe(true);
  // The second expiry has no effect: it neither publishes again nor takes back the irrevocable
  // flag.
  expect(onEnd.mock.calls).toEqual([[{ irrevocable: true }]]);

  // Ends only the subscription to expiry; the one to switching, also made by onDestroyed, is
  // needed below.
  session.unsubscribe(SessionExpiredEvent.TYPE_ID, onEnd);
  session.activate({ sid: 'A', psid: 'P' });
  session.activate({ sid: 'B' });
  expect(session.getSnapshot()).toEqual({ sid: 'B', state: 'ACTIVE', psid: 'P' });
  session.switch({ sid: 'C' });
  expect(onEnd).toHaveBeenLastCalledWith({
    prevSnapshot: { sid: 'B', state: 'ACTIVE', psid: 'P' },
    newSnapshot: { sid: 'C', state: 'SWITCHED', psid: undefined },
  });
  expect(session.isShadow()).toBe(false);
});

const address = location.href;

afterEach(() => {
  history.replaceState(history.state, '', address);
  // biome-ignore lint/suspicious/noDocumentCookie: some browsers have no cookie store.
  document.cookie = 'XSRF-TOKEN=; max-age=0';
});

test('the tokens are those that the page came with', () => {
  history.replaceState(history.state, '', '?sft=from+address%3D&ActiveSessionId=9');
  const fromAddress = new SessionTokensClass();
  expect(fromAddress.getSessionFixationToken()).toBe('from+address=');

  // biome-ignore lint/suspicious/noDocumentCookie: some browsers have no cookie store.
  document.cookie = 'XSRF-TOKEN=from-cookie==';
  const fromCookie = new SessionTokensClass();
  expect(fromCookie.getSessionFixationToken()).toBe('from-cookie==');
  expect(fromAddress.getSessionFixationToken()).toBe('from+address=');

  history.replaceState(history.state, '', address);
  // The id was read together with the cookie above, so it outlasts the change of the address.
  expect(fromCookie.getActiveSessionId()).toBe('9');
});
