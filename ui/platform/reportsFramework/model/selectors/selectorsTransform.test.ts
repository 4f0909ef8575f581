/*
 * Follows report selectors through their life in the client: they are loaded from definitions and
 * stored values, changed, saved, marked as saved and sent. The first tests check how loading
 * completes the values of each kind of selector, and a later table checks the form in which they
 * are sent. The last tests check which selectors count as changed, since only those replace what a
 * view has stored. Time and time zone are fixed before each test, because many defaults depend on
 * the company's current day.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Router } from '../../../core/router/Router';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import {
  loadedSelectors,
  markSelectorsSaved,
  toBeSavedSelectors,
  toBeSentSelectors,
} from './selectorsTransform';

/**
 * Silences the warnings and records them, so that tests can check that one was given or that none
 * was.
 */
const warn = vi.spyOn(console, 'warn').mockReturnValue();

beforeEach(() => {
  // Auckland is 13 hours ahead on this date, so 14:00 UTC is 03:00 on the next day there.
  setNow('2026-03-10T14:00:00Z');
  // In Auckland, it is already March 11, while it is still March 10 in UTC.
  User.set({ timezone: { name: 'Pacific/Auckland' } });
});
afterEach(() => {
  warn.mockClear();
  // The user is shared state, so the time zone mustn't outlive the test.
  User.set({ timezone: undefined });
});

/**
 * Replaces only `Temporal.Now.instant`. Code that gets the time in another way still sees the real
 * clock.
 */
const setNow = (moment: string) =>
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from(moment));

type Values = Record<string, unknown>;

/**
 * The name defaults to the type, and `load` relies on this to match its stored values with the
 * definition.
 */
const define = (type: string, options: Values = {}, name = type): ReportSelector => ({
  name,
  type,
  options,
  // Ignored: the values come from the view.
  parameters: { fromDefinition: '1' },
});

function load(type: string, options: Values, parameters?: Values) {
  // Without parameters there is no stored list at all, as with a view that has saved nothing.
  const values = parameters && [{ name: type, parameters }];
  const [selector] = loadedSelectors([define(type, options)], values);
  if (!selector) throw new Error('Nothing was loaded.');
  return selector;
}

/**
 * The ids of all values in RANGE_TYPE.
 */
const ALL_TYPES = ['1', '2', '3', '4', '5', '10', '11'].map((id) => ({ id }));
/**
 * The bounds are too wide to move the default days, but they have to be there: a day without its
 * bound stays empty.
 */
const LATEST = { types: ALL_TYPES, min_date: '2020-01-01', max_date: '2030-01-01' };

// Default days run from 30 days before today, March 11, which gives February 9. A lower bound of
// March 1 raises the start. An upper bound of December 31 moves the end first, and the start is
// counted from there, which gives December 1. Stored days survive only for range types with fixed
// dates.
test.each<[string, Values, Values | undefined, Values]>([
  [
    'a range that tells its days anew',
    LATEST,
    { RangeType: '1', FromDate: '2021-01-01' },
    { FromDate: '2026-02-09', ToDate: '2026-03-11' },
  ],
  [
    'a range of days',
    LATEST,
    { RangeType: '2', FromDate: '2021-01-01', ToDate: '2021-02-01' },
    { FromDate: '2021-01-01', ToDate: '2021-02-01' },
  ],
  [
    'a single day',
    LATEST,
    { RangeType: '5', ToDate: '2021-02-01', ToSingleDate: '2021-02-01' },
    { ToDate: '2021-02-01', ToSingleDate: '2021-02-01' },
  ],
  [
    'a young company',
    { ...LATEST, min_date: '2026-03-01' },
    undefined,
    { FromDate: '2026-03-01', ToDate: '2026-03-11' },
  ],
  [
    'a time that has passed',
    { ...LATEST, max_date: '2025-12-31' },
    undefined,
    { FromDate: '2025-12-01', ToDate: '2025-12-31' },
  ],
  [
    'no bounds',
    { types: ALL_TYPES },
    undefined,
    { RangeType: '1', CalendarType: '1', FromDate: '', ToDate: '' },
  ],
  [
    'the service’s default',
    { types: ALL_TYPES, CalendarNDays: '7' },
    { RangeType: '3' },
    { RangeType: '3', CalendarNDays: '7', PayPeriodType: '1' },
  ],
  ['a default that isn’t offered', { types: [{ id: '3' }] }, undefined, { RangeType: '3' }],
  [
    'a type that is no longer offered',
    { types: [{ id: '3' }] },
    { RangeType: '2', FromDate: '2021-01-01' },
    { RangeType: '2', FromDate: '2021-01-01' },
  ],
])('dates with %s', (_, options, stored, expected) => {
  expect(load('Date', options, stored).parameters).toMatchObject(expected);
  // Switching from the default type to an offered one is silent, because the default is a known
  // type. Only unknown types cause a warning.
  expect(warn).not.toHaveBeenCalled();
});

test('a date range that is none becomes the first that can be chosen', () => {
  // "All" has no group and is listed second, to show that options without a group move to the
  // front.
  const ranges = [
    { CalendarType: '7', label: 'This week', group: 'Weeks' },
    { CalendarType: '0', label: 'All' },
    { CalendarType: '8', label: 'Last week', group: 'Weeks' },
  ];
  // Type "99" is unknown and is removed from the offers, and the stored "77" is unknown too, so
  // type "1" is chosen.
  const { parameters, options } = load(
    'PayrollDate',
    { types: [{ id: '99' }, { id: '1', ranges }] },
    { RangeType: '77' },
  );
  // The calendar type comes from the first range as the service sent it, "This week", and not from
  // the first entry after grouping.
  expect(parameters).toMatchObject({ RangeType: '1', CalendarType: '7' });
  expect(options?.types).toEqual([
    {
      id: '1',
      ranges,
      groupedRanges: [
        { group: undefined, label: 'All', value: '0' },
        {
          groupLabel: 'Weeks',
          options: [
            { group: 'Weeks', label: 'This week', value: '7' },
            { group: 'Weeks', label: 'Last week', value: '8' },
          ],
        },
      ],
    },
  ]);
  // The order matters here: unknown offers are removed before a type is chosen from the rest.
  expect(warn.mock.calls).toEqual([
    ['Unknown date selector type: {"id":"99"}'],
    [`[DateSelectorTransform] Selector's RangeType is set to first supported type "1"`],
  ]);
});

/**
 * No region is a default, and only Utah is a default state, so the state depends on which regions
 * are searched.
 */
const PLACES = {
  Countries: [{ value: 'FRANCE' }, { value: 'UNITED STATES', isDefault: true }],
  Regions: [
    { value: 'South', states: [{ value: 'Texas' }] },
    { value: 'West', states: [{ value: 'Utah', isDefault: true }] },
  ],
};
const INDUSTRIES = {
  Verticals: [
    { value: 'Food', isDefault: true, subverticals: [{ value: 'Bakery', isDefault: true }] },
  ],
};

// The cases without stored values show the defaults, the others show which stored values win. An
// empty `stateName` counts as not set, so the default is searched again, and "South" has none. A
// stored "ALL" is a real choice and isn't replaced by the default "Food".
test.each<[string, Values, Values | undefined, Values]>([
  ['AccountList', {}, { accounts: null, EmployeeListId: '' }, { accounts: '' }],
  // The view stores a list of employees, so the report isn't about all employees.
  [
    'AccountList',
    {},
    { EmployeeListId: '5', display_name: 'Employees (12)' },
    { accounts: '', selection: { id: '5', display_name: 'Employees (12)' } },
  ],
  ['PayrollRegister', {}, undefined, { GroupBy: '0' }],
  ['OneDay', { default_date: 'TODAY' }, undefined, { date: '2026-03-11' }],
  ['OneDay', { default_date: 'today' }, { date: '2020-01-01' }, { date: '2020-01-01' }],
  ['OneDay', {}, undefined, {}],
  ['Month', { displayLastDay: true }, { Month: '2024-02-10' }, { Month: '2024-02-29' }],
  ['Month', {}, { RangeType: '-1' }, { RangeType: '-1', Month: '2026-02-01' }],
  ['Month', { max_date: '2025-11-15' }, undefined, { Month: '2025-11-01' }],
  [
    'List',
    { listOptions: [{ value: 'a' }, { value: 'b', isDefault: true }] },
    undefined,
    { selectedValue: 'b' },
  ],
  ['List', { listOptions: [{ value: 'a' }] }, { selectedValue: 'c' }, { selectedValue: 'c' }],
  ['Geographical', PLACES, undefined, { country: 'UNITED STATES', region: 'ALL', state: 'Utah' }],
  [
    'Geographical',
    PLACES,
    { countryName: 'FRANCE', region: 'South', stateName: '' },
    { country: 'FRANCE', region: 'South', state: 'ALL' },
  ],
  ['ListVerticalSubVertical', INDUSTRIES, undefined, { vertical: 'Food', subvertical: 'Bakery' }],
  [
    'ListVerticalSubVertical',
    INDUSTRIES,
    { vertical: 'ALL', subVertical: 'ALL' },
    { vertical: 'ALL', subvertical: 'ALL' },
  ],
  // If the service offers no options, the parameter doesn't restrict the report's rows.
  [
    'Geographical',
    { Countries: null, Regions: null },
    undefined,
    { country: 'ALL', region: 'ALL', state: 'ALL' },
  ],
  [
    'ListVerticalSubVertical',
    { Verticals: null },
    undefined,
    { vertical: 'ALL', subvertical: 'ALL' },
  ],
  ['Anything', {}, { a: '1' }, { a: '1' }],
])('%s with %j and %j is completed', (type, options, stored, expected) => {
  // Compares exactly, so a service name such as `countryName` left beside `country` would fail, as
  // would the definition's own parameters.
  expect(load(type, options, stored).parameters).toEqual(expected);
});

test('an odd parameter stays as it is, and keeps no report from opening', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // Reading the id of the null type throws. The stored parameters then stay without any defaults.
  expect(load('Date', { types: [null] }, { RangeType: '5' }).parameters).toEqual({
    RangeType: '5',
  });
  expect(error).toHaveBeenCalledOnce();
  error.mockRestore();
});

test('a hidden parameter comes with the address', () => {
  // The address has a value for this name only, and it wins over the stored "old".
  vi.spyOn(Router, 'getParam').mockImplementation((name) => (name === 'Hidden' ? '5' : undefined));
  expect(load('Hidden', {}, { value: 'old' }).parameters).toEqual({ value: '5' });
});

// Extra data of a selection, such as its counters, isn't sent, and neither are the validation
// results of a date field. Missing or empty places become "ALL".
test.each<[string, Values, Values]>([
  [
    'AccountList',
    { selection: { id: 3, display_name: 'Five', counters: {} } },
    { EmployeeListId: 3, display_name: 'Five' },
  ],
  ['AccountList', { selection: null, accounts: '1,2' }, { selection: null, accounts: '1,2' }],
  [
    'Geographical',
    { country: 'FRANCE', state: '' },
    { countryName: 'FRANCE', region: 'ALL', stateName: 'ALL' },
  ],
  ['ListVerticalSubVertical', { vertical: 'Food' }, { vertical: 'Food', subVertical: 'ALL' }],
  [
    'Date',
    { RangeType: '1', hasErrors: false, errors: [], errorsAsObjects: [] },
    { RangeType: '1' },
  ],
])('%s with %j is sent in the service’s form', (type, parameters, expected) => {
  // Loading supplies the options, but the parameters are replaced, so the result depends on the
  // table alone.
  const selector = { ...load(type, {}), parameters };
  expect(toBeSentSelectors([selector])).toEqual([
    { name: type, type, options: selector.options, parameters: expected },
  ]);
});

test('a view keeps what it stores of parameters that nobody has changed', () => {
  const definitions = [
    define('OneDay', { default_date: 'today' }),
    define('Month'),
    define('Geographical'),
  ];
  // `later` is a field that the client doesn't know, and "Gone" has no definition. Both have to
  // survive a save.
  const stored = [
    { name: 'Geographical', parameters: { stateName: 'Utah' }, later: 1 },
    { name: 'Gone', parameters: { a: '1' } },
  ];
  const loaded = loadedSelectors(definitions, stored);
  // Returns a function for `map` that copies the named selector and leaves the others as the same
  // objects.
  const change = (name: string, parameters: Values) => (selector: ReportSelector) =>
    selector.name === name
      ? { ...selector, parameters: { ...selector.parameters, ...parameters } }
      : selector;
  // The field of a parameter adds validation results when it opens. They don't count as changes.
  const opened = loaded.map(change('Month', { hasErrors: false, errors: [] }));
  // Loading has filled in a day, a month and places, but completed defaults aren't changes, so the
  // stored list comes back as it was.
  expect(toBeSavedSelectors(opened, stored)).toEqual(stored);

  const changed = opened.map(change('OneDay', { date: '2026-03-12' }));
  // The changed day had no stored entry and gets one. The places keep their stored form, without
  // the values added on loading.
  expect(toBeSavedSelectors(changed, stored)).toEqual([
    expect.objectContaining({ name: 'OneDay', parameters: { date: '2026-03-12' } }),
    ...stored,
  ]);

  // Once another day was saved, selecting today's date saves this date, and not the default "today".
  const saved = markSelectorsSaved(changed, changed).map(change('OneDay', { date: '2026-03-11' }));
  expect(toBeSavedSelectors(saved)[0]?.parameters).toEqual({ date: '2026-03-11' });
});

test('what is typed during a save still has to be saved', () => {
  // `sent` is what the save request contained, and `typed` is what the field holds when the
  // request has finished.
  const sent = [{ ...load('OneDay', {}), parameters: { date: '2026-03-12' } }];
  const typed = sent.map((selector) => ({ ...selector, parameters: { date: '2026-03-13' } }));
  // Marking compares with what was sent: March 12 is saved, but the field already holds March 13,
  // so the selector still counts as changed.
  expect(toBeSavedSelectors(markSelectorsSaved(typed, sent))).toMatchObject([
    { parameters: { date: '2026-03-13' } },
  ]);
});

test('new offers leave the values in use, and who has changed them', () => {
  const definitions = [define('OneDay', { default_date: 'today' }), define('Geographical', PLACES)];
  const loaded = loadedSelectors(definitions);
  const [day, place] = loaded;
  if (!day || !place) throw new Error('Nothing was loaded.');
  // Only the country is changed by the user. The day still has the value that loading gave it.
  const inUse = [day, { ...place, parameters: { ...place.parameters, country: 'FRANCE' } }];
  // The selectors in use take the place of stored values here. They have the client's names, such
  // as `country`, so loading has to understand these as well.
  const refreshed = loadedSelectors(definitions, inUse);
  expect(refreshed.map(({ parameters }) => parameters)).toEqual(
    inUse.map(({ parameters }) => parameters),
  );
  // The list has exactly one element: the day isn't saved, because loading it again doesn't turn
  // its default into a change.
  expect(toBeSavedSelectors(refreshed)).toMatchObject([
    { name: 'Geographical', parameters: { countryName: 'FRANCE' } },
  ]);
});
