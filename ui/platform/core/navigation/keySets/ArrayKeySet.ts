import { KEYS_SEPARATOR, type Key, type KeySetSource, parseKeys } from './KeySetSource';

/** A set of selected objects whose ids are all in memory. */
export class ArrayKeySet implements KeySetSource {
  constructor(private readonly keys: readonly Key[] = []) {}

  static fromString(text?: string | null) {
    return new ArrayKeySet(parseKeys(text));
  }

  isPersistedKeySet() {
    return false;
  }

  /** A key that isn't in the list counts as the one before the first, so there is a next key. */
  hasNextKey(key: Key) {
    return this.getKeyIndex(key) < this.keys.length - 1;
  }

  hasPrevKey(key: Key) {
    return this.getKeyIndex(key) > 0;
  }

  getNextKey(key: Key) {
    return toPromise(this.keys[this.getKeyIndex(key) + 1]);
  }

  getPrevKey(key: Key) {
    return toPromise(this.keys[this.getKeyIndex(key) - 1]);
  }

  getFirstKey() {
    return this.keys[0];
  }

  getAllKeys() {
    return [...this.keys];
  }

  getKeyIndex(key: Key) {
    return this.keys.indexOf(key);
  }

  getSize() {
    return this.keys.length;
  }

  isEmpty() {
    return this.keys.length === 0;
  }

  toString() {
    return this.keys.join(KEYS_SEPARATOR);
  }
}

function toPromise(key: Key | undefined): Promise<Key> {
  return key === undefined ? Promise.reject() : Promise.resolve(key);
}
