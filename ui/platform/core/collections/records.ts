/** Reads a nested value by the names of the fields on the way. Returns the fallback if it is missing. */
export function get<T = unknown>(
  record: unknown,
  path: readonly (string | number)[],
  fallback: T,
): T;
export function get<T = unknown>(
  record: unknown,
  path: readonly (string | number)[],
): T | undefined;
export function get(record: unknown, path: readonly (string | number)[], fallback?: unknown) {
  let value = record;
  for (const key of path) {
    if (isNil(value)) return fallback;
    value = (value as Record<string | number, unknown>)[key];
  }
  return value ?? fallback;
}

export function isNil(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}
