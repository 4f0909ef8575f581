/*
 * Checks how a history is turned into rows, how its current value is chosen, and which dates are
 * reported as wrong. Dates near the present are computed from today, so the expected results don't
 * depend on the day of the run.
 */
import { expect, test } from 'vitest';
import {
  buildTTOCValue,
  findDateErrors,
  getCurrentTTOC,
  getTTOCRows,
  removeTTOC,
  type TTOCRow,
} from './ttocHistory';

const today = Temporal.Now.plainDateISO();
/**
 * Negative numbers give past days: onDay(-1) is yesterday.
 */
const onDay = (days: number) => today.add({ days }).toString();

const A = { id: 1, display_name: 'A', effective_from: '1900-12-31' };
const B = { id: 2, display_name: 'B', effective_from: onDay(-1) };
const C = { id: 3, display_name: 'C', effective_from: onDay(1) };
/**
 * Builds the field value from the rows first, because the current value is worked out there.
 */
const getCurrent = (rows: readonly TTOCRow[]) => getCurrentTTOC(buildTTOCValue(rows))?.display_name;

test('the latest row up to today holds, and the one before once that is removed', () => {
  const rows = getTTOCRows([A, B, C]);
  expect(rows[0]).toEqual({ id: { id: 1, name: 'A' }, date_from: '1900-12-31', isDisabled: true });
  // C starts tomorrow and is left out; of A and B, B has the later date.
  expect(getCurrent(rows)).toBe('B');
  // A value counts from its own start day on.
  expect(getCurrent(getTTOCRows([A, B, { ...C, effective_from: onDay(0) }]))).toBe('C');
  expect(getCurrent(removeTTOC(rows, 2))).toBe('A');
  // Removing a locked row removes only its value.
  expect(removeTTOC(rows, 1)[0]).toMatchObject({ id: null, isDisabled: true });
  // A single value that starts tomorrow leaves nothing effective yet.
  expect(getCurrent(getTTOCRows([C]))).toBeUndefined();
});

test.each([null, [], { ttoc: [] }, [null as never]])(
  'no history (%o) is one locked row',
  (value) => {
    expect(getTTOCRows(value)).toEqual([{ id: null, date_from: '1900-12-31', isDisabled: true }]);
  },
);

test('a row of the service without a TTOC keeps its date; an edited row stays as it is', () => {
  const first = { id: null, effective_from: '1900-12-31' };
  expect(getTTOCRows([first])[0]).toMatchObject({ date_from: '1900-12-31', isDisabled: true });
  // Having date_from but no effective_from marks a row as edited, so even the first one is
  // returned as the same object and isn't locked.
  const edited = { id: null, date_from: onDay(0) };
  expect(getTTOCRows({ ttoc: [edited] })[0]).toBe(edited);
});

test('dates that are missing or repeated are wrong, but not in a locked row', () => {
  // The third row repeats the date of the locked first row. Both count, but only the unlocked one
  // gets an error.
  const rows = [...getTTOCRows([A, B]), { id: null, date_from: '1900-12-31' }, { date_from: '' }];
  expect(findDateErrors(rows)).toEqual([
    { fieldName: 'effective_date__2', errorCode: 'Date duplication' },
    { fieldName: 'effective_date__3', errorCode: 'field required' },
  ]);
});
