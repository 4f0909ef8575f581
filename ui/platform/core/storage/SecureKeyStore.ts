import { newDebugger } from '@tovu/runtime';
import type { SecureStore } from '../shell/ShellBridge';
import { readJsonText, type StorageBackend, toJsonText } from './StorageBackend';

const debug = newDebugger('Platform::SecureKeyStore');

/** Stores values in the phone's secure storage, to which the phone app gives access. */
export class SecureKeyStore implements StorageBackend {
  constructor(private readonly store: SecureStore) {}

  async getAsync<T>(key: string): Promise<T | null | undefined> {
    const text = await this.read(key);
    return text === undefined ? undefined : readJsonText<T>(key, text);
  }

  async setAsync(key: string, value: unknown) {
    try {
      const answer = await this.store.set(key, toJsonText(value));
      debug('Data successfully saved.');
      return answer;
    } catch (error) {
      console.error('Data save failure', error);
      throw error;
    }
  }

  async removeAsync(key: string) {
    try {
      return await this.store.remove(key);
    } catch (error) {
      console.error('Key could not be removed', error);
      throw error;
    }
  }

  private async read(key: string) {
    try {
      return await this.store.get(key);
    } catch (error) {
      if (isKeyUnknown(error)) return undefined;
      console.error('Failed to retrieve data', error);
      throw new Error('Storage plugin missing', { cause: error });
    }
  }
}

/** For an unknown key, the phone's secure storage rejects with a text or a list, not with an `Error`. */
function isKeyUnknown(error: unknown) {
  return (typeof error === 'string' || Array.isArray(error)) && error.length > 0;
}
