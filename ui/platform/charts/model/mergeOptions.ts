import type { ChartOptions } from '../ChartOptions';
import { isRecord, type PlainRecord } from './values';

/** Merges chart options, of which later ones override earlier ones. Lists are replaced as a whole. */
export function mergeOptions(...trees: (ChartOptions | null | undefined)[]): ChartOptions {
  return trees.reduce<PlainRecord>((merged, tree) => mergeRecords(merged, tree ?? {}), {});
}

function mergeRecords(below: PlainRecord, above: PlainRecord) {
  const merged = { ...below };
  for (const [key, value] of Object.entries(above)) {
    if (value === undefined || key === '__proto__') continue;
    const own = Object.hasOwn(below, key) ? below[key] : undefined;
    merged[key] = isPlain(value) ? mergeRecords(isPlain(own) ? own : {}, value) : value;
  }
  return merged;
}

/** Only plain objects are merged. Others, such as elements, are passed on as they are. */
const isPlain = (value: unknown): value is PlainRecord =>
  isRecord(value) && [Object.prototype, null].includes(Object.getPrototypeOf(value));
