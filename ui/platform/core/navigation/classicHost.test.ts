/*
 * Checks that `connectClassicHost` copies the surrounding page's functions into the shared
 * `classicHost` and passes that page's events on to `LegacyPageEvents`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { LegacyPageEvents } from '../events/LegacyPageEvents';
import { type ClassicHost, classicHost, connectClassicHost } from './classicHost';

/**
 * Copied before the tests, since connecting overwrites the shared object, and `afterEach` needs
 * the original functions.
 */
const standIn = { ...classicHost };

afterEach(() => {
  Object.assign(classicHost, standIn);
  delete window.parent.classicHost;
});

test('what happens in classic pages reaches the client', () => {
  let tell: Parameters<ClassicHost['onPageEvent']>[0] | undefined;
  const onPageEvent: ClassicHost['onPageEvent'] = (handler) => {
    tell = handler;
  };
  // The page offers a single function here; those it lacks keep their defaults.
  window.parent.classicHost = { onPageEvent };
  connectClassicHost();
  const handlePreview = vi.fn();
  LegacyPageEvents.subscribe('theme_preview', handlePreview);
  // Plays the classic page's part by calling the handler that the client registered while
  // connecting.
  tell?.('theme_preview', { name: 'Teal' });
  LegacyPageEvents.unsubscribe('theme_preview', handlePreview);
  expect(handlePreview).toHaveBeenCalledWith({ name: 'Teal' });
});

test('the page around the client takes over when it is a host', () => {
  // The parent has no `classicHost` yet, so nothing is copied and the defaults answer.
  connectClassicHost();
  expect(classicHost.isInClassicHost()).toBe(false);
  expect(classicHost.getScreenParam('x', 'none')).toBe('none');
  window.parent.classicHost = {
    ...standIn,
    isInClassicHost: () => true,
    getWindowId: () => 'w1',
  };
  connectClassicHost();
  expect([classicHost.isInClassicHost(), classicHost.getWindowId()]).toEqual([true, 'w1']);
});
