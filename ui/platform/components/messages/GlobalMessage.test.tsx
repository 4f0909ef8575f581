/*
 * Clicks the links and the close button of the banners, and checks what each click leads to: an
 * event, a callback or a navigation.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { SpaNavigator } from '../../core/navigators/navigators';
import { GlobalMessage } from './GlobalMessage';
import { OptInEvents } from './OptInEvents';

test('the offered role explains itself, and can be dismissed', async () => {
  const onLearnMore = vi.fn();
  const onDismiss = vi.fn();
  OptInEvents.subscribe('LEARN_MORE_OPT_IN', onLearnMore);
  const screen = await render(
    <GlobalMessage messageType="USER_ROLE_OPT_IN" onDismiss={onDismiss} />,
  );
  await screen.getByRole('link', { name: 'Learn more' }).click();
  expect(onLearnMore).toHaveBeenCalledTimes(1);
  // Following the link must not dismiss the banner; only the close button does.
  expect(onDismiss).not.toHaveBeenCalled();
  await screen.getByRole('button', { name: 'Close' }).click();
  await vi.waitFor(() => expect(onDismiss).toHaveBeenCalledTimes(1));
  // `OptInEvents` is shared, so the subscription would otherwise outlive this test.
  OptInEvents.unSubscribe('LEARN_MORE_OPT_IN', onLearnMore);
});

test('shared content opens in its editor, all of it', async () => {
  // Replaced so that the click doesn't leave the test's page.
  const navigate = vi.spyOn(SpaNavigator, 'navigateWithSavedState').mockResolvedValue(undefined);
  const screen = await render(
    <GlobalMessage messageType="SHARED_CONTENT" messageParams={[12, 15]} />,
  );
  await screen.getByRole('link', { name: 'View it' }).click();
  // The first id, 12, goes into the address, and the saved state has to carry 15.
  expect(navigate.mock.calls[0]?.[0]).toMatchObject({
    spaUrl: expect.stringMatching(/contentManagement\/editContent\?id=12$/),
    nextPageState: { objectScrollerData: { objects: expect.stringContaining('15') } },
  });
  navigate.mockRestore();
});
