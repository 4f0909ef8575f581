/*
 * Brings the values of a series into one form, whichever way the data writes them. Numbers and
 * lists are first turned into objects by the type of the series, so that the same fields can then
 * be read from all of them. Whatever can't be read becomes `null` or `undefined` rather than an
 * error.
 */
import type { PointOptions } from '../ChartOptions';
import { isRecord, readNumber } from './values';

export interface RawPoint {
  options: PointOptions;
  name?: string;
  x?: number;
  y: number | null;
  z?: number | null;
  value?: number | null;
  colorValue?: number | null;
}

const readText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** Reads one value of a series, which the data may contain as a number, a list or an object. */
export function readPoint(data: unknown, type: string): RawPoint {
  const options = isRecord(data) ? data : nameParts(toParts(data), type);
  const { name, x, y, z, value, weight, colorValue } = options;
  // A text that is neither a number nor a time leaves this undefined and becomes the name instead.
  const place = readNumber(x) ?? readTime(x);
  return {
    options,
    name: readText(name) ?? (place === undefined ? readText(x) : undefined),
    x: place,
    y: readNumber(y) ?? null,
    z: readNumber(z) ?? null,
    value: readNumber(type === 'wordcloud' ? (weight ?? value) : (value ?? y)) ?? null,
    colorValue: readNumber(colorValue) ?? null,
  };
}

const toParts = (data: unknown): unknown[] => (Array.isArray(data) ? data : [data]);

function nameParts(parts: unknown[], type: string): PointOptions {
  const [first, second, third] = parts as (number | null)[];
  // Lists mean different things by type: `[1, 0, 7]` is column 1, row 0 and value 7 here, but `x`,
  // `y` and `z` in a bubble chart.
  if (type === 'heatmap') return { x: first ?? undefined, y: second, value: third };
  const isWord = type === 'wordcloud' || type === 'treemap';
  if (parts.length < 2) return isWord ? { value: first } : { y: first };
  const place = typeof first === 'string' ? { name: first } : { x: first ?? undefined };
  return isWord ? { ...place, value: second } : { ...place, y: second, z: third };
}

const TIME = /^(\d{4}-\d\d(?:-\d\d)?)(?:[T ](\d\d:[\d:.]+)(Z|[+-]\d\d:\d\d)?)?$/;

/** Reads "2027-01-14" or "2027-01-14T08:00" as UTC. Browsers would also read "Jan" and "Team 5". */
function readTime(value: unknown) {
  // Without a match, `day` is undefined and the parsed text is no date, which ends as `undefined`
  // below.
  const [, day, clock, zone = 'Z'] = (typeof value === 'string' && TIME.exec(value)) || [];
  const time = Date.parse(clock ? `${day}T${clock}${zone}` : `${day}`);
  return Number.isNaN(time) ? undefined : time;
}
