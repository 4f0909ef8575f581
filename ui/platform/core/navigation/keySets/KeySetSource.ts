/** The id of an object that the user can select, such as a row of a report. */
export type Key = string | number;

/** The objects that the user has selected, such as rows of a report, in their order. */
export interface KeySetSource {
  /** Whether the set of selected objects is stored by the service, and not in the client's memory. */
  isPersistedKeySet(): boolean;
  getPersistedKeySetId?(): number;
  hasNextKey(key: Key): boolean;
  hasPrevKey(key: Key): boolean;
  /** Resolves with the id of the next selected object, and rejects if there is none. */
  getNextKey(key: Key): Promise<Key>;
  getPrevKey(key: Key): Promise<Key>;
  getFirstKey(): Key | undefined;
  getAllKeys(): Key[];
  getKeyIndex(key: Key): number | undefined;
  getSize(): number;
  isEmpty(): boolean;
  /** The set of selected objects as text, for addresses and history entries. */
  toString(): string;
}

export const KEYS_SEPARATOR = ',';

export function parseKeys(text: string | null | undefined) {
  return text ? text.split(KEYS_SEPARATOR).map(parseKey) : [];
}

/** Restores a key from its text: a whole number, or a text such as "007". */
export function parseKey(value: Key): Key {
  const [, digits = ''] = /^(0|-?[1-9]\d*)(?:\.\d*)?$/.exec(String(value)) ?? [];
  const integer = Number.parseInt(digits, 10);
  return Number.isSafeInteger(integer) ? integer : value;
}
