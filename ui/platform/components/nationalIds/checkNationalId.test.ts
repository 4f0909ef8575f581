/*
 * Runs the checks for identity numbers against tables of cases, first for single values and then
 * for all numbers of a person. Expected results are lists of error codes, or null where nothing is
 * wrong. The second table goes through the access rules and the choice of kind before the value
 * itself is checked.
 */
import { expect, test } from 'vitest';
import { ERROR_CODE } from '../LibraryConstants';
import { checkNationalId } from './checkNationalId';
import { checkNationalIdNumbers } from './checkNationalIdNumbers';

const WRONG = [ERROR_CODE.INVALID_FORMAT];
const MISSING = [ERROR_CODE.REQUIRED];

// For 111222333, the BSN weights add up to 66, a multiple of 11. A masked BSN passes on its nine
// characters alone. The TFN 111111111 would fail with a sum of 53, but is on the list of
// exceptions.
test.each([
  ['SSN', '123456789', null],
  ['SSN', '123-45-6789', null],
  ['SSN', '12345678', WRONG],
  ['SSN', '666123456', WRONG],
  ['SSN', '078051120', WRONG],
  ['SSN', '987654329', WRONG],
  ['BSN', '111222333', null],
  ['BSN', '111 222 333', null],
  ['BSN', '000000000', null],
  ['BSN', '123456789', WRONG],
  ['BSN', '*****6789', null],
  ['BSN', '*****678', WRONG],
  ['SIN', '046454286', null],
  ['SIN', '123456789', WRONG],
  ['TFN', '123456782', null],
  ['TFN', '111111111', null],
  ['TFN', '123456789', WRONG],
  ['NIN', 'AB123456C', null],
  ['NSS', '269054958815797', null],
  ['NSS', '269054958815798', WRONG],
  ['OTHER_1', 'a', WRONG],
  ['OTHER_1', ' abc ', null],
  ['OTHER_1', 'abcdef', WRONG],
  ['OTHER_2', 'x'.repeat(25), null],
  ['OTHER_2', 'x'.repeat(26), WRONG],
  ['OTHER_2', '   ', null],
  ['OTHER_3', 'x', null],
  ['OTHER_3', 'x'.repeat(26), WRONG],
  ['OTHER_4', 'x', null],
  ['OTHER_11', 'no such kind', null],
])('%s %s: %j', (kind, value, expected) => {
  // Applies to `OTHER_1` only. `OTHER_2` has no entry, and the other two have null limits or a
  // null format, so all three fall back to 1 to 25 characters.
  const format = { min_length: 2, max_length: 5 };
  const configSet = [
    { id: 'OTHER_1', display_name: '', format },
    { id: 'OTHER_3', display_name: '', format: { min_length: null, max_length: null } },
    { id: 'OTHER_4', display_name: '', format: null },
  ];
  expect(checkNationalId(kind, value, false, { configSet })).toEqual(expected);
  // An empty required value is reported for every kind in the table except `OTHER_11`, which lies
  // beyond the ten custom kinds and has no rules.
  expect(checkNationalId(kind, '', true, {})).toEqual(kind === 'OTHER_11' ? null : MISSING);
});

/**
 * The exclamation mark sets the label apart from the id, so a mix-up of the two would show.
 */
const type = (id: string, access = {}) => ({
  id,
  display_name: `${id}!`,
  _access: { view: true, edit: true, masked: false, ...access },
});
const none = { primary_number: { type: 'NO_ID_NEEDED', value: '' } };
const ssn = (value: string) => ({ primary_number: { type: 'SSN', value } });

// `Object.assign` puts the flag on the array itself, where the check reads it. `isRequired` is set
// in all cases but affects only the primary number, so the empty SIN yields no error.
test.each([
  ['a missing main number', ssn(''), [type('SSN')], { SSN: [MISSING, 'SSN!'] }],
  ['a hidden one', ssn('***'), [type('SSN', { masked: true })], null],
  ['one that only others may change', ssn('1'), [type('SSN', { edit: false })], null],
  ['one of an unknown kind', ssn('1'), [], null],
  [
    'further numbers, of which empty ones are none',
    {
      secondary_numbers: [
        { type: 'SIN', value: '' },
        { type: 'BSN', value: '1' },
      ],
    },
    [type('SIN'), type('BSN')],
    { BSN: [WRONG, 'BSN!'] },
  ],
  [
    'no kind chosen',
    none,
    [type('SSN'), type('NO_ID_NEEDED')],
    { NO_ID_NEEDED: [MISSING, 'Type of national ID number'] },
  ],
  ['no kind to choose', none, [type('NO_ID_NEEDED')], null],
  [
    'none needed by choice',
    none,
    Object.assign([type('SSN'), type('NO_ID_NEEDED')], { isNoIdNeededEnabled: true }),
    null,
  ],
])('the numbers of a person: %s', (_, value, configSet, expected) => {
  const errors = checkNationalIdNumbers({ value, props: { configSet, isRequired: true } });
  const found = Object.entries(errors ?? {}).map(([kind, { errorCodes, fieldLabel }]) => [
    kind,
    [errorCodes, fieldLabel],
  ]);
  // Keeps null as it is; otherwise, it would turn into an empty object and no longer match.
  expect(errors && Object.fromEntries(found)).toEqual(expected);
});
