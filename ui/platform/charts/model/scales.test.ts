/*
 * Checks that ticks fall at round places for number scales, aligned axes and time spans. The table
 * rows go through `buildScale` as they are, so its defaults, such as 6 for `mostTicks`, apply
 * wherever a row leaves a field out.
 */
import { expect, test } from 'vitest';
import { alignScales, buildScale, listTimeTicks } from './scales';

test.each([
  ['whole tens', { low: 3, high: 97 }, [0, 20, 40, 60, 80, 100]],
  ['no dust of binary fractions', { low: 0, high: 0.3, mostTicks: 3 }, [0, 0.1, 0.2, 0.3]],
  ['counts stay whole', { low: 0, high: 2, isWhole: true }, [0, 1, 2]],
  ['columns stand on zero', { low: 95, high: 99, hasZero: true }, [0, 20, 40, 60, 80, 100]],
  ['dots far from zero fill the plot', { low: 95, high: 99, mostTicks: 4 }, [95, 96, 97, 98, 99]],
  ['below zero', { low: -19, high: 18 }, [-20, -10, 0, 10, 20]],
  ['one value', { low: 0, high: 0, isWhole: true }, [0, 1]],
  [
    'one value below zero',
    { low: -5, high: -5, hasZero: true, isWhole: true },
    [-5, -4, -3, -2, -1, 0],
  ],
  [
    'ends of the owner, round ticks between',
    { low: 0, high: 9, min: 13, max: 87 },
    [20, 40, 60, 80],
  ],
  ['a least value above all points', { low: 1, high: 3, min: 50, mostTicks: 2 }, [50, 75, 100]],
  [
    'an interval that would never end',
    { low: 0, high: 1e9, tickInterval: 1 },
    [0, 2e8, 4e8, 6e8, 8e8, 1e9],
  ],
])('%s', (_, request, ticks) => {
  expect(buildScale(request).ticks).toEqual(ticks);
});

// The first scale has 5 ticks, 0 to 800 by 200, and the second has 6, 0 to 25,000 by 5,000.
// Aligning adds a tick to the first, which then ends at 1,000.
test('the lines of several axes fall together', () => {
  const [first, second] = alignScales([
    buildScale({ low: 0, high: 800 }),
    buildScale({ low: 0, high: 24_000 }),
  ]);
  expect(first?.ticks.length).toBe(second?.ticks.length);
  expect(second?.max).toBeGreaterThanOrEqual(24_000);
});

const day = (text: string) => Date.parse(`${text}T00:00Z`);

// In the first row, 39 days over 6 ticks make 6.5 days, so weeks are chosen and the first mark is
// a Monday.
test.each([
  ['2026-11-01', '2026-12-10', 6, 'day', ['2026-11-02', '2026-11-09']],
  ['2026-01-15', '2026-12-31', 12, 'month', ['2026-02-01', '2026-03-01']],
  ['2001-03-01', '2027-01-01', 6, 'year', ['2005-01-01', '2010-01-01']],
] as const)('from %s to %s, times are marked at round places', (from, to, most, unit, first) => {
  const found = listTimeTicks(day(from), day(to), most);
  expect(found.unit).toBe(unit);
  // Only the first two ticks are compared, which fixes both the start and the step.
  expect(found.ticks.slice(0, 2)).toEqual(first.map(day));
});
