/*
 * Checks the export types ruled out exactly at and just above each row limit, and the empty result
 * for missing arguments.
 */
import { expect, test } from 'vitest';
import { EXPORT_TYPES_EXCLUDED_BY_ROW_COUNT, filterExportFormats } from './exportLimits';

const { MORE_THAN_10K, MORE_THAN_20K } = EXPORT_TYPES_EXCLUDED_BY_ROW_COUNT;

test.each([
  [10_000, []],
  [10_001, MORE_THAN_10K],
  [20_000, MORE_THAN_10K],
  [20_001, MORE_THAN_20K],
])('%s rows rule out %j', (rows, expected) => {
  // `CSV` is on neither list, so it must not appear among the excluded types.
  const types = ['CSV', ...MORE_THAN_20K].map((type) => ({ type }));
  expect(filterExportFormats(rows, types).excluded_types.map(({ type }) => type)).toEqual(expected);
});

test('a report that tells of no files has none to rule out', () => {
  expect(filterExportFormats(null, null)).toEqual({ excluded_types: [] });
});
