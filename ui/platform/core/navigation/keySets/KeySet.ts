import { ArrayKeySet } from './ArrayKeySet';
import type { Key, KeySetSource } from './KeySetSource';
import { QueryKeySet } from './QueryKeySet';

/** Selected objects that a page shows one after the other. Their ids are in memory or in the service. */
export class KeySet {
  constructor(private readonly source: KeySetSource) {}

  static fromArray(keys: readonly Key[]) {
    return new KeySet(new ArrayKeySet(keys));
  }

  /** Restores a set of selected objects from the text that `toString` has returned. */
  static fromString(text?: string | null) {
    const isQuery = text && QueryKeySet.isQueryKeySet(text);
    return new KeySet(isQuery ? QueryKeySet.fromString(text) : ArrayKeySet.fromString(text));
  }

  isPersistedKeySet() {
    return this.source.isPersistedKeySet();
  }

  getPersistedKeySetId() {
    if (!this.source.getPersistedKeySetId) throw new Error('Method in not supported');
    return this.source.getPersistedKeySetId();
  }

  hasNextKey(key: Key) {
    return this.source.hasNextKey(key);
  }

  hasPrevKey(key: Key) {
    return this.source.hasPrevKey(key);
  }

  /** Returns the next selected object's id, and this `KeySet` as `newRef`. Rejects after the last one. */
  async getNextKey(key: Key) {
    return { newKey: await this.source.getNextKey(key), newRef: this };
  }

  async getPrevKey(key: Key) {
    return { newKey: await this.source.getPrevKey(key), newRef: this };
  }

  getFirstKey() {
    return this.source.getFirstKey();
  }

  getAllKeys() {
    return this.source.getAllKeys();
  }

  getKeyIndex(key: Key) {
    return this.source.getKeyIndex(key);
  }

  getSize() {
    return this.source.getSize();
  }

  isEmpty() {
    return this.source.isEmpty();
  }

  toString() {
    return this.source.toString();
  }

  /** The selected objects as a part of a request's body: the id of their stored set, or their own ids. */
  toPayload({
    keySetIdAttrName = 'keys_ref',
    keysAttrName = 'keys',
    keysTransform = (keys) => keys,
  }: {
    keySetIdAttrName?: string;
    keysAttrName?: string;
    keysTransform?: (keys: Key[]) => unknown;
  } = {}): Record<string, unknown> {
    if (this.isPersistedKeySet()) return { [keySetIdAttrName]: this.getPersistedKeySetId() };
    return { [keysAttrName]: keysTransform(this.getAllKeys()) };
  }
}
