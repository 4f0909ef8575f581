import { isNumber, isNumericText } from '../../core/numbers/numberUtils';

export type PlainRecord = Record<string, unknown>;

export function isRecord(value: unknown): value is PlainRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Returns a list for a list, a single value or nothing. Options from the service have all of them. */
export function toList<Item>(value: Item | Item[] | null | undefined): Item[] {
  if (Array.isArray(value)) return value;
  return value === null || value === undefined ? [] : [value];
}

/** Reads a number, which services may also send as a text. */
export function readNumber(value: unknown) {
  if (isNumber(value)) return value;
  return typeof value === 'string' && isNumericText(value) ? Number(value) : undefined;
}

/** Merges objects, of which later ones override earlier ones. Missing and null values are skipped. */
export function layOver<Layer extends object>(
  ...layers: (Layer | null | undefined | false)[]
): Partial<Layer> {
  const entries = layers.flatMap((layer) => (isRecord(layer) ? Object.entries(layer) : []));
  return Object.fromEntries(
    entries.filter(([, value]) => value !== null && value !== undefined),
  ) as Partial<Layer>;
}
