import type { Query } from '../core/http/requestTypes';

/** Encodes the parameters of a query. Missing and empty values are left out. */
export function encodeQuery(values: Query = {}): Query {
  return Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== undefined && value !== '')
      .map(([name, value]) => [name, encodeURIComponent(String(value))]),
  );
}
