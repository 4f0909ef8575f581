/*
 * Checks that a format is supported when it is empty or when one of the column's types, split at
 * commas, has it in the map grouped by type.
 */
import { expect, test } from 'vitest';
import { groupFormatsByType, isFormatSupported } from './formatTypeUtils';

const formatsMap = groupFormatsByType({
  items: [
    { type: 'NUMERIC', value: '0.0', rowKey: 0 },
    { type: 'DATE_TIME', value: 'HH:mm', rowKey: 1 },
  ],
});

test.each([
  ['', ['NUMERIC'], true],
  ['0.0', ['NUMERIC'], true],
  ['HH:mm', ['DATE,DATE_TIME'], true],
  ['HH:mm', ['DATE', 'NUMERIC'], false],
])('the format "%s" suits %s: %s', (formatString, dataTypes, isSupported) => {
  expect(isFormatSupported({ formatString, dataTypes, formatsMap })).toBe(isSupported);
});
