import type { Request } from 'express';
import { fail } from './refusals';

type Row = Record<string, unknown>;

const collator = new Intl.Collator('en', { numeric: true });

/**
 * What all lists can do: `q` searches, `sort` orders by columns ("-" in front: descending), `page`
 * (from 1) and `size` cut a page out.
 */
export function selectRows<T extends object>(
  rows: T[],
  { q, sort, page, size }: Request['query'],
  searched: (keyof T)[],
) {
  const words = fold(String(q ?? '')).split(/\s+/);
  const found = rows.filter((row) => {
    const text = fold(searched.map((name) => toText(row[name])).join(' '));
    return words.every((word) => text.includes(word));
  });
  const sorted = sort ? sortRows(found, splitColumns(String(sort), found[0])) : found;
  const length = readCount('size', size) ?? sorted.length;
  const start = ((readCount('page', page) ?? 1) - 1) * length;
  return { rows: sorted.slice(start, start + length), total: found.length };
}

/** Splits `sort` into columns at its commas, unless it is a single column whose name has a comma. */
const splitColumns = (sort: string, row: object = {}) =>
  sort.replace(/^-/, '') in row ? [sort] : sort.split(',');

function sortRows<T extends object>(rows: T[], columns: string[]) {
  return rows.toSorted((a, b) => {
    for (const column of columns) {
      const name = column.replace(/^-/, '');
      if (!(name in a)) throw fail(400, 'UNKNOWN_COLUMN', `There is no column "${name}".`);
      const order = collator.compare(toText((a as Row)[name]), toText((b as Row)[name]));
      if (order) return column === name ? order : -order;
    }
    return 0;
  });
}

/** Converts a value to the text by which rows are searched and sorted. Records count by their names. */
function toText(value: unknown): string {
  if (value && typeof value === 'object' && 'display_name' in value)
    return toText(value.display_name);
  return String(value ?? '');
}

/** Letters without their accents, so that "odegard" finds "Ødegård" too. */
export function fold(text: string) {
  const plain = text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  return plain.replaceAll('ø', 'o').replaceAll('ł', 'l').replaceAll('ß', 'ss');
}

export function readCount(name: string, value: unknown, least = 1) {
  if (value === undefined) return undefined;
  const count = Number(value);
  if (Number.isInteger(count) && count >= least) return count;
  throw fail(400, 'INVALID_PARAMETER', `"${name}" must be a whole number from ${least}.`);
}
