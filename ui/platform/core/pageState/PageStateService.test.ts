/*
 * Runs the shared `PageStateService` against the browser's real history, and once against a faked
 * classic host. Parts of a page register callbacks, `saveState` collects their results, and
 * `getSavedStateOnce` hands each one out a single time. The router must be started before a test
 * and stopped after it, and the callbacks must be removed, because the service lives as long as
 * the module.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { fakeService } from '../http/fakeService';
import { classicHost } from '../navigation/classicHost';
import { Router } from '../router/Router';
import { PageStateService } from './PageStateService';
import { makePageStateKey } from './pageStateKeys';

const { HUB_PAGE, MARKETPLACE, WORKSPACE_CONTEXT } = PageStateService.KEYS;

beforeEach(() => {
  // A new history entry without state keeps what an earlier test saved out of this one.
  history.pushState(null, '', '#a');
  Router.init();
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

afterEach(() => {
  Router.stop();
  vi.restoreAllMocks();
  for (const key of [HUB_PAGE, MARKETPLACE, WORKSPACE_CONTEXT]) PageStateService.offSaveState(key);
});

function register(states: Record<string, unknown>) {
  for (const [key, state] of Object.entries(states)) {
    PageStateService.onSaveState({ key, onSaveState: () => state });
  }
}

test('a page gets its state back once, after the user has returned', async () => {
  register({ [HUB_PAGE]: { tab: 2 }, [MARKETPLACE]: Promise.resolve([1]) });
  await PageStateService.saveState();
  Router.navigate('b');
  await vi.waitFor(() => expect(Router.path).toBe('b'));
  // The state belongs to the entry of "a", so page "b" finds none and gets the empty record.
  expect(PageStateService.getSavedStateOnce(HUB_PAGE)).toEqual({});
  history.back();
  await vi.waitFor(() => expect(Router.path).toBe('a'));
  expect(PageStateService.getSavedStateOnce(HUB_PAGE)).toEqual({ tab: 2 });
  expect(PageStateService.getSavedStateOnce(HUB_PAGE)).toEqual({});
  // Reading one part removes only its own key, so the other part is still there. Its promise was
  // awaited before saving.
  expect(PageStateService.getSavedStateOnce(MARKETPLACE)).toEqual([1]);
});

test('with nothing to keep the old state goes', async () => {
  register({ [HUB_PAGE]: 1 });
  await PageStateService.saveState();
  // Excluding the only registered key leaves no entries, so null replaces the state saved a line
  // earlier.
  await PageStateService.saveState({ excludeSavedStateKeys: [HUB_PAGE] });
  expect(Router.getStateProperty('_savedState')).toBeNull();
});

test('a state that can not be told keeps nobody on the page', async () => {
  register({ [HUB_PAGE]: Promise.reject('no') });
  await PageStateService.saveState();
  expect(console.error).toHaveBeenCalledWith('Unable to save state', 'no');
  // The rejection happens while the states are collected, before anything is written. The property
  // is therefore undefined, not null.
  expect(Router.getStateProperty('_savedState')).toBeUndefined();
});

test('what does not fit into the history entry is left out, and no more', async () => {
  // Simulates a browser's limit for the size of history entries, since each browser has another one.
  const replaceState = history.replaceState.bind(history);
  vi.spyOn(history, 'replaceState').mockImplementation((state, ...rest) => {
    // `JSON.stringify` leaves functions out, so the state with `run` passes this check and it is
    // the real `replaceState` that refuses it.
    if (JSON.stringify(state).length > 5000) throw new DOMException('too big', 'DataCloneError');
    replaceState(state, ...rest);
  });
  // Saving the whole record fails first, then the parts are tried one by one. The long text and
  // the function are dropped, and the last part is still kept although two before it failed.
  register({
    [HUB_PAGE]: 'x'.repeat(9000),
    [MARKETPLACE]: { run: () => {} },
    [WORKSPACE_CONTEXT]: 3,
  });
  await PageStateService.saveState();
  expect(Router.getStateProperty('_savedState')).toEqual({ workspaceContext: 3 });
  Router.navigate('b');
  await vi.waitFor(() => expect(Router.path).toBe('b'));
});

test('a classic page keeps the state as texts', async () => {
  // The persistence is chosen at each call, so mocking the host after the import is early enough.
  vi.spyOn(classicHost, 'isInClassicHost').mockReturnValue(true);
  const read = vi.spyOn(classicHost, 'getScreenParam').mockReturnValue('{"tab":2}');
  const requests = fakeService(() => Response.json({}));
  register({ [HUB_PAGE]: { tab: 2 } });
  await PageStateService.saveState();
  expect(requests[0]?.url).toContain('/ta/rest/ui/screen/stack/top/parameters');
  expect(await requests[0]?.json()).toEqual({ HUB_PAGE: '{"tab":2}' });
  expect(PageStateService.getSavedStateOnce(HUB_PAGE)).toEqual({ tab: 2 });
  expect(read).toHaveBeenCalledWith(HUB_PAGE, undefined, true);
  // An empty text counts as no state, and broken JSON is caught and logged. Both end as the empty
  // record.
  for (const text of ['', '{broken']) {
    read.mockReturnValue(text);
    expect(PageStateService.getSavedStateOnce(HUB_PAGE)).toEqual({});
  }
});

test('only known keys count', () => {
  // The suffix makes "HUB_PAGE_7", and keys are compared whole, so a known beginning isn't enough.
  const key = makePageStateKey(HUB_PAGE, 7);
  for (const use of [
    () => PageStateService.getSavedStateOnce(key),
    () => PageStateService.offSaveState(key),
    () => PageStateService.onSaveState({ key, onSaveState: () => 1 }),
  ]) {
    expect(use).toThrow('[PageStateServiceBuilder] Unknown key HUB_PAGE_7');
  }
});
