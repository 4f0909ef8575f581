/*
 * Runs typed filter text through validation and conversion to the service's values, turns stored
 * values back into editor text, and carries text from one operator to another. Expected results
 * depend on the number and date notation in the global `User` and `Config`, so tests that need a
 * notation set it before they convert. A hook after each test undoes this. `read` joins validation
 * and conversion, so one table can hold converted values and error messages alike.
 */
import { Config, User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import type { ReportColumnDataType } from '../../../services/reports/reportTypes';
import { getFilterOperatorKind } from './filterOperatorKinds';
import {
  carryFilterText,
  FilterInputConverterFactory,
  FilterValueConverterFactory,
} from './filterValueConverters';
import { type FilteredData, getFilterValueSeparator } from './filterValueTypes';

/**
 * Error texts are compared in full because errors and converted values both arrive as arrays, and
 * only the content tells them apart.
 */
const RANGE = 'Enter two values with a semicolon between them.';
const TIME = 'Enter a time.';
const EMPTY = 'Fill in the highlighted fields, or delete them.';

/**
 * Read while the module loads, before a test can replace the locale, so the hook has the initial
 * one to put back.
 */
const { locale } = User;
afterEach(() => {
  User.set({ locale });
  Config.set({ dateFormat: undefined, timeSep: undefined });
  vi.restoreAllMocks();
});

const setNotation = (decimal_separator: string, group_separator: string, dateFormat: string) => {
  User.set({ locale: { decimal_separator, group_separator } });
  Config.set({ dateFormat, timeSep: ':' });
};

/**
 * Returns the errors if there are any, otherwise the converted values. `undefined` means that the
 * text is valid but yields no value, as with an empty list.
 */
function read(operator: string, text: string, data: FilteredData, allowEmpty = true) {
  const typed = { valueObtainedFromUiControl: text, allowEmpty, ...data };
  const converter = FilterInputConverterFactory.getFormatter(operator, typed);
  return converter.validate() ?? converter.getValueConvertedToServerFormat();
}

type Case = [ReportColumnDataType, operator: string, text: string, expected: unknown];

// Single text keeps its spaces, while list items are trimmed and empty ones keep their position.
// "5,6;10" fails as a range because both the comma and the semicolon split it, and "5;" because
// its second limit is blank. A list with a wrong item gives one error, not one per item.
test.each<Case>([
  ['STRING', 'like', ' a ', [' a ']],
  ['STRING', 'in', 'a, b,,c', ['a', 'b', '', 'c']],
  ['STRING', 'between', '5;10', ['5', '10']],
  ['STRING', 'between', '5 AND 10', ['5', '10']],
  ['STRING', 'between', '5;10;15', [RANGE]],
  ['STRING', 'between', '5,6;10', [RANGE]],
  ['STRING', 'between', '5;', [RANGE]],
  ['STRING', 'between', '', undefined],
  ['STRING', 'in', '', undefined],
  ['STRING', '=', '', ['']],
  ['STRING', 'is null', 'x', undefined],
  ['NUMERIC', '=', '1,000.5', [1000.5]],
  ['NUMERIC', 'in', '1, x', ['Enter a number.']],
  ['INT', 'in', '1,2', ['1', '2']],
  ['INT', '=', '1.5', ['Enter a whole number.']],
  ['DATE', 'between', '03/01/2024 and 03/31/2024', ['2024-03-01', '2024-03-31']],
  ['DATE', 'in', '02/30/2024', ['Enter a date such as MM/DD/YYYY.']],
  ['TIME_AMOUNT', '=', '8:60', ['8:60']],
  ['TIME_AMOUNT', '=', '8:61', [TIME]],
  ['TIME_AMOUNT', '=', '8.5', [TIME]],
  ['SSN', '=', '123456789', ['123456789']],
  ['SSN', '=', '123-456-789', ['Enter a Social Security number such as 123-45-6789.']],
])('%s %s "%s"', (dataType, operator, text, expected) => {
  setNotation('.', ',', 'MM/DD/YYYY');
  expect(read(operator, text, { dataType })).toEqual(expected);
});

test('only what takes a value can lack one', () => {
  const data = { dataType: 'STRING' } as const;
  // Exactly one message is expected: empty text passes the format checks of all three kinds, so
  // only the check for required values adds an error.
  expect(['=', 'in', 'between'].map((name) => read(name, '', data, false))).toEqual(
    Array(3).fill([EMPTY]),
  );
  expect(read('is null', '', data, false)).toBeUndefined();
});

test('a decimal comma doesn’t separate numbers', () => {
  setNotation(',', '.', 'DD.MM.YYYY');
  // The client type is text for both, so only the service's type decides whether a comma can
  // separate values.
  const money = { dataType: 'STRING', serverDataType: 'zmoney' } as const;
  const text = { dataType: 'STRING', serverDataType: 'varchar' } as const;
  expect(read('in', '1,5;2,5', money)).toEqual(['1,5', '2,5']);
  // Were the comma still a separator here, it would split this text as well as " and ", and the
  // range would be rejected.
  expect(read('between', '1,5 and 2,5', money)).toEqual(['1,5', '2,5']);
  expect(read('in', '1,5', text)).toEqual(['1', '5']);
  // The points are thousands separators in this notation, so "1.000" becomes "1000".
  expect(read('between', '1.000;2.000', { dataType: 'INT' })).toEqual(['1000', '2000']);
  expect([money, text].map((data) => getFilterValueSeparator('in', data))).toEqual([';', ',']);
  const filterValue = { values: ['1,5', '2'], rawValues: [] };
  const stored = FilterValueConverterFactory.getFormatter('in', { filterValue, ...money });
  expect(stored.getUiValue()).toBe('1,5;2');
});

// Dates in a list are written in the user's format, but a single date stays as stored, since its
// editor takes the service's format. Dates are still joined with a comma, as the decimal comma
// matters only for numbers.
test.each<[ReportColumnDataType, string, (string | number)[], string | undefined]>([
  ['DATE', 'in', ['2024-03-01', '2024-03-02'], '01.03.2024,02.03.2024'],
  ['DATE', '=', ['2024-03-01'], '2024-03-01'],
  ['NUMERIC', 'between', [1.5, 2], '1,5;2'],
  ['STRING', 'in', [], ''],
  ['STRING', 'between', [], undefined],
  ['STRING', 'is null', ['x'], undefined],
])('a stored %s for "%s" %j reads %s', (dataType, operator, values, text) => {
  setNotation(',', '.', 'DD.MM.YYYY');
  // Typed text would be returned before the stored values are looked at, so it has to be empty.
  const filterValue = { values, rawValues: [] };
  const converter = FilterValueConverterFactory.getFormatter(operator, { filterValue, dataType });
  expect(converter.getUiValue()).toBe(text);
});

test('an operator that only the service knows takes no value', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  expect(['Out', 'Visitor', ''].map((name) => getFilterOperatorKind(name))).toEqual(
    Array(3).fill('NO_VALUE'),
  );
  expect(getFilterOperatorKind('resembles', false)).toBe('NO_VALUE');
  // Must come before the next call, which does log. Silence so far shows that the first three
  // names are registered operators and that `false` suppresses the message for an unknown one.
  expect(error).not.toHaveBeenCalled();
  expect(getFilterOperatorKind('resembles')).toBe('NO_VALUE');
  expect(error).toHaveBeenCalledOnce();
});

// Typed "1,50" survives a change from "=" to ">" unaltered, whereas the stored 1.5 would read
// "1,5". From a list to "=", only the first value remains. For "is null", the previous operator
// formats the text.
test.each<[ReportColumnDataType, string, string, values: (string | number)[], string, string]>([
  ['NUMERIC', '=', '>', [1.5], '', '1,5'],
  ['NUMERIC', '=', '>', [1.5], '1,50', '1,50'],
  ['NUMERIC', 'in', '=', [1.5, 2], '', '1,5'],
  ['NUMERIC', '=', 'is null', [1.5], '', '1,5'],
  // With "=", amounts are in the service's notation ("1.5"), and with "in" in the user's ("1,5").
  ['MONEY', '=', 'in', ['1.5'], '1.5', '1,5'],
  ['MONEY', 'in', '=', [1.5], '1,5', '1.5'],
  ['DATE', '=', 'between', ['2024-03-31'], '2024-03-31', '31.03.2024'],
  ['STRING', 'between', 'in', ['5', '10'], '', '5,10'],
])(
  '%s under "%s", then "%s": %o typed as "%s" reads "%s"',
  (dataType, before, chosen, values, typed, text) => {
    setNotation(',', '.', 'DD.MM.YYYY');
    // An empty `typed` stands for a filter without typed text, so the result is built from
    // `values`.
    const filterValue = { values, rawValues: typed ? [typed] : [] };
    const carried = carryFilterText({ dataType, before, chosen, filterValue });
    expect(carried).toBe(text);
  },
);
