import type { Query } from '../core/http/requestTypes';

/** Values ready for an address, without those that are missing or empty. */
export function encodeQuery(values: Query = {}): Query {
  return Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== undefined && value !== '')
      .map(([name, value]) => [name, encodeURIComponent(String(value))]),
  );
}
