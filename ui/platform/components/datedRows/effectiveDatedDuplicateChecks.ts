import type { EffectiveDatedRow } from './EffectiveDatedRow';

/** Counts the rows by their first day, as if the row at `index` had the given date. */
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

/** All rows with the same value for the same days, including the given row. */
export const findSameRangeRows = (rows: readonly EffectiveDatedRow[], row: EffectiveDatedRow) =>
  rows.filter(
    (other) =>
      (other.date_from ?? '') === (row.date_from ?? '') &&
      (other.date_to ?? '') === (row.date_to ?? '') &&
      getValue(other) === getValue(row),
  );

const getValue = ({ id }: EffectiveDatedRow) =>
  (id as { value?: unknown } | null | undefined)?.value ?? undefined;
