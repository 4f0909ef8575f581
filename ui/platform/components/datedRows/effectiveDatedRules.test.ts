/*
 * Runs the rules for dated rows on small lists and compares the errors, flags or new rows that
 * come out. The two tables cover a group of rows with a render config and a custom field with its
 * own config; the tests after them cover which row needs a value, what a new row contains and
 * which errors belong to a row. The builders `from` and `during` give rows the value 1 unless a
 * case replaces it, so duplicates usually depend on the dates alone.
 */
import { expect, test } from 'vitest';
import { getTodayDate } from '../../core/dates/calendarUtils';
import { ERROR_CODE } from '../LibraryConstants';
import type { EffectiveDatedRenderConfig } from './EffectiveDatedRenderConfig';
import type { EffectiveDatedRow } from './EffectiveDatedRow';
import { isRowRequired, splitRowErrors } from './effectiveDatedValidators';
import {
  type DatedFieldConfig,
  type RowsRules,
  validateEffectiveDatedRows,
  validateSimpleEffectiveDatedRows,
} from './validateEffectiveDatedRows';
import { buildNewRow } from './withEffectiveDatesFunctionality';

const {
  REQUIRED,
  DATE_OUT_OF_RANGE,
  INVALID_DATES_RANGE,
  DUPLICATE_ROWS,
  EFFECTIVE_DATED_GROUP_DUPLICATION: SAME_DATE,
  EFFECTIVE_DATED_GROUP_INVALID_ORDER: ORDER,
} = ERROR_CODE;

const renderConfig: EffectiveDatedRenderConfig = {
  Component: 'input',
  ComponentPropsBuilder: (_cell, _errors, { isRequired }) => ({
    fieldName: 'job',
    fieldLabel: 'Job',
    isRequired,
  }),
  // `props` is what `ComponentPropsBuilder` returned for the row. The `isRequired` computed for
  // that row reaches `checkRequired` only this way, so the builder has to pass it on.
  ComponentValidator: (value, _props, checkRequired, props) => checkRequired({ value, props }),
};
/**
 * `others` is spread last, so a case can replace the value as well as add `isDisabled`.
 */
const from = (date_from: string, others?: object): EffectiveDatedRow => ({
  id: { value: 1 },
  date_from,
  ...others,
});
const during = (date_from: string, date_to?: string, value = 1) => ({
  id: { value },
  date_from,
  date_to,
});

// Expected codes are listed under `effective_date__<index>` for dates and `job__<index>` for
// values, and null means no errors. A locked row gets no date errors but still counts for the
// others: of two rows on 2024-01-01, only the unlocked one at index 1 is told. Its value is
// checked even so, hence `job__0` for the locked row without one. A range outside the limits at
// both ends gets the same code twice, once per date.
test.each<[string, EffectiveDatedRow[], Partial<RowsRules>, Record<string, string[]> | null]>([
  ['different days', [from('2024-01-01'), from('2024-01-02')], {}, null],
  [
    'the same day, which is told where it can be changed',
    [from('2024-01-01', { isDisabled: true }), from('2024-01-01'), from('2024-01-02')],
    {},
    { effective_date__1: [SAME_DATE] },
  ],
  ['no day', [from(' ')], {}, { effective_date__0: [REQUIRED] }],
  [
    'a locked row without a value',
    [from('', { id: '', isDisabled: true })],
    { isRequired: true },
    { job__0: [REQUIRED] },
  ],
  [
    'an older row after a newer one',
    [from('2021-01-01'), from('2020-01-01')],
    { isShouldValidateDateOrder: true },
    { effective_date__0: [ORDER] },
  ],
  ['any order', [from('2021-01-01'), from('2020-01-01')], {}, null],
  [
    'the first and the last day that can be stored',
    [from('1900-12-31'), from('2079-06-05')],
    { isShouldValidateDateRange: true },
    null,
  ],
  [
    'the days around them',
    [during('1900-12-30', '2079-06-06')],
    { isShouldValidateDateRange: true, isDateRange: true },
    { effective_date__0: [DATE_OUT_OF_RANGE, DATE_OUT_OF_RANGE] },
  ],
  [
    'ranges that end too early, or never',
    [during('2024-01-02', '2024-01-01'), during('2999-01-01')],
    { isDateRange: true },
    { effective_date__0: [INVALID_DATES_RANGE], effective_date__1: [REQUIRED] },
  ],
  [
    'a range that comes twice, and once more with another value',
    [1, 1, 2].map((value) => during('2024-01-01', '2024-02-01', value)),
    { isDateRange: true },
    { effective_date__0: [DUPLICATE_ROWS], effective_date__1: [DUPLICATE_ROWS] },
  ],
])('rows with %s', (_, value, props, codes) => {
  const errors = validateEffectiveDatedRows({ value, props: { renderConfig, ...props } });
  const found = Object.entries(errors ?? {}).map(([name, { errorCodes }]) => [name, errorCodes]);
  // `errors &&` keeps null as null, so a case that expects null would fail if the validator
  // returned an empty object.
  expect(errors && Object.fromEntries(found)).toEqual(codes);
});

// Here a value error is keyed by the bare index, a date error by `<index>_effective_date`, and
// duplicates and order share the key `since`, so two rows on one day give a single entry. Without
// errors the result is an empty object, not null.
test.each<[string, EffectiveDatedRow[], DatedFieldConfig, object]>([
  ['nothing wrong', [from('2024-01-01', { id: 'A' })], { required: true }, {}],
  [
    'empty fields',
    [{ id: ' ' }],
    { required: true },
    {
      0: { errorCodes: [REQUIRED], fieldLabel: 'Locker' },
      '0_effective_date': { errorCodes: [REQUIRED], fieldLabel: 'Effective date' },
    },
  ],
  [
    'a value and a date that can’t be',
    [{ id: 'x@', date_from: '2024-01-01' }],
    { type: 'EMAIL', minDate: '2024-01-02' },
    {
      0: { errorCodes: [ERROR_CODE.INVALID_EMAIL], fieldLabel: 'Locker' },
      '0_effective_date': { errorCodes: [DATE_OUT_OF_RANGE], fieldLabel: 'Effective date' },
    },
  ],
  [
    'days in the wrong order',
    [from('2024-01-02', { id: 'A' }), from('2024-01-01', { id: 'B' })],
    { isShouldValidateDateOrder: true },
    { since: { errorCodes: [ORDER], fieldLabel: 'Locker' } },
  ],
  [
    'one day twice',
    [from('2024-01-02', { id: 'A' }), from('2024-01-02', { id: 'B' })],
    {},
    { since: { errorCodes: [SAME_DATE], fieldLabel: 'Locker' } },
  ],
])('a company’s own field with %s', (_, items, config, errors) => {
  // `config` comes last so that a case can replace the type, as the one with `EMAIL` does.
  const customFiledCfg = {
    type: 'CHAR',
    label: 'Locker',
    dateFieldName: 'since',
    ...config,
  } as const;
  expect(validateSimpleEffectiveDatedRows({ items, props: { customFiledCfg } })).toEqual(errors);
});

test('only the newest row needs a value, where that is asked for', () => {
  // The last two rows are equal but separate objects. `isRowRequired` compares by identity, so it
  // can tell them apart.
  const rows = [from('2020-01-01'), from('2021-01-01'), from('2021-01-01')];
  const listRequired = (props: object, list = rows) =>
    list.map((row) => isRowRequired(row, list, props));
  const isOnlyMostRecentRequired = true;
  expect(listRequired({ isRequired: true })).toEqual([true, true, true]);
  // On a tie the row found first stays the latest one, so index 1 is required and index 2 isn't.
  expect(listRequired({ isRequired: true, isOnlyMostRecentRequired })).toEqual([
    false,
    true,
    false,
  ]);
  // A row without a date is still the latest when it is the only one.
  expect(listRequired({ isRequired: true, isOnlyMostRecentRequired }, [{}])).toEqual([true]);
  // `isRequired` is just the default of `required`, so an explicit false wins.
  expect(listRequired({ isRequired: true, required: false })).toEqual([false, false, false]);
});

test('a new row repeats the one beside it, or begins today', () => {
  const today = getTodayDate();
  const rows = [from('2024-01-01', { isDisabled: true }), from('2025-01-01')];
  const build = (list = rows, options = {}) => buildNewRow(list, options);
  expect(build([])).toEqual({ date_from: today, isDisabled: false });
  // In ascending order the last row is copied. In descending order, below, it is the first, whose
  // lock is removed and whose value gives way to `initialValues`.
  expect(build()).toEqual({ ...rows[1], isDisabled: false });
  expect(build(rows, { isDescending: true, initialValues: { id: null } })).toEqual({
    id: null,
    date_from: '2024-01-01',
    isDisabled: false,
  });
  // Matches only part of the row, since a range also brings `isDeleteDisabled`.
  expect(build([], { effectiveDatedType: 'DATE_RANGE' })).toMatchObject({ date_to: today });
});

test('errors find their row in the shape that was promised', () => {
  // The map and the list hold the same two errors of row 1, so both have to give the same result
  // when the shape is named correctly, and nothing when it isn't.
  const map = {
    effective_date__1: { errorCodes: [SAME_DATE], fieldLabel: 'Job' },
    job__1: { errorCodes: [REQUIRED], fieldLabel: 'Job' },
  };
  const list = [
    { fieldName: 'effective_date__1', errorCode: SAME_DATE },
    { fieldName: 'job__1', errorCode: REQUIRED },
  ];
  const names = { fieldName: 'job', fieldPath: 'jobs' };
  const nothing = { hasDateErrors: false, dateErrors: [], componentErrors: null };
  const found = { hasDateErrors: true, dateErrors: [SAME_DATE], componentErrors: [REQUIRED] };
  expect(splitRowErrors(map, 1, names, { errorsShape: 'MAP' })).toEqual(found);
  expect(splitRowErrors(list, 1, names, {})).toEqual(found);
  expect(splitRowErrors(list, 0, names, {})).toEqual(nothing);
  expect(splitRowErrors(map, 1, names, {})).toEqual(nothing);
  expect(splitRowErrors(list, 1, names, { errorsShape: 'MAP' })).toEqual(nothing);
  // An error under `fieldPath` concerns the whole field: it marks the dates of a row as wrong,
  // whatever its index, but adds no code to them.
  const ofField = [{ fieldName: 'jobs', errorCode: REQUIRED }];
  expect(splitRowErrors(ofField, 0, names, {})).toEqual({ ...nothing, hasDateErrors: true });
});
