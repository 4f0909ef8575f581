import type { EffectiveDatedRow } from './EffectiveDatedRow';

/** How many rows begin on each day, with another date in the row at `index`. */
export function countRowsByDateFrom(
  rows: readonly EffectiveDatedRow[],
  date: string | null | undefined,
  index: number,
) {
  const counts: Partial<Record<string, number>> = {};
  for (const [place, { date_from }] of rows.entries()) {
    const day = (place === index ? date : date_from) ?? '';
    counts[day] = (counts[day] ?? 0) + 1;
  }
  return counts;
}

/** The rows that hold the same value for the same days, the given one included. */
export const findSameRangeRows = (rows: readonly EffectiveDatedRow[], row: EffectiveDatedRow) =>
  rows.filter(
    (other) =>
      (other.date_from ?? '') === (row.date_from ?? '') &&
      (other.date_to ?? '') === (row.date_to ?? '') &&
      getValue(other) === getValue(row),
  );

const getValue = ({ id }: EffectiveDatedRow) =>
  (id as { value?: unknown } | null | undefined)?.value ?? undefined;
