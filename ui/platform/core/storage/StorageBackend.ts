/** A store of JSON texts by key. */
export interface StorageBackend {
  /** Resolves with `undefined` for an unknown key. */
  getAsync<T>(key: string): Promise<T | null | undefined>;
  setAsync(key: string, value: unknown): Promise<unknown>;
  removeAsync(key: string): Promise<unknown>;
}

/** Converts a value to JSON; `undefined`, which JSON doesn't have, becomes null. */
export function toJsonText(value: unknown) {
  return JSON.stringify(value) ?? 'null';
}

/** A text that is no JSON, which older versions may have left, counts as nothing. */
export function readJsonText<T>(key: string, text: string): T | null | undefined {
  try {
    return JSON.parse(text);
  } catch {
    console.error('Failed to parse data', key);
    return undefined;
  }
}
