/*
 * Checks how views are found in bundles and which failures lead to another try. `open` plays a
 * whole request with fake timers, so the pauses between tries take no real time but can be
 * measured. The later tests cover two helpers alone: `isLoadFailure`, which tells by the message
 * whether code failed to arrive, and `loadPart`, which overcomes a failed import that the browser
 * remembers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BundleLoader } from './BundleLoader';
import { StaticBundleRef } from './bundleRefs';
import { isLoadFailure } from './isLoadFailure';
import { loadPart } from './loadPart';

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'debug').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const missing = new Error('Loading chunk 12 failed.\n(error: https://x.example/12.js)');

/**
 * Requests `ListView` and adds the number of tries and the milliseconds passed to the outcome. The
 * answers are used in turn and the last one repeats, so a single failure stands for a lasting one.
 * `/app.js` drops out of the bundle's path, which leaves `team/list`.
 */
function open(...answers: (() => unknown)[]) {
  let tries = 0;
  const bundle = new StaticBundleRef('team/app.js/list', () => {
    const answer = answers[Math.min(tries, answers.length - 1)];
    tries += 1;
    return [
      Promise.resolve({ OtherView: 1 }),
      Promise.resolve().then(() => ({ ListView: answer?.() })),
    ];
  });
  // Has the same path but no view, so the loader must go on to the next bundle.
  const empty = { path: 'team/list', load: async () => undefined };
  const loader = new BundleLoader([empty, bundle]);
  const outcome = new Promise((resolve, reject) => {
    const payload = { path: 'team/list', view: 'ListView' };
    loader.handleLoadViewEvent({ payload, resolve, reject }, 2);
  }).then(
    (view) => ({ view, tries, after: Date.now() - start }),
    (reason) => ({ ...reason, tries, after: Date.now() - start }),
  );
  // The callbacks above run after this line, so they can read `start`.
  const start = Date.now();
  return vi.runAllTimersAsync().then(() => outcome);
}

const fail = (error: Error) => () => {
  throw error;
};

test('the second bundle of a path has the view', async () => {
  expect(await open(() => 'view')).toEqual({ view: 'view', tries: 1, after: 0 });
  expect(await open(() => undefined)).toMatchObject({
    key: 'VIEW_NOT_FOUND',
    message: 'View #team/list/ListView was not found.',
  });
});

test('a part that does not arrive is tried three times, any other failure once', async () => {
  // Fails at 0 and 1500 ms, then succeeds at 3000, after two pauses.
  expect(await open(fail(missing), fail(missing), () => 'view')).toEqual({
    view: 'view',
    tries: 3,
    after: 3000,
  });
  expect(await open(fail(missing))).toMatchObject({
    key: 'VIEW_NOT_FOUND',
    message: `View #team/list/ListView was not found. Stack message: ${missing.message}`,
    tries: 3,
  });
  expect(await open(fail(new Error('boom')))).toMatchObject({ tries: 1, after: 0 });
});

// `importWhole` itself throws the messages about preloading CSS and loading a script, so a change
// of their wording there must keep them recognizable, or such failures aren't retried.
test.each([
  'Failed to fetch dynamically imported module: https://x.example/a.js',
  'error loading dynamically imported module: https://x.example/a.js',
  'Importing a module script failed.',
  "'text/html' is not a valid JavaScript MIME type.",
  'Unable to preload CSS for https://x.example/a.css',
  'Loading chunk 12 failed.',
  'Loading chunk pages_team-list failed.',
  'Loading CSS chunk 12 failed.',
  'Failed to load script: /@modules/hr/remoteEntry.js',
])('%s: a part failed to load', (message) => {
  expect(isLoadFailure(new TypeError(message))).toBe(true);
});

test('other failures are not taken for it', () => {
  for (const error of [new Error('Failed to fetch'), 'Loading failed', undefined, {}]) {
    expect(isLoadFailure(error)).toBe(false);
  }
});

test('a failure that the browser remembers is overcome under a new address, and only one', async () => {
  const address = new URL('./isLoadFailure.ts', import.meta.url).href;
  const remembered = () =>
    Promise.reject(new TypeError(`Failed to fetch dynamically imported module: ${address}`));
  await expect(loadPart(remembered())).rejects.toThrow(address);
  // Both calls must share one new address, since a module imported under two addresses runs twice
  // and gives two different objects.
  const [part, same] = await Promise.all([
    loadPart<object>(remembered()),
    loadPart<object>(remembered()),
  ]);
  expect(part).toHaveProperty('isLoadFailure');
  expect(same).toBe(part);
  expect(await loadPart(remembered())).toBe(part);
});
