import type { Query } from '../core/http/requestTypes';

/** Encodes the parameters of a query. Leaves out `undefined` and empty texts; null becomes "null". */
export function encodeQuery(values: Query = {}): Query {
  return Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== undefined && value !== '')
      .map(([name, value]) => [name, encodeURIComponent(String(value))]),
  );
}
