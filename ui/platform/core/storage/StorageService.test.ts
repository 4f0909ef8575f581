/*
 * Checks the storage service against both of its backends: the browser's local storage and a fake
 * of the phone's secure store. The shell cases set the global environment and bridge, which are
 * reset after each test. The shell's start is a separate step, so tests can look at what happens
 * before it.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { readEnv } from '../shell/env';
import { SHELL_READY_EVENT, type ShellBridge } from '../shell/ShellBridge';
import { StorageServiceClass } from './StorageService';

beforeEach(() => {
  // Failures and null values are reported through `console.error`; the spy keeps them out of the
  // test output.
  vi.spyOn(console, 'error').mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  globalThis.env = undefined;
  window.shellBridge = undefined;
});

function createSecureStore() {
  const texts = new Map<string, string>();
  return {
    texts,
    set: vi.fn(async (key: string, text: string) => texts.set(key, text)),
    get: vi.fn(async (key: string) => texts.get(key) ?? Promise.reject(`No key ${key}`)),
    remove: vi.fn(async (key: string) => texts.delete(key)),
  };
}

/** A storage inside the phone shell, which hasn't started yet. */
function openInShell() {
  globalThis.env = readEnv('Hybrid/Android');
  const secureStore = createSecureStore();
  const start = () => {
    // The bridge is in place before the event goes out, so that a listener can already find it.
    window.shellBridge = { secureStore } as Partial<ShellBridge> as ShellBridge;
    document.dispatchEvent(new Event(SHELL_READY_EVENT));
  };
  return { storage: new StorageServiceClass(), secureStore, start };
}

describe.each(['browser', 'shell'])('in a %s', (place) => {
  function open() {
    if (place === 'browser') {
      return {
        storage: new StorageServiceClass(),
        putText: (key: string, text: string) => localStorage.setItem(key, text),
      };
    }
    const { storage, secureStore, start } = openInShell();
    start();
    return { storage, putText: (key: string, text: string) => secureStore.texts.set(key, text) };
  }

  // Mostly falsy values, since a check for truth in the wrong place would lose them. After removal
  // the answer is `undefined`, which differs from a stored null.
  test.each([[''], [0], [false], [null], [[{ id: 1, name: 'Zoë "Z" & Co' }]]])(
    '%j comes back as it was',
    async (value) => {
      const { storage } = open();
      await storage.setAsync('key', value);
      expect(await storage.getAsync('key')).toEqual(value);
      await storage.removeAsync('key');
      expect(await storage.getAsync('key')).toBeUndefined();
    },
  );

  test('an absent value is kept as null, a text that is no JSON counts as nothing', async () => {
    const { storage, putText } = open();
    await storage.setAsync('key', undefined);
    expect(await storage.getAsync('key')).toBeNull();
    // Written past the service, because `setAsync` itself stores "null" for `undefined`.
    // `JSON.parse` fails on this text, so it reads as `undefined`.
    putText('key', 'undefined');
    expect(await storage.getAsync('key')).toBeUndefined();
  });
});

test('what is asked before the shell has started is done then, in order', async () => {
  const { storage, secureStore, start } = openInShell();
  const done = Promise.all([
    storage.setAsync('a', 1),
    storage.getAsync('a'),
    storage.setAsync('a', 2),
    storage.getAsync('a'),
  ]);
  // A timer runs after all pending promise steps, so a write that didn't wait for the shell would
  // have shown by now.
  await new Promise((resolve) => setTimeout(resolve));
  expect(secureStore.set).not.toHaveBeenCalled();
  start();
  // Checks places 1 and 3 of the results, the two reads. Each sees the write just before it: 1,
  // then 2.
  expect(await done).toMatchObject({ 1: 1, 3: 2 });
});

test('a device that fails is not an empty one', async () => {
  const { storage, secureStore, start } = openInShell();
  start();
  // A rejection with `undefined` is neither a text nor a list, so it counts as a failure and not
  // as an unknown key.
  secureStore.get.mockRejectedValue(undefined);
  await expect(storage.getAsync('key')).rejects.toThrow('Storage plugin missing');
  // Unlike a failed read, a failed write passes on the original reason.
  secureStore.set.mockRejectedValue('full');
  await expect(storage.setAsync('key', 1)).rejects.toBe('full');
});

test('a browser that refuses storage keeps values for the life of the page', async () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('Full', 'QuotaExceededError');
  });
  const storage = new StorageServiceClass();
  await storage.setAsync('key', { id: 1 });
  expect(await storage.getAsync('key')).toEqual({ id: 1 });
  // The fallback map belongs to one store, so a second service starts empty.
  expect(await new StorageServiceClass().getAsync('key')).toBeUndefined();
});

test('clearing removes what it can', async () => {
  const { storage, secureStore, start } = openInShell();
  start();
  await Promise.all([storage.setAsync('a', 1), storage.setAsync('b', 2)]);
  // Hits only the first removal, that of "a"; "b" must still go, and `clear` must not reject.
  secureStore.remove.mockRejectedValueOnce('busy');
  await storage.clear(['a', 'b']);
  expect([...secureStore.texts.keys()]).toEqual(['a']);
  await storage.clear();
});
