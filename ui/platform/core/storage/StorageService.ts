import { getEnv } from '../shell/env';
import { whenShellReady } from '../shell/ShellBridge';
import { LocalStore } from './LocalStore';
import { SecureKeyStore } from './SecureKeyStore';
import type { StorageBackend } from './StorageBackend';

/** Stores values that must survive a restart: in the phone shell's secure store, or else in the browser. */
export class StorageServiceClass {
  private backend?: Promise<StorageBackend>;

  async getAsync<T>(key: string) {
    const backend = await this.open();
    return backend.getAsync<T>(key);
  }

  async setAsync(key: string, value: unknown) {
    if (value == null) {
      console.error(
        'Value passed into storage service is null. This will cause an error on IOS devices!',
      );
    }
    const backend = await this.open();
    return backend.setAsync(key, value);
  }

  async removeAsync(key: string) {
    const backend = await this.open();
    return backend.removeAsync(key);
  }

  /** Removes the values of all keys, as far as that is possible. Never rejects. */
  async clear(keys: readonly string[] = []) {
    const removals = await Promise.allSettled(keys.map((key) => this.removeAsync(key)));
    for (const removal of removals) {
      if (removal.status === 'rejected') console.error(removal.reason);
    }
  }

  /** Inside the phone shell, all operations wait for its start-up event, and keep their order. */
  private open() {
    this.backend ??= getEnv().hybrid
      ? whenShellReady().then((shell) => new SecureKeyStore(shell.secureStore))
      : Promise.resolve(new LocalStore());
    return this.backend;
  }
}

export const StorageService = new StorageServiceClass();
