type Fields = Record<string, unknown>;
type Target = object | null | undefined;

interface PathOperations {
  get<T = unknown>(path: string, fallback?: T): T | undefined;
  set(path: string, value: unknown): void;
  has(path: string): boolean;
  clear(path: string): void;
  computeIfAbsent<T>(path: string, factory: () => T): T;
}

export interface ObjectPath extends PathOperations {}

/** Reads and writes nested values by paths such as "a.b". An instance is a cache with these methods. */
export class ObjectPath {
  constructor() {
    ObjectPath.define(this);
  }

  /** The value at the path. An empty text, zero and false count as missing, and give the fallback. */
  static get<T = unknown>(record: Target, path: string, fallback?: T) {
    return (walk(record, path.split('.')) as T | undefined) || fallback;
  }

  static set(record: Target, path: string, value: unknown) {
    if (!record) return;
    const { parents, last } = splitPath(path);
    let level = record as Fields;
    for (const key of parents) {
      // Follows own properties only, so that no path reaches the prototype that all records share.
      if (!Object.hasOwn(level, key) || !isRecord(level[key])) level[key] = {};
      level = level[key] as Fields;
    }
    level[last] = value;
  }

  /** Whether the record has a value at the path, which may be null. */
  static has(record: Target, path: string) {
    return Boolean(record) && walk(record, path.split('.')) !== undefined;
  }

  static clear(record: Target, path: string) {
    const { parents, last } = splitPath(path);
    const level = walk(record, parents);
    if (isRecord(level)) level[last] = undefined;
  }

  /** The value cached at the path, which the factory makes once; it may be 0, false or empty. */
  static computeIfAbsent<T>(record: Target, path: string, factory: () => T) {
    const entry = ObjectPath.get<{ value: T }>(record, path);
    if (entry) return entry.value;
    const value = factory();
    ObjectPath.set(record, path, { value });
    return value;
  }

  /** Gives the record the methods `get`, `set` and others, which take paths and can't be replaced. */
  static define<T extends object>(record: T) {
    const operations: PathOperations = {
      get: (path, fallback) => ObjectPath.get(record, path, fallback),
      set: (path, value) => ObjectPath.set(record, path, value),
      has: (path) => ObjectPath.has(record, path),
      clear: (path) => ObjectPath.clear(record, path),
      computeIfAbsent: (path, factory) => ObjectPath.computeIfAbsent(record, path, factory),
    };
    for (const [name, value] of Object.entries(operations)) {
      Object.defineProperty(record, name, { value });
    }
    return record as T & PathOperations;
  }
}

/** Follows keys into nested records. Returns null or `undefined` if a record on the way is missing. */
function walk(record: Target, keys: string[]) {
  let value: unknown = record;
  for (const key of keys) {
    if (value === null || value === undefined) break;
    value = (value as Fields)[key];
  }
  return value;
}

function splitPath(path: string) {
  const parents = path.split('.');
  const last = parents.pop() ?? '';
  return { parents, last };
}

function isRecord(value: unknown): value is Fields {
  return typeof value === 'object' && value !== null;
}
