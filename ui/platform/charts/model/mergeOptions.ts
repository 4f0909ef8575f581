import type { ChartOptions } from '../ChartOptions';
import { isRecord, type PlainRecord } from './values';

/** Lays option trees over one another, the last on top. Lists take each other's place whole. */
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

/** Elements and the like are handed on as they are. */
const isPlain = (value: unknown): value is PlainRecord =>
  isRecord(value) && [Object.prototype, null].includes(Object.getPrototypeOf(value));
