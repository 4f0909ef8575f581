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

/** One entry of a series' data, whichever of its forms it has. */
export function readPoint(data: unknown, type: string): RawPoint {
  const options = isRecord(data) ? data : nameParts(toParts(data), type);
  const { name, x, y, z, value, weight, colorValue } = options;
  return {
    options,
    name: readText(name),
    x: readNumber(x) ?? readTime(x),
    y: readNumber(y) ?? null,
    z: readNumber(z) ?? null,
    value: readNumber(type === 'wordcloud' ? (weight ?? value) : (value ?? y)) ?? null,
    colorValue: readNumber(colorValue) ?? null,
  };
}

const toParts = (data: unknown): unknown[] => (Array.isArray(data) ? data : [data]);

function nameParts(parts: unknown[], type: string): PointOptions {
  const [first, second, third] = parts as (number | null)[];
  if (type === 'heatmap') return { x: first ?? undefined, y: second, value: third };
  const isWord = type === 'wordcloud' || type === 'treemap';
  if (parts.length < 2) return isWord ? { value: first } : { y: first };
  const place = typeof first === 'string' ? { name: first } : { x: first ?? undefined };
  return isWord ? { ...place, value: second } : { ...place, y: second, z: third };
}

/** "2027-01-14", as a time in UTC. */
function readTime(value: unknown) {
  const time = typeof value === 'string' ? Date.parse(value) : Number.NaN;
  return Number.isNaN(time) ? undefined : time;
}
