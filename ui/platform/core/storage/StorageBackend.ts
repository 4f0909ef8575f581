/** A store of JSON texts by key. */
export interface StorageBackend {
  /** Nothing when the key is absent. */
  getAsync<T>(key: string): Promise<T | null | undefined>;
  setAsync(key: string, value: unknown): Promise<unknown>;
  removeAsync(key: string): Promise<unknown>;
}

/** An absent value has no JSON text of its own: it is kept as null. */
export function toJsonText(value: unknown) {
  return JSON.stringify(value) ?? 'null';
}
