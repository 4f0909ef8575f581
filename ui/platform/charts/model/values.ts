import { isNumber, isNumericText } from '../../core/numbers/numberUtils';

export type PlainRecord = Record<string, unknown>;

export function isRecord(value: unknown): value is PlainRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** One or many, as a list; outside trees have both, and nothing. */
export function toList<Item>(value: Item | Item[] | null | undefined): Item[] {
  if (Array.isArray(value)) return value;
  return value === null || value === undefined ? [] : [value];
}

/** Services write some numbers as texts. */
export function readNumber(value: unknown) {
  if (isNumber(value)) return value;
  return typeof value === 'string' && isNumericText(value) ? Number(value) : undefined;
}

/** Lays records over one another, the last on top. What is missing or null covers nothing. */
export function layOver<Layer extends object>(
  ...layers: (Layer | null | undefined | false)[]
): Partial<Layer> {
  const entries = layers.flatMap((layer) => (isRecord(layer) ? Object.entries(layer) : []));
  return Object.fromEntries(
    entries.filter(([, value]) => value !== null && value !== undefined),
  ) as Partial<Layer>;
}
