/*
 * Checks how dismissed and closed messages change `isMessageVisible`, and how the current page's
 * message is found. Each test makes its own `GlobalMessageServiceClass`, so visibility starts at
 * true for both types. The host and the navigation are replaced or watched by spies, which
 * `afterEach` restores.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { classicHost } from '../../core/navigation/classicHost';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import { NavigationService } from '../../core/navigation/NavigationService';
import { GlobalMessageServiceClass } from './GlobalMessageService';

afterEach(() => {
  vi.restoreAllMocks();
});

test('dismissing tells the host, or loads the menu that no longer has the message', async () => {
  const loadMenu = vi.spyOn(NavigationService, 'loadNavigation').mockResolvedValue({} as never);
  const messages = new GlobalMessageServiceClass();
  await messages.dismiss('USER_ROLE_OPT_IN');
  expect(messages.isMessageVisible.value).toEqual({
    USER_ROLE_OPT_IN: false,
    SHARED_CONTENT: true,
  });
  // The second argument skips the reload, so the list of calls still holds only the one from the
  // first dismissal.
  await messages.dismiss('SHARED_CONTENT', true);
  expect(loadMenu.mock.calls).toEqual([[{ isBackground: true }]]);

  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  const close = vi.spyOn(classicHost, 'closeGlobalMessage');
  await messages.dismiss('SHARED_CONTENT');
  expect(close).toHaveBeenCalledWith('SHARED_CONTENT');
  expect(loadMenu).toHaveBeenCalledTimes(1);
});

test('the host can close a message, and the menu names the one of the page', async () => {
  const onClose = vi.spyOn(classicHost, 'onCloseGlobalMessage');
  const messages = new GlobalMessageServiceClass();
  messages.start();
  for (const globalMessage of ['SHARED_CONTENT', 'unknown']) {
    // Calls the handler that `start` registered, as the host would. "unknown" must leave the state
    // without a new key.
    onClose.mock.lastCall?.[0]({ globalMessage });
  }
  expect(messages.isMessageVisible.value).toEqual({
    USER_ROLE_OPT_IN: true,
    SHARED_CONTENT: false,
  });

  const getMessage = vi.spyOn(NavigationModel, 'getGlobalMessage');
  // "toString" exists on every plain object, but only by inheritance, so `Object.hasOwn` rejects
  // it. The third call has no prepared value left and reaches the real method.
  getMessage.mockReturnValueOnce('USER_ROLE_OPT_IN').mockReturnValueOnce('toString');
  const found = [1, 2, 3].map(() => messages.getGlobalMessageForCurrentPage());
  expect(await Promise.all(found)).toEqual([{ type: 'USER_ROLE_OPT_IN' }, {}, {}]);
});
