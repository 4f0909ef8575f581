/*
 * Keeps JSON texts in the browser's local storage, or in a map of its own when a trial write
 * fails. The choice is made once, when the store is created, and both variants offer the same
 * three methods.
 */
import { readJsonText, type StorageBackend, toJsonText } from './StorageBackend';

const TEST_KEY = '__storage_test__';

/** Stores values in the browser's local storage or, if that refuses, in memory until the page closes. */
export class LocalStore implements StorageBackend {
  private readonly texts = openTexts();

  async getAsync<T>(key: string): Promise<T | null | undefined> {
    const text = this.texts.getItem(key);
    // Unknown keys give null, hence `undefined` here. Stored values pass this check even when
    // falsy: 0 is kept as "0" and an empty string as two quotes.
    return text ? readJsonText<T>(key, text) : undefined;
  }

  async setAsync(key: string, value: unknown) {
    this.texts.setItem(key, toJsonText(value));
    return true;
  }

  async removeAsync(key: string) {
    this.texts.removeItem(key);
    return true;
  }
}

function openTexts(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> {
  try {
    // Both the access to `localStorage` and the write can throw, so only a real write shows that
    // it works.
    localStorage.setItem(TEST_KEY, TEST_KEY);
    localStorage.removeItem(TEST_KEY);
    return localStorage;
  } catch {
    const texts = new Map<string, string>();
    return {
      getItem: (key) => texts.get(key) ?? null,
      setItem: (key, text) => texts.set(key, text),
      removeItem: (key) => texts.delete(key),
    };
  }
}
