/*
 * Runs `AppShellClass` in a browser page, with `answer` standing for the runtime that delivers
 * views. `render` asks it for the view of a route and draws it into `feature`, while `unloadView`
 * asks the popups and then the page whether they may go, and rejects with "dirty_check" if they
 * stay. The tests share the `app` element, the listener for views and the state of modules, such
 * as open popups. So each test gets a new shell, and a test that opens popups has closed them by
 * its end.
 */
import { type AskRequest, emitter, Event as RuntimeEvent, User } from '@tovu/runtime';
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { listPopups } from '../../components/popups/fakePage';
import { PopupService } from '../../components/popups/PopupService';
import type { PopupFactory } from '../../components/popups/stack/GenericPopup';
import { pretendDevice } from '../../core/device/fakeShell';
import { messagePort } from '../../core/http/messagePort';
import { reloadPage } from '../../core/http/reloadPage';
import { ServerErrorHandler } from '../../core/http/ServerErrorHandler';
import { classicHost } from '../../core/navigation/classicHost';
import { openPage } from '../../core/navigation/openPage';
import { SpaNavigator } from '../../core/navigators/navigators';
import { PageStateService } from '../../core/pageState/PageStateService';
import { type RouteInfo, Router } from '../../core/router/Router';
import { describeRoute } from '../../core/router/routes';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { AppShellClass } from './AppShell';
import type { LoadableView } from './views/LoadableView';

// Vitest moves these calls above the imports, so `AppShell` gets the fakes when it loads, and no
// test leaves its own page.
vi.mock('../../core/navigation/openPage', () => ({ openPage: vi.fn() }));
vi.mock('../../core/http/reloadPage', () => ({ reloadPage: vi.fn() }));

const app = document.createElement('div');
app.id = '_app';
app.innerHTML =
  '<div class="context old"><div id="_feature"></div></div><div id="_popup_portal"></div>';
const feature = app.querySelector('#_feature') as HTMLElement;

/**
 * Read at each request, so a test can assign another function between two renders, and the next
 * one uses it.
 */
let answer: (view: string) => unknown;
emitter.on(RuntimeEvent.LoadView, ({ payload, resolve }: AskRequest<{ view: string }>) => {
  // If `answer` throws, the request for the view rejects.
  resolve((async () => answer(payload.view))());
});

let shell: AppShellClass;
beforeEach(() => {
  document.body.append(app);
  User.set({ first_screen: { target_url: 'first/screen' } });
  shell = new AppShellClass();
  answer = (name) => createView(name);
  for (const method of ['error', 'warn'] as const) vi.spyOn(console, method).mockReturnValue();
  // One fake serves all tests, so its calls are counted from zero in each.
  vi.mocked(openPage).mockClear();
});
afterEach(() => {
  app.remove();
  vi.restoreAllMocks();
});
afterAll(() => User.set({ first_screen: undefined }));

/**
 * The last part of the path becomes the name that `answer` receives: "a/b" asks for "b", and
 * "team/list/slow" for "slow".
 */
const toRoute = (path: string): RouteInfo => describeRoute({ path, ref: path });

/**
 * Loading writes the text into `feature`, so `feature.textContent` tells which view was drawn
 * last.
 */
function createView(text: string, unload: LoadableView['unload'] = () => {}): LoadableView {
  return { load: () => feature.replaceChildren(text), unload };
}

test('of two routes only the newest is drawn, though the other comes later', async () => {
  const slow = Promise.withResolvers<LoadableView>();
  answer = (name) => (name === 'slow' ? slow.promise : createView(name));
  // Not awaited, since this render can't finish before `slow` is resolved, which happens after the
  // second render.
  const first = shell.render(toRoute('team/list/slow'));
  await shell.render(toRoute('team/list/quick'));
  slow.resolve(createView('slow'));
  expect(await first).toBe('cancelled');
  expect(feature.textContent).toBe('quick');
  expect(app.dataset).toMatchObject({ feature: 'team', function: 'list', view: 'quick' });
  // The exact comparison also shows that the class "old", which the element had at first, is gone.
  expect(feature.parentElement?.className).toBe('context team list quick');
});

test('what is still loading when the page is left stays away', async () => {
  const slow = Promise.withResolvers<LoadableView>();
  answer = () => slow.promise;
  const rendering = shell.render(toRoute('team/list'));
  // The view is still on its way here, so there is nothing to unload yet. When it arrives, it must
  // not be drawn over the loading indicator.
  await shell.unloadView();
  slow.resolve(createView('slow'));
  await rendering;
  await expect.element(page.getByRole('status', { name: 'Loading' })).toBeVisible();
});

test('hooks run in their places', async () => {
  const calls: string[] = [];
  answer = (name) => ({ load: () => calls.push(`load ${name}`), unload: () => {} });
  const log = (place: string) => (route: RouteInfo) => void calls.push(`${place} ${route.path}`);
  const change = log('change');
  shell.viewChange(change);
  shell.beforeViewChange(log('before change'));
  shell.onBeforeViewLoad(log('before load'));
  await shell.render(toRoute('a/b'));
  // Only this hook is removed, so the second render adds three entries instead of four, without
  // "change a/c".
  shell.unsubscribeViewChange(change);
  await shell.render(toRoute('a/c'));
  expect(calls).toEqual([
    'before load a/b',
    'before change a/b',
    'load b',
    'change a/b',
    'before load a/c',
    'before change a/c',
    'load c',
  ]);
});

test('a page that refuses to go stops whoever wants to leave; one that fails to go does not', async () => {
  const refusal = Promise.withResolvers();
  const unload = vi.fn(() => refusal.promise);
  const handler = vi.fn();
  shell.onLogout(handler);
  answer = (name) => createView(name, unload);
  await shell.render(toRoute('a/b'));
  // All three calls start before the refusal, so they wait for the same pending `unload`. Each
  // turns the rejection into an early return, which is why `Promise.all` resolves.
  const leaves = [shell.logout(), shell.switchEIN(7), shell.switchCompany({ compId: 3 })];
  refusal.reject('dirty_check');
  await Promise.all(leaves);
  // All three attempts to leave the page share a single question to the user.
  expect(unload).toHaveBeenCalledTimes(1);
  expect([handler, openPage].flatMap((spy) => vi.mocked(spy).mock.calls)).toEqual([]);
  expect(feature.textContent).toBe('b');

  // Only "dirty_check" keeps the user on the page. Any other failure, such as this error, must not
  // lock the user in, so the logout calls its handler and opens the login page.
  unload.mockRejectedValue(new Error('broken'));
  await shell.logout();
  expect(handler).toHaveBeenCalledTimes(1);
  expect(vi.mocked(openPage).mock.lastCall?.[0]).toContain('.login?@rtm=1&logout=1');
});

/** Opens a popup that adds its id to `calls`: with a "?" before it closes, and without one afterwards. */
function openOver(id: string, calls: string[], configure?: PopupFactory) {
  // `configure` runs last, so its callbacks replace those set here. A popup that gets its own
  // `setOnBeforeClose` no longer records its "?" entry.
  PopupService.openPopup((popup) => {
    popup.setId(id);
    popup.setOnBeforeClose(() => void calls.push(`${id}?`));
    popup.setOnAfterClose(() => void calls.push(id));
    configure?.(popup);
  });
}

test('a page takes its popups along, once none of them refuses', async () => {
  const calls: string[] = [];
  // Hides the file's `answer` within this test. It is the reply of the popup "editor", while the
  // view still comes from the outer function.
  const answer = vi.fn(() => Promise.reject('dirty_check'));
  await shell.render(toRoute('a/b'));
  openOver('chat', calls, (popup) => popup.setIsInGlobalPanel(true));
  openOver('saving', calls, (popup) => popup.setIsProgress(true));
  openOver('editor', calls, (popup) => popup.setOnBeforeClose(answer));
  openOver('note', calls, (popup) =>
    popup.setOnAfterClose(() => {
      calls.push('note');
      openOver('saved', calls);
    }),
  );
  // The popups are asked from the top down: "note" agrees, then "editor" refuses. As closing
  // starts only after all have agreed, "note" stays open too. "chat" in the global panel and
  // "saving" as a progress popup are neither asked nor closed.
  await expect(shell.unloadView()).rejects.toBe('dirty_check');
  expect([calls, feature.textContent]).toEqual([['note?'], 'b']);
  expect(listPopups()).toEqual(['chat', 'saving', 'editor', 'note']);

  // The cast is needed because the function was created with a rejection only, so its type
  // promises `never`.
  answer.mockResolvedValue(undefined as never);
  await shell.unloadView();
  // The first "note?" is from the refused attempt. In the second, closing "note" opens "saved",
  // which is closed as well, but without a "saved?", since the question was over by then.
  expect(calls).toEqual(['note?', 'note?', 'note', 'editor', 'saved']);
  expect(listPopups()).toEqual(['chat', 'saving']);

  // Returning false refuses as well, but `isSkipDirtyCheck` closes the popup regardless.
  openOver('editor', calls, (popup) => popup.setOnBeforeClose(() => false));
  await shell.unloadView({ isSkipDirtyCheck: true });
  expect(listPopups()).toEqual(['chat', 'saving']);
  shell.start();
  // A page that the browser keeps for the back button must still have its popups. Only the second
  // event, where `persisted` is false, publishes `APP_DESTROY`, and that closes even "chat" and
  // "saving".
  window.dispatchEvent(new PageTransitionEvent('pagehide', { persisted: true }));
  expect(listPopups()).toEqual(['chat', 'saving']);
  window.dispatchEvent(new PageTransitionEvent('pagehide'));
  expect(listPopups()).toEqual([]);
});

test('typed text in a popup without a word of its own is asked about, too', async () => {
  await shell.render(toRoute('a/b'));
  openOver('below', []);
  // Registered after "below" and before "above", so the changes lie under a popup that has none.
  // They must still be found.
  const typed = DirtyStateService.registerPlugin();
  typed.setDirty(true);
  openOver('above', []);
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  ask.mockImplementation(({ onCancel }) => onCancel());
  await expect(shell.unloadView()).rejects.toBe('dirty_check');
  ask.mockImplementation(({ onOk }) => onOk());
  await shell.unloadView();
  // One question for each attempt: the first is cancelled, the second confirmed. "above" doesn't
  // cause one of its own.
  expect([ask.mock.calls.length, listPopups()]).toEqual([2, []]);
});

test('a link that keeps the state of the page asks popups first, and leaves them open meanwhile', async () => {
  const navigate = vi.spyOn(Router, 'navigate').mockReturnValue();
  const save = vi.spyOn(PageStateService, 'saveState').mockResolvedValue();
  // `start` sets `pagePopups.askWith`, which asks the popups without closing them.
  shell.start();
  await shell.render(toRoute('a/b'));
  openOver('editor', []);
  const typed = DirtyStateService.registerPlugin();
  typed.setDirty(true);
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  ask.mockImplementation(({ onCancel }) => onCancel());
  await SpaNavigator.navigateWithSavedState({ spaUrl: 'a/c' });
  // After the user cancels, neither the state is saved nor the route changed.
  expect([save, navigate].map((spy) => spy.mock.calls.length)).toEqual([0, 0]);
  ask.mockImplementation(({ onOk }) => onOk());
  // Checks the popups at the moment of saving: the user has agreed, but "editor" must still be
  // open. A failed check here rejects the saving.
  save.mockImplementation(async () => expect(listPopups()).toEqual(['editor']));
  await SpaNavigator.navigateWithSavedState({ spaUrl: 'a/c' });
  expect(navigate).toHaveBeenCalledWith('a/c', undefined, true);
  expect(ask).toHaveBeenCalledTimes(2);
  await shell.unloadView({ isSkipDirtyCheck: true });
});

test('when the page stays, so do its popups, though they had agreed to go', async () => {
  // Registered before any popup is open, so these changes belong to the page. Those registered
  // below, after `openOver`, belong to the popup.
  const typed = DirtyStateService.registerPlugin();
  typed.setDirty(true);
  answer = () =>
    createView('b', async () => {
      // When the user cancels, the code must not get past this line, or the page would close the
      // popup although it stays itself.
      await LeaveGuard.leavePage();
      // Closes the popup, as a page does that renders the popup itself.
      PopupService.closeById('editor');
    });
  await shell.render(toRoute('a/b'));
  const calls: string[] = [];
  openOver('editor', calls);
  DirtyStateService.registerPlugin().setDirty(true);
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  // The first question is about the popup and is confirmed, the second is about the page and is
  // cancelled. The popup has agreed by then, but must remain.
  ask.mockImplementationOnce(({ onOk }) => onOk());
  ask.mockImplementationOnce(({ onCancel }) => onCancel());
  await expect(shell.unloadView()).rejects.toBe('dirty_check');
  expect([ask.mock.calls.length, listPopups()]).toEqual([2, ['editor']]);

  // The user is asked about the popup's changes once, and not again when the page closes.
  typed.unRegister();
  ask.mockImplementation(({ onOk }) => onOk());
  await shell.unloadView();
  expect([ask.mock.calls.length, listPopups()]).toEqual([3, []]);
  // The popup is asked in both attempts but closes once, although the page closes it by its id as
  // well.
  expect(calls).toEqual(['editor?', 'editor?', 'editor']);
});

test('handlers run in turn, each once, and a failure stops nobody', async () => {
  const calls: string[] = [];
  const slow = async () => {
    // The delay proves that handlers are awaited in turn: if they ran side by side, "last" would
    // come before "slow".
    await new Promise((resolve) => setTimeout(resolve, 5));
    calls.push('slow');
  };
  shell.onSwitchCompany(slow);
  // Adding the same function again has no effect, so "slow" is recorded once.
  shell.onSwitchCompany(slow);
  shell.onSwitchCompany(() => Promise.reject('no'));
  shell.onSwitchCompany(() => calls.push('last'));
  await shell.switchCompany({ compId: 3 });
  expect(calls).toEqual(['slow', 'last']);
  expect(openPage).toHaveBeenCalledTimes(1);
});

// Each row has the query of the current page and the query expected after the switch. The current
// query comes first, followed by the new parameters. If it is empty, it is dropped, so no stray
// "&" follows the "?". The route "team/list?id=1" is encoded, so that its own "?" and "=" don't
// mix with the address's.
test.each([
  ['', '?@compId=3&@FirstScreenSpaUrl=team%2Flist%3Fid%3D1'],
  ['?ActiveSessionId=a1', '?ActiveSessionId=a1&@compId=3&@FirstScreenSpaUrl=team%2Flist%3Fid%3D1'],
])('switching from a page with the query "%s"', async (search, query) => {
  const original = location.href;
  // Changes the address without loading a page, since the shell reads `location.search` when it
  // builds the address.
  history.replaceState(null, '', `/ta/acme.home${search}`);
  await shell.switchCompany({ compId: 3, firstScreen: 'team/list?id=1' });
  await shell.switchEIN(5);
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  await shell.switchCompany({ compId: 4, inNewTab: true });
  // Restored before the checks, so a failed one doesn't leave the changed address to later tests.
  history.replaceState(null, '', original);
  const start = search ? `${search}&` : '?';
  const page = `${location.origin}/ta/jspShared/SwitchCompany.jsp`;
  // Two calls only, as the switch with `inNewTab` goes through `window.open`.
  expect(vi.mocked(openPage).mock.calls.flat()).toEqual([
    page + query,
    `${location.origin}/ta/jspShared/SwitchEIN.jsp${start}@einId=5&@blendedMode=false`,
  ]);
  expect(open).toHaveBeenCalledWith(`${page}${start}@compId=4&NewTab=1`, '_blank');
});

test('a view that cannot be drawn leaves its reason, and the next page comes as ever', async () => {
  answer = (name) => ({ load: () => Promise.reject(new Error(`<b>No</b> ${name}`)), unload() {} });
  // Resolves although `load` rejects: the failure is shown in the page instead of being passed to
  // the caller.
  await shell.render(toRoute('a/b'));
  await expect.element(page.getByRole('alert')).toHaveTextContent(/^No b$/);
  answer = (name) => createView(name);
  await shell.unloadView();
  await shell.render(toRoute('a/c'));
  expect(feature.textContent).toBe('c');
});

test('a view of which a part did not arrive offers another try, without the address', async () => {
  // Rejects at the first call only, with the text of a failed dynamic import, and draws the view
  // from the second call on.
  const load = vi
    .fn(() => feature.replaceChildren('b'))
    .mockRejectedValueOnce(new TypeError('Failed to fetch dynamically imported module: /b.js'));
  answer = () => ({ load, unload() {} });
  await shell.render(toRoute('a/b'));
  await expect.element(page.getByText('This page couldn’t be loaded')).toBeVisible();
  expect(feature.textContent).not.toContain('b.js');
  await page.getByRole('button', { name: 'Try again' }).click();
  await vi.waitFor(() => expect(feature.textContent).toBe('b'));
});

test('a missing view rejects, which leads to the first screen', async () => {
  const missing = { key: 'VIEW_NOT_FOUND' };
  answer = () => Promise.reject(missing);
  // The route isn't the user's first screen, so the rejection is passed on unchanged, and the
  // caller can go there.
  await expect(shell.render(toRoute('a/b'))).rejects.toBe(missing);
  const offline = vi.spyOn(ServerErrorHandler, 'offlineHandler').mockRejectedValue('offline');
  // A request that yields no view at all counts as an outage. `offlineHandler` is asked, and its
  // rejection becomes that of `render`.
  answer = () => undefined;
  await expect(shell.render(toRoute('a/b'))).rejects.toBe('offline');
  expect(offline).toHaveBeenCalledTimes(1);

  // In the phone app, the same missing view is reported to the handlers of `onChunkLoadFail`, and
  // `render` rejects without a reason.
  pretendDevice({ hybrid: true });
  const onChunkLoadFail = vi.fn();
  shell.onChunkLoadFail(onChunkLoadFail);
  await expect(shell.render(toRoute('a/b'))).rejects.toBeUndefined();
  expect(onChunkLoadFail).toHaveBeenCalledTimes(1);
});

test('a page whose part does not come is told, and at the next failure the client can be reloaded', async () => {
  const warning = vi.spyOn(messagePort, 'warning');
  // Ends an outage that an earlier test may have left, so that the next failure counts as the
  // first.
  ServerErrorHandler.endOutage();
  const message = 'View a was not found. Stack message: Importing a module script failed.';
  answer = () => Promise.reject({ key: 'VIEW_NOT_FOUND', message });
  await shell.render(toRoute('a/b')).catch(() => {});
  expect(warning).toHaveBeenCalledTimes(1);
  const reload = page.getByRole('button', { name: 'Reload page' });
  expect(reload.query()).toBeNull();
  await shell.render(toRoute('a/b?id=1')).catch(() => {});
  await userEvent.click(reload);
  // The hash is that of the route that failed, so the reloaded client would open it.
  // `history.back()` below takes this step back, which also removes the button.
  expect(location.hash).toBe('#a/b?id=1');
  expect(reloadPage).toHaveBeenCalledTimes(1);
  history.back();
  await expect.element(reload).not.toBeInTheDocument();
});

test('the first screen itself offers another try, and after that the whole page', async () => {
  answer = () => Promise.reject({ key: 'VIEW_NOT_FOUND' });
  // This is the first screen set in `beforeEach`, even with a query. There is no other page to
  // fall back to, so `render` resolves and the page itself offers the retry.
  await shell.render(toRoute('first/screen?id=1'));
  const retry = page.getByRole('button', { name: 'Try again' });
  const reload = page.getByRole('button', { name: 'Reload page' });
  await expect.element(retry).toBeVisible();
  expect(reload.query()).toBeNull();
  await userEvent.click(retry);
  await expect.element(reload).toBeVisible();
  answer = (name) => createView(name);
  await userEvent.click(retry);
  await vi.waitFor(() => expect(feature.textContent).toBe('screen'));
});

test('a reload brings the same page back, also after a failure, unless another has come', async () => {
  const loads: string[] = [];
  answer = (name) => ({ load: () => loads.push(name), unload: () => {} });
  await shell.render(toRoute('a/b'));
  // The rejection reaches the caller, but only after "b" has been loaded again.
  await expect(shell.reload(() => Promise.reject('no'))).rejects.toBe('no');
  expect(loads).toEqual(['b', 'b']);
  await shell.reload(() => shell.render(toRoute('a/c')));
  // The action has drawn "c" itself, so neither "b" nor "c" is loaded once more.
  expect(loads).toEqual(['b', 'b', 'c']);
});

test('the host takes the client away, but for its own frame', async () => {
  const addOnBeforeUnload = vi.spyOn(classicHost, 'addOnBeforeUnload');
  const navigate = vi.spyOn(Router, 'navigate').mockReturnValue();
  shell.start();
  const unload = vi.fn();
  answer = (name) => createView(name, unload);
  await shell.render(toRoute('a/b'));
  // The callback that `start` registered with the host. Calling it directly plays the part of the
  // host leaving the page.
  const leave = addOnBeforeUnload.mock.lastCall?.[0];
  await leave?.({ parentFrameName: 'ADMIN_CENTER', isSkipDirtyCheck: true });
  // The options reach the view unchanged, and for this frame the callback ends before the loading
  // page. Without a frame name, the second call goes on to it.
  expect(unload).toHaveBeenCalledWith({ parentFrameName: 'ADMIN_CENTER', isSkipDirtyCheck: true });
  expect(navigate).not.toHaveBeenCalled();
  await leave?.({});
  expect(navigate).toHaveBeenCalledWith('blank/loadingPage', {}, true);
});
