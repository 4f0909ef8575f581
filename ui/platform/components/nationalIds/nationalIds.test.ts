/*
 * Checks the helpers for identity number records with plain objects, without rendering anything.
 * The three entries below are shared by the tests: one with a number, one left empty, and one of a
 * custom kind.
 */
import { expect, test } from 'vitest';
import {
  areAllNationalIdsFilled,
  canEditNationalIdType,
  getNationalIdTypes,
  hasNationalIdType,
  hasOtherEditableNationalIdType,
  isNationalIdNumbersEqual,
  mergeNationalIdNumbers,
} from './nationalIdNumbersUtils';

const ssn = { type: 'SSN', value: '219099999' };
const sin = { type: 'SIN', value: '' };
const other = { type: 'OTHER_3', value: 'A1' };

test('a record is filled when each kind that needs a number has one', () => {
  const none = { primary_number: { type: 'NO_ID_NEEDED', value: '' } };
  expect(areAllNationalIdsFilled(none)).toBe(true);
  expect(areAllNationalIdsFilled({ ...none, secondary_numbers: [sin] })).toBe(false);
  expect(areAllNationalIdsFilled(undefined)).toBe(true);
});

test('in a merged record the first one’s numbers win, and its primary kind stays', () => {
  // The stored SSN differs from the one above, which shows whose value survives the merge.
  const stored = { primary_number: sin, secondary_numbers: [{ type: 'SSN', value: 'old' }, other] };
  expect(mergeNationalIdNumbers({ primary_number: ssn }, stored)).toEqual({
    primary_number: ssn,
    secondary_numbers: [sin, other],
  });
  // Without a primary number in the first record, the merged one has none either, and the stored
  // primary SIN moves to the secondary numbers. SSN stays second because overwriting a key keeps
  // its place.
  const merged = mergeNationalIdNumbers({ secondary_numbers: [ssn] }, stored);
  expect(merged?.primary_number).toBeUndefined();
  expect(getNationalIdTypes(merged)).toEqual(['SIN', 'SSN', 'OTHER_3']);
  expect(mergeNationalIdNumbers(stored, null)).toBe(stored);
  // Only the kind counts here: the stored value is "old".
  expect(hasNationalIdType(stored, ssn)).toBe(true);
});

test('records are equal that read the same', () => {
  expect(isNationalIdNumbersEqual({ primary_number: ssn }, { primary_number: { ...ssn } })).toBe(
    true,
  );
  const turned = { value: ssn.value, type: ssn.type };
  expect(isNationalIdNumbersEqual({ primary_number: ssn }, { primary_number: turned })).toBe(false);
});

test('rights belong to a kind', () => {
  const configs = [
    { id: 'SSN', display_name: 'SSN', _access: { view: true, edit: true } },
    { id: 'SIN', display_name: 'SIN', _access: { view: true } },
  ];
  // SIN lacks the edit right, OTHER_3 has no config, and null has no kind.
  const canEdit = [ssn, sin, other, null].map((entry) => canEditNationalIdType(entry, configs));
  expect(canEdit).toEqual([true, false, false, false]);
  expect(hasOtherEditableNationalIdType(configs, sin)).toBe(true);
  expect(hasOtherEditableNationalIdType(configs, ssn)).toBe(false);
});
