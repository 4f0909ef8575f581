/*
 * Checks how another team's module is addressed, fetched and fetched again, without a network. The
 * loader appends real script elements, but a mocked `document.head.append` records their addresses
 * and fires `load` or `error` itself. Loaded containers and their global variables outlive a test,
 * so each loading test needs a module name of its own.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { isLoadFailure } from './isLoadFailure';
import { getEntryAddress, loadRemoteModule } from './loadRemoteModule';
import { type sharedScope, sharePackage } from './sharedScope';

// A base under `/ta/` ignores the version. Elsewhere the last segment gives way to it, so
// `/client/1.0.0` becomes `/client/2.1.0`. A bare host or `/` has no such segment and stays
// unchanged.
test.each([
  ['/ta/client/', '2.1.0', '/ta/client/@modules/hr/remoteEntry.js'],
  [
    'https://parts.example/client/1.0.0/',
    '2.1.0',
    'https://parts.example/client/2.1.0/@modules/hr/remoteEntry.js',
  ],
  [
    'https://parts.example/client/1.0.0',
    undefined,
    'https://parts.example/client/1.0.0/@modules/hr/remoteEntry.js',
  ],
  ['https://parts.example/', '2.1.0', 'https://parts.example/@modules/hr/remoteEntry.js'],
  ['/', '2.1.0', '/@modules/hr/remoteEntry.js'],
])('a client at %s finds version %s of a module', (base, version, address) => {
  expect(getEntryAddress(base, 'hr', version)).toBe(address);
});

/** Simulates a server for script elements. The first `failures` requests fail. */
function serve(container: unknown, failures = 0) {
  const requested: string[] = [];
  vi.spyOn(document.head, 'append').mockImplementation((script) => {
    if (!(script instanceof HTMLScriptElement)) return;
    requested.push(script.src);
    // Fires the event only after `append` has returned, as a browser does. With `failures` at 1,
    // the first request sees 1 <= 1 and fails; the second sees 2 <= 1 and loads.
    setTimeout(() => {
      const fails = requested.length <= failures;
      if (!fails) Object.assign(globalThis, { testModule: container });
      script.dispatchEvent(new Event(fails ? 'error' : 'load'));
    });
  });
  return requested;
}

afterEach(() => {
  vi.restoreAllMocks();
});

test('a module is tried again after a failure, then loaded once, with packages of the client', async () => {
  const user = { name: 'Ana' };
  sharePackage('@tovu/runtime', '1.0.0', async () => user);
  let scope: typeof sharedScope = {};
  const requested = serve(
    {
      init: async (offered: typeof sharedScope) => {
        scope = offered;
      },
      get: async (path: string) => async () => {
        const getRuntime = await scope['@tovu/runtime']?.['1.0.0']?.get();
        return { path, runtime: getRuntime?.() };
      },
    },
    1,
  );

  await expect(loadRemoteModule('testModule', './a')).rejects.toThrow(
    'Failed to load script: /@modules/testModule/remoteEntry.js',
  );
  // Both calls start before the script has loaded and share one pending promise, so the total is
  // one failed request plus one successful one.
  const loaded = await Promise.all(
    ['./a', './b'].map((path) => loadRemoteModule('testModule', path)),
  );
  expect(loaded).toEqual([
    { path: './a', runtime: user },
    { path: './b', runtime: user },
  ]);
  expect(requested).toHaveLength(2);
});

test('a web page in place of the module is a part that did not arrive, and the next try asks again', async () => {
  // Each request fires `load` but defines only `testModule`, so the lookup of `otherModule` finds
  // nothing.
  const requested = serve({});
  const failure = await loadRemoteModule('otherModule', './a').catch((error) => error);
  expect(failure.message).toBe('Module otherModule not found in global scope');
  expect(isLoadFailure(failure)).toBe(true);
  // With the global in place the next call succeeds. The second request proves that the rejected
  // promise was not kept.
  Object.assign(globalThis, { otherModule: { init: () => {}, get: async () => () => ({ a: 1 }) } });
  expect(await loadRemoteModule('otherModule', './a')).toEqual({ a: 1 });
  expect(requested).toHaveLength(2);
});
