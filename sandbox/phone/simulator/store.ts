import type { SecureStore } from '../../../ui/platform/core/shell/ShellBridge';
import { reportPhoneChange } from './changes';

const PREFIX = 'shell:';

/** Simulates the phone's secure store. The browser keeps its content after a restart. */
export const store: SecureStore & { clear(): void } = {
  async set(key, text) {
    localStorage.setItem(PREFIX + key, text);
    reportPhoneChange();
    return 'OK';
  },
  async get(key) {
    const text = peek(key);
    if (text === null) throw `The store holds no "${key}".`;
    return text;
  },
  async remove(key) {
    localStorage.removeItem(PREFIX + key);
    reportPhoneChange();
    return 'OK';
  },
  clear() {
    for (const key of Object.keys(localStorage)) {
      if (key.startsWith(PREFIX)) localStorage.removeItem(key);
    }
    reportPhoneChange();
  },
};

/** Reads a value without waiting, which a real phone's store can't do. */
export const peek = (key: string) => localStorage.getItem(PREFIX + key);
