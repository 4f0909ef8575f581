/*
 * Loads and unloads real pages in a browser and checks what they do to their surroundings. A small
 * page stands in the middle: it records the theme it receives, and its unload hook can refuse the
 * departure. The tests follow a view from `load` to `unload`, including pages that wait for a
 * promise, pages that are chosen late, and the message above a page. The layout state is global
 * and the two container elements are reused, so a test that loads a page also has to unload it.
 */
import { HeaderThemeState, ThemeContext, type ThemeObject } from '@tovu/runtime';
import { type Ref, useContext, useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { GlobalMessageService } from '../../../components/messages/GlobalMessageService';
import { ThemeService } from '../../../components/theming/ThemeService';
import { BreadcrumbBackButtonVisibility } from '../../../core/navigation/BreadcrumbBackButtonVisibility';
import { Router } from '../../../core/router/Router';
import { isDesktopScrollTurnedOn } from '../../../core/scrolling/desktopScrollUtils';
import { MOUNT_HOOK_MODES } from '../../../core/UiConstants';
import { ComponentElementView } from './ComponentElementView';

const places = ['_feature', '_global_message'].map((id) => {
  const place = document.createElement('div');
  place.id = id;
  return place;
});
beforeEach(() => document.body.append(...places));
afterEach(() => {
  for (const place of places) place.remove();
  vi.restoreAllMocks();
});

/**
 * Returns undefined by default, which lets the page go. A test makes it reject to keep the page.
 */
const componentUnload = vi.fn();
let theme: ThemeObject;
/**
 * Hands its unload hook out through the ref, which is how the view reaches it before the page is
 * removed.
 */
function Timesheet({ ref }: { ref?: Ref<object> }) {
  theme = useContext(ThemeContext);
  useImperativeHandle(ref, () => ({ componentUnload }));
  return <h1>Timesheet</h1>;
}
const heading = page.getByRole('heading', { name: 'Timesheet' });

/**
 * Reads, in this order, whether the whole page scrolls, whether the back button is shown, and the
 * header's theme.
 */
const readSurroundings = () => [
  isDesktopScrollTurnedOn(),
  BreadcrumbBackButtonVisibility.isBackButtonShown,
  HeaderThemeState.headerTheme.get(),
];

test('a page changes its surroundings until it goes, and may refuse to', async () => {
  const setColorMode = vi.spyOn(ThemeService, 'setColorMode');
  const afterUnmount = vi.fn();
  // Called with `new` here and without it further down; both must return a builder.
  const view = new ComponentElementView.Builder(<Timesheet />)
    .setIsDesktopScrollingEnabled(true)
    .setIsBackgroundModeEnabled(true)
    .setIsShowBreadcrumbBackButton(false)
    .setIsNewBranding(true)
    .setIsContentBackgroundDisabled(true)
    .setHeaderTheme('brand')
    .setOnViewAfterUnmount(afterUnmount)
    .build();
  view.load();
  // The page is rendered synchronously, since callers measure it right away.
  expect(heading.query()).not.toBeNull();
  expect(readSurroundings()).toEqual([true, false, 'brand']);
  expect(setColorMode).toHaveBeenLastCalledWith(true);
  expect(theme).toMatchObject({ isNewBranding: true, isContentBackgroundDisabled: true });

  // Rejects only once, so the second `unload` below succeeds.
  componentUnload.mockRejectedValueOnce('dirty_check');
  await expect(view.unload({ isSkipDirtyCheck: false })).rejects.toBe('dirty_check');
  expect(componentUnload).toHaveBeenCalledWith({ isSkipDirtyCheck: false });
  // The view asks the page before it resets anything, so a refusal must leave the layout, the page
  // and the hook untouched.
  expect(readSurroundings()).toEqual([true, false, 'brand']);
  expect([heading.query() === null, afterUnmount.mock.calls.length]).toEqual([false, 0]);

  await view.unload();
  // Back to the defaults: no scrolling of the whole page, a visible back button, and no theme for
  // the header.
  expect(readSurroundings()).toEqual([false, true, null]);
  expect(setColorMode).toHaveBeenLastCalledWith(false);
  expect([heading.query(), afterUnmount.mock.calls.length]).toEqual([null, 1]);
});

test('a page can wait for what it needs, and does not come without it', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // Stays pending until the test resolves it, so the test can look at the page before and after.
  const needed = Promise.withResolvers();
  const mode = MOUNT_HOOK_MODES.PREVENTS_RENDER_UNTIL_RESOLVED;
  // Without `hookMode`, the callback runs but doesn't hold the page back.
  const build = (callback: () => unknown, hookMode?: string) =>
    ComponentElementView.Builder(<Timesheet />)
      .setOnViewMount({ callback, mode: hookMode })
      .build();

  const waiting = build(() => needed.promise, mode);
  waiting.load();
  expect(heading.query()).toBeNull();
  needed.resolve(undefined);
  await expect.element(heading).toBeVisible();
  await waiting.unload();

  // A rejection is logged and the page never appears. The view must still unload without an error.
  const failing = build(() => Promise.reject('no'), mode);
  failing.load();
  await vi.waitFor(() => expect(error).toHaveBeenCalled());
  expect(heading.query()).toBeNull();
  await failing.unload();

  // This promise never settles, so the heading can only be there if the page didn't wait for it.
  const free = build(() => new Promise(() => {}));
  free.load();
  expect(heading.query()).not.toBeNull();
  await free.unload();
});

test('a view can be chosen late; without a choice the first screen comes', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const goToFirstScreen = vi.spyOn(Router, 'goToFirstScreen').mockReturnValue();
  const choice = Promise.withResolvers<undefined>();
  const late = ComponentElementView.Conditional(() => choice.promise);
  // Not awaited, since it can't finish before the choice is made.
  late.load();
  await late.unload();
  // The choice arrives after the user has left. An empty choice normally leads to the first
  // screen, so without the cancellation in `unload` this would pull the user away from the page
  // they went to.
  choice.resolve(undefined);
  await choice.promise;
  expect(goToFirstScreen).not.toHaveBeenCalled();

  // The same empty choice, but with the route still open, does redirect.
  const none = ComponentElementView.Conditional(() => undefined);
  await none.load();
  expect(goToFirstScreen).toHaveBeenCalledTimes(1);

  // Unloading the outer view must pass through to the chosen page, or its heading would stay.
  const chosen = ComponentElementView.Conditional(() => ComponentElementView(<Timesheet />));
  await chosen.load();
  expect(heading.query()).not.toBeNull();
  await chosen.unload();
  expect(heading.query()).toBeNull();
});

test("the page's own message stands above it until it is dismissed", async () => {
  const dismiss = vi.spyOn(GlobalMessageService, 'handleDismiss');
  const params = [4, 5];
  // The config is loaded asynchronously, so the message comes after the page and has to be
  // awaited.
  const view = ComponentElementView.Builder(<Timesheet />)
    .setStaticGlobalMessageTypeConfig(async () => ({ type: 'SHARED_CONTENT', params }))
    .build();
  view.load();
  const message = page.getByText('Someone shared content with you.');
  await expect.element(message).toBeVisible();
  expect(document.getElementById('_global_message')).toContainElement(
    message.element() as HTMLElement,
  );
  // The very same array must arrive, not a copy of it.
  expect(GlobalMessageService.messagesParams.value.SHARED_CONTENT).toBe(params);
  // Dismissing hides the message while the page stays. After `destroy` the service has forgotten
  // the dismissal, so the message shows again and its close button can be tried.
  GlobalMessageService.dismiss('SHARED_CONTENT', true);
  await vi.waitFor(() => expect(message.query()).toBeNull());
  GlobalMessageService.destroy('SHARED_CONTENT');
  await expect.element(message).toBeVisible();
  await userEvent.click(page.getByRole('button', { name: 'Close' }));
  await vi.waitFor(() => expect(dismiss).toHaveBeenCalledWith('SHARED_CONTENT'));
  await view.unload();
});

test('an empty page is a mistake', () => {
  // The cast gets past the type check. The builder's constructor throws, so the mistake shows when
  // the view is created and not when its route is opened.
  expect(() => ComponentElementView(null as never)).toThrow('empty');
});
