/*
 * Drives a router through the browser's real history, with a simulated page that asks before it is
 * left while it holds typed text. A question is a promise that the test settles itself, so the
 * history can move on while it is open. The browser reports moves later, so the tests wait until
 * page and address agree, rather than checking at once.
 */
import { __UNSAFE__, User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NavigationModel } from '../navigation/NavigationModel';
import { NavigationTransform } from '../navigation/NavigationTransform';
import { DIRTY_CHECK_REJECTION, RouterClass } from './Router';

/**
 * Copied before the tests run, because the routers of all tests share this one state object.
 */
const initialState = structuredClone(__UNSAFE__.router.state);

let router: RouterClass;
/** The page as it is rendered, and what the user has typed into it. */
let page: { name: string; text: string };
/** The open questions whether the user wants to leave the page. */
let questions: { leave(): void; stay(): void }[];
/**
 * Also counts the questions that `isAsked` has already taken off the list.
 */
let askedTimes: number;

beforeEach(() => {
  // Fills the existing object, since `RouteReader` holds a reference to it. The fresh clone keeps
  // a test's changes to nested values out of `initialState`.
  Object.assign(__UNSAFE__.router.state, structuredClone(initialState));
  page = { name: '', text: '' };
  questions = [];
  askedTimes = 0;
  router = new RouterClass();
  router.onBeforeRouteChange((isSkipDirtyChecking) => {
    if (page.text && !isSkipDirtyChecking) return ask();
    // Clears the page on leaving, so a name found later must come from the `routeChange` callback.
    page = { name: '', text: '' };
    return undefined;
  });
  router.routeChange(({ path }) => {
    page = { name: path, text: '' };
  });
});

afterEach(() => {
  router.stop();
  vi.restoreAllMocks();
  // User and navigation outlive the router, so values set in one test would reach the next.
  User.set({ first_screen: undefined });
  NavigationModel.set(NavigationTransform.navigation({}));
});

function ask() {
  askedTimes += 1;
  return new Promise<void>((resolve, reject) => {
    // Staying rejects with this particular value. Other rejections count as a failed page and lead
    // to the first screen.
    questions.push({ leave: resolve, stay: () => reject(DIRTY_CHECK_REJECTION) });
  });
}

function start(hash: string) {
  // An entry without state is read as position 0, so earlier tests' entries don't count as the
  // client's. `pushState` itself fires no event.
  history.pushState(null, '', `#${hash}`);
  router.init();
}

/** Waits until the given page is rendered, and its name is in the address. */
async function shows(name: string) {
  await vi.waitFor(() => expect([page.name, getHash()]).toEqual([name, name]));
}

/** Goes to the pages one after the other, as a user does with the menu. */
async function open(...names: string[]) {
  for (const name of names) {
    router.navigate(name);
    await shows(name);
  }
}

async function isAsked() {
  await vi.waitFor(() => expect(questions).toHaveLength(1));
  // Takes the question off the list, so that the next call waits for a new one.
  const [question] = questions.splice(0);
  if (!question) throw new Error('No question is open.');
  return question;
}

function getHash() {
  return location.hash.slice(1);
}

/** Waits long enough for the browser to fire the events of a history change. */
function settle() {
  // For checks that nothing more happens, where there is no change to wait for.
  return new Promise((resolve) => setTimeout(resolve, 100));
}

test('Back on a page with unsaved text: who stays finds all as it was', async () => {
  start('a');
  await open('b', 'c');
  page.text = 'typed';
  history.back();
  const question = await isAsked();
  // The browser has already moved to `b`, while the router still stands at `c`.
  expect([getHash(), router.path]).toEqual(['b', 'c']);
  question.stay();
  await shows('c');
  // Moving the history forward again fires events too, which must not raise a second question.
  await settle();
  expect([page.text, askedTimes]).toEqual(['typed', 1]);

  page.text = '';
  history.back();
  await shows('b');
  history.forward();
  await shows('c');
});

test('a refused menu link leaves no trace: Back leads to the page before', async () => {
  start('a');
  await open('b');
  page.text = 'typed';
  router.navigate('c');
  (await isAsked()).stay();
  await shows('b');
  page.text = '';
  history.back();
  await shows('a');
  expect(askedTimes).toBe(1);
});

test('a script that changes the address twice in one go is refused as a whole', async () => {
  start('a');
  await open('b');
  page.text = 'typed';
  // The spy calls through, so the history really moves.
  const go = vi.spyOn(history, 'go');
  location.hash = 'c';
  location.hash = 'd';
  (await isAsked()).stay();
  await shows('b');
  await settle();
  // Goes back only the two entries that the script has added: a third step could leave the client.
  expect([page, go.mock.calls]).toEqual([{ name: 'b', text: 'typed' }, [[-2]]]);
  page.text = '';
  history.back();
  await shows('a');
});

test('moves during the question join it, whatever the answer', async () => {
  start('a');
  await open('b', 'c', 'd', 'e');
  page.text = 'typed';
  history.back();
  const first = await isAsked();
  // The entries `a` to `e` have positions 0 to 4. Back led to 3 and this leads to 1, so staying
  // has to go 3 steps forward.
  history.go(-2);
  await vi.waitFor(() => expect(getHash()).toBe('b'));
  first.stay();
  await shows('e');
  expect(page.text).toBe('typed');

  history.go(-3);
  const second = await isAsked();
  // Leaving leads to where the history is by then, not to `b`, which raised the question.
  history.back();
  await vi.waitFor(() => expect(getHash()).toBe('a'));
  second.leave();
  await shows('a');
  expect(askedTimes).toBe(2);
});

test('a replacement during the question joins it too', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  start('a');
  await open('b', 'c');
  history.back();
  await shows('b');
  page.text = 'typed';
  history.back();
  const question = await isAsked();
  router.replace({ to: 'd' });
  question.stay();
  await shows('b');
  await settle();
  // Looks again, in case the replacement takes effect late.
  await shows('b');
});

test('a page whose entry has been overwritten during the question gets it back', async () => {
  start('a');
  await open('b', 'c');
  page.text = 'typed';
  history.back();
  const question = await isAsked();
  // The browser is at `b`, position 1, so `d` gets position 2 and thereby removes the entry of
  // `c`, which is still shown.
  router.navigate('d');
  // Only remembered for now, as the page's entry isn't the current one. On staying, `c?tab=2` is
  // written over the entry of `d`, without a move.
  router.update({ tab: 2 });
  question.stay();
  await vi.waitFor(() => expect(getHash()).toBe('c?tab=2'));
  expect(page.text).toBe('typed');
  page.text = '';
  history.back();
  await shows('b');
});

test('after a reload the way back to a page is still known', async () => {
  start('a');
  await open('b', 'c');
  router.stop();
  // Stands for the reload: the new router knows the positions only from the state kept in the
  // history.
  router = new RouterClass();
  router.onBeforeRouteChange(ask);
  router.init();
  history.go(-2);
  (await isAsked()).stay();
  await vi.waitFor(() => expect(getHash()).toBe('c'));
});

test('a move that skips the question leaves the next one its own', async () => {
  NavigationModel.set(
    NavigationTransform.navigation({
      employee: [{ url: 'dashboard', children: [{ url: 'a' }], defaultURL: 'a' }],
    }),
  );
  start('home');
  await vi.waitFor(() => expect(page.name).toBe('a'));
  // Leads to the page that is already shown. Its permission to skip the question must not linger.
  router.navigate('a', {}, true);
  await settle();
  page.text = 'typed';
  router.navigate('b', {}, true);
  await shows('b');
  page.text = 'typed';
  router.navigate('c');
  (await isAsked()).leave();
  await shows('c');
});

test('of two quick clicks the second counts, even when the first page fails late', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  User.set({ first_screen: { target_url: 'a' } });
  start('a');
  router.routeChange(async ({ path }) => {
    if (path !== 'slow') return;
    await settle();
    throw new Error('gone');
  });
  router.navigate('slow');
  await vi.waitFor(() => expect(page.name).toBe('slow'));
  await open('b');
  // By now `slow` has failed, but `b` is shown, so the failure must not open the first screen.
  await settle();
  await shows('b');

  router.navigate('c');
  // Follows at once, so `c` is never opened as a page. It still has its history entry, to which
  // Back leads.
  router.navigate('d');
  await shows('d');
  expect(router.routes).not.toContain('c');
  history.back();
  await shows('c');

  router.navigate('slow');
  await shows('slow');
  // This time `slow` is still shown when it fails, so the first screen opens.
  await shows('a');
});

test('a page that refuses only when the next one is drawn is restored too', async () => {
  const restored = vi.fn();
  router.onRouteRestored(restored);
  start('a');
  await open('b');
  const refuse = vi.fn(() => Promise.reject(DIRTY_CHECK_REJECTION));
  router.routeChange(refuse);
  history.back();
  await vi.waitFor(() => expect(restored).toHaveBeenCalledTimes(1));
  // One call means that restoring `b` didn't run the `routeChange` callbacks again.
  expect([getHash(), router.path, refuse.mock.calls.length]).toEqual(['b', 'b', 1]);
  router.removeRouteChange(refuse);
  history.back();
  await shows('a');
});

test('a replacement takes the place of the page, and its mark as first screen', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  start('a');
  router.checkFirstScreen();
  await open('b');
  await router.replace({ to: 'c?id=7', state: { backButtonLabel: 'Team' } });
  await shows('c?id=7');
  expect(router.getState()).toMatchObject({ backButtonLabel: 'Team' });
  expect([router.isFirstScreen(), router.getParam('id')]).toEqual([false, '7']);
  history.back();
  await shows('a');
  // The entry of `a` was marked as first screen, and `d` inherits the mark along with the place.
  await router.replace({ to: 'd' });
  expect([getHash(), router.isFirstScreen()]).toEqual(['d', true]);

  router.onBeforeReplaceRoute(() => Promise.reject(DIRTY_CHECK_REJECTION));
  // The refusal doesn't reach the caller: the promise resolves and `d` stays.
  await router.replace({ to: 'e' });
  await shows('d');
});

test('after a reload, only the first page still counts as the first screen', async () => {
  start('a');
  router.checkFirstScreen();
  await open('b');
  router.stop();
  router = new RouterClass();
  router.init();
  // Must not mark `b`, which has an earlier entry of the client before it.
  router.checkFirstScreen();
  expect([getHash(), router.isFirstScreen()]).toEqual(['b', false]);
  history.back();
  await vi.waitFor(() => expect([router.path, router.isFirstScreen()]).toEqual(['a', true]));
});

test('the query and the state of a page change without a new entry', async () => {
  start('a?x=1');
  const { length } = history;
  // The blank value is left out of the address, and the other one is encoded.
  router.addParams({ name: 'Zoë & co', blank: ' ' });
  expect([getHash(), router.getParams()]).toEqual([
    'a?x=1&name=Zo%C3%AB%20%26%20co',
    { x: '1', name: 'Zoë & co' },
  ]);
  router.removeParams(['x', 'name']);
  expect([getHash(), router.path]).toEqual(['a', 'a']);

  // Going to the page already shown, with or without `#`, doesn't mark it as linked. Passing a
  // state does.
  router.navigate('a');
  router.navigate('#a');
  expect(router.getStateProperty('isLinked')).toBeUndefined();
  expect(router.getState()).toEqual(history.state);
  router.navigate('a', { backButtonLabel: 'Team' });
  router.update(undefined, { isFirstScreen: true });
  expect(router.getState()).toMatchObject({
    isLinked: true,
    backButtonLabel: 'Team',
    isFirstScreen: true,
  });
  // With `true`, the old state is dropped instead of being merged with the new one.
  router.update(undefined, undefined, true);
  expect(router.getStateProperty('backButtonLabel')).toBeUndefined();
  await router.updateLocation('b?y=2', true);
  await shows('b?y=2');
  expect(history.length).toBe(length);
});

test('the first screen is opened again with the parameters that it had', async () => {
  User.set({ first_screen: { target_url: 'a' } });
  start('');
  router.checkFirstScreen();
  router.update({ tab: 'mine' });
  await open('b');
  // Opens the address as last updated, not the bare `target_url`.
  router.goToFirstScreen();
  await shows('a?tab=mine');
});

test('the first screen takes the place of a page that fails, so that Back leads on', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  User.set({ first_screen: { target_url: 'a' } });
  start('a');
  await open('b');
  router.routeChange(({ path }) => (path === 'gone' ? Promise.reject('No such page') : undefined));
  router.navigate('gone');
  await shows('a');
  // The first screen has taken over the entry of `gone`, so one step back is `b`.
  history.back();
  await shows('b');
});
