/*
 * Checks the report's helpers for lists, custom columns, dates, time stamps, links and rights.
 * Before each test, the clock is stopped at one instant and `User` gets an account, a time zone
 * and a locale, on which the tests of dates and rights depend. Most other cases are tables of
 * inputs and expected results.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NavigationModel } from '../../core/navigation/NavigationModel';
import type { SavedReportSetting } from '../../services/reports/reportViewRecords';
import {
  extractCustomColumnLabelFromName,
  getNewCustomColumnData,
  isCustomColumnName,
} from './columns/customColumnNaming';
import { reportTimestamp } from './companyClock';
import { completedReportsLink } from './completedReportsLink';
import { DateRangeValidator, SingleDateValidator } from './dateValidators';
import { areAllRowsExpanded } from './expandedRows';
import { areAllGroupsCollapsed } from './groupRows';
import { moveBlock, replaceAt, sortByField } from './reportArrayUtils';
import { detectDateFormatPattern, resolveDefaultDate } from './reportDates';
import type { ReportDataRow } from './reportRecords';
import { canDeleteSetting, canEditSetting } from './savedSettingRights';

beforeEach(() => {
  // At this moment, it is already March 11 in Auckland, the company's time zone.
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from('2026-03-10T14:05:00Z'));
  // The offset is in milliseconds. 14:05 UTC and 13 hours make 03:05 on the next day.
  const timezone = { name: 'Pacific/Auckland', current_offset: 13 * 3_600_000 };
  // The account's id is a text here, while the owners in the last test have numbers, so the rights
  // must hold across both types.
  Object.assign(User, { account_id: '7', timezone, locale: { time_of_day_am_pm: true } });
});
// Restoring mocks doesn't undo plain assignments, so the fields of `User` are cleared by hand.
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(User, { account_id: undefined, timezone: undefined, locale: undefined });
});

test('lists are sorted, replaced and moved in', () => {
  // "A" and "a" count as equal and keep their order in both directions, as sorting is stable. The
  // second call gets the list that the first has already sorted.
  const list = [{ name: 'b' }, { name: 'A' }, { name: 'a' }];
  expect(sortByField(list, 'name')).toEqual([{ name: 'A' }, { name: 'a' }, { name: 'b' }]);
  expect(sortByField(list, 'name', true)).toEqual([{ name: 'b' }, { name: 'A' }, { name: 'a' }]);
  expect(replaceAt(['a', 'b'], 'c', 5)).toEqual(['a', 'b', 'c']);
  // The block is 2 and 3, and the rest 1, 4, 5. A change of 1 inserts the block at 1 + 1 = 2 of
  // the rest, behind the 4.
  const block = { array: [1, 2, 3, 4, 5], blockStartIndex: 1, blockEndIndex: 2 };
  expect(moveBlock({ ...block, positionChange: 1 })).toEqual([1, 4, 2, 3, 5]);
  expect(moveBlock({ ...block, positionChange: -1 })).toEqual([2, 3, 1, 4, 5]);
});

test('custom columns are known and called by their names', () => {
  const names = ['CustomColumnX', 'customColumn1', 7];
  // The case of the prefix counts, no number has to follow it, and a value that isn't a text is no
  // custom column.
  expect(names.map(isCustomColumnName)).toEqual([true, false, false]);
  // Names count from 0 and labels from 1.
  expect(extractCustomColumnLabelFromName('CustomColumn9')).toBe('Custom column 10');
  const template = { data_type: 'date', name: 'Template' } as const;
  // The template is used only for an advanced column of the same type. A basic date column and an
  // advanced text column each miss one condition and get data of their own.
  expect(getNewCustomColumnData(true, 'date', [template])).toBe(template);
  for (const [isAdvanced, type] of [
    [false, 'date'],
    [true, 'char'],
  ] as const) {
    const data = getNewCustomColumnData(isAdvanced, type, [template]);
    expect(data).toMatchObject({ data_type: type, formattable: true, sortable: false });
  }
});

// Normally all rows must be open, and row 2 isn't. With the arrow turned, the open row 1 is
// enough; the same goes for closed groups. Lists with nothing to check, such as an empty one or
// one without group headers, count as fully open or closed.
test('one open row is enough only with the arrow of all rows turned', () => {
  const rows = [
    { rowKey: 0, _groupInfo: { level: 0, name: 'a', isCollapsed: true, field_names: [] } },
    { rowKey: 1, _rowInfo: { isExpanded: true } },
    { rowKey: 2 },
    { rowKey: 3, _groupInfo: { level: 0, name: 'b', field_names: [] } },
  ] satisfies ReportDataRow[];
  expect(areAllRowsExpanded(rows)).toBe(false);
  expect(areAllRowsExpanded(rows, { isAllRowsArrowExpanded: true })).toBe(true);
  expect(areAllRowsExpanded([])).toBe(true);
  expect(areAllGroupsCollapsed(rows)).toBe(false);
  expect(areAllGroupsCollapsed(rows, { isAllGroupsArrowCollapsed: true })).toBe(true);
  expect(areAllGroupsCollapsed(rows.slice(1, 3))).toBe(true);
});

// A known time zone goes by its name, hence 03:05 with 13 hours and not 02:05. "Site/North_Pier"
// is no known zone, so the stored offset counts: 14:05 and 5.5 hours make 19:35.
test.each([
  // The offset of 12 hours is from the sign-in. Since then, daylight saving has begun in Auckland.
  ['Pacific/Auckland', 12, 'Wednesday, March 11 2026, 03:05 am (Auckland)'],
  ['Site/North_Pier', 5.5, 'Tuesday, March 10 2026, 07:35 pm (North Pier)'],
])('reports are dated by the company’s clock: %s', (name, hours, expected) => {
  Object.assign(User, { timezone: { name, current_offset: hours * 3_600_000 } });
  expect(reportTimestamp()).toBe(expected);
});

// Separators may be missing, and years have two or four letters. Single letters for day or month
// don't match, nor does a format with a space at its end.
test.each([
  ['MM/dd/yyyy', 'MM/DD/YYYY'],
  ['mm-dd-yy', 'MM/DD/YYYY'],
  ['MMDDYYYY', 'MM/DD/YYYY'],
  ['dd.MM.yyyy', 'DD/MM/YYYY'],
  ['yyyy-MM-dd', 'YYYY/MM/DD'],
  ['d/M/yyyy', null],
  ['MM/dd/yyyy ', null],
])('%s has its parts like %s', (format, pattern) => {
  expect(detectDateFormatPattern(format)).toBe(pattern);
});

// A given date wins over the default. "Today" is March 11, the company's day, though it is still
// March 10 in UTC, and it moves to the nearest bound if it lies outside.
test.each([
  [{ date: '2025-01-01', defaultDate: 'today' }, '2025-01-01'],
  [{ defaultDate: 'Today' }, '2026-03-11'],
  [{ defaultDate: 'today', bounds: { max_date: '2025-12-31' } }, '2025-12-31'],
  [{ defaultDate: 'today', bounds: { min_date: '2027-01-01' } }, '2027-01-01'],
  [{ defaultDate: '2024-05-01' }, '2024-05-01'],
  [{}, undefined],
])('%j begins with %s', (dates, expected) => {
  expect(resolveDefaultDate(dates)).toBe(expected);
});

/**
 * The two dates are 30 days apart, so a limit of 30 allows the range and 29 doesn't.
 */
const JANUARY = { fromDate: '2026-01-01', toDate: '2026-01-31' };
const BOUNDS = { minDate: '2026-01-10', maxDate: '2026-01-20' };

// A limit of 0 or -1 is no limit. An unreadable date is reported for its own end only, and a
// reversed range gives a single `DEFAULT` error. Dates equal to the bounds are allowed.
test.each([
  [{ maxDays: 30 }, JANUARY, []],
  [{ maxDays: 29 }, JANUARY, ['DEFAULT']],
  [{ maxDays: -1 }, JANUARY, []],
  [{ maxDays: 0 }, JANUARY, []],
  [{}, {}, ['FROM', 'TO']],
  [{}, { fromDate: 'soon', toDate: '2026-01-01' }, ['FROM']],
  [{ maxDays: 1 }, { fromDate: '2026-02-01', toDate: '2026-01-01' }, ['DEFAULT']],
  [BOUNDS, JANUARY, ['FROM', 'TO']],
  [BOUNDS, { fromDate: '2026-01-10', toDate: '2026-01-20' }, []],
])('the range %j allows of %j all but %j', (settings, range, types) => {
  const { hasErrors, errors, errorsAsObjects } = new DateRangeValidator(settings).validate(range);
  expect(errorsAsObjects.map(({ type }) => type)).toEqual(types);
  // Both lists must have the same texts in the same order.
  expect(errorsAsObjects.map(({ msg }) => msg)).toEqual(errors);
  expect(hasErrors).toBe(types.length > 0);
});

test('a single date is checked against its bounds, and may be missing', () => {
  const check = (date: string, settings = {}) =>
    new SingleDateValidator({ ...BOUNDS, ...settings }).validate({ date }).errors;
  expect(check('2026-01-20')).toEqual([]);
  expect(check('2026-01-21')).toEqual(['Allowed dates: 2026-01-10 – 2026-01-20']);
  expect(check('')).toEqual([]);
  // An empty date is an error only if one is required, and the page's own text then replaces the
  // standard one.
  expect(check('', { isRequired: true, ERRORS: { dateIsRequired: 'When?' } })).toEqual(['When?']);
});

test('completed reports are offered where the menu has them', () => {
  const menu = (url: string) => [{ url, label: '' }];
  // Each pass sets up a menu with one address before it asks for the link. The mock returns an
  // item only for the exact address, so the second menu yields nothing.
  const links = ['reports/myCompleted', 'reports/other'].map((url) => {
    vi.spyOn(NavigationModel, 'getNavItems').mockImplementation(
      (wanted) => menu(url).filter((item) => item.url === wanted) as never,
    );
    return completedReportsLink();
  });
  expect(links).toEqual([{ visible: true, homeUrl: 'reports/myCompleted' }, { visible: false }]);
});

// If a view has `_links`, they alone decide: a personal view with just a delete link can't be
// edited, and a system view with an edit link can. Without them, personal views and the user's own
// public ones may be changed, but a company view may not, even by its owner.
test.each<[Partial<SavedReportSetting>, boolean, boolean]>([
  [{ access: { type: 'PERSONAL' } }, true, true],
  [{ access: { type: 'PERSONAL' }, _links: { delete: 'x' } }, false, true],
  [{ access: { type: 'PUBLIC' }, owner: { account_id: 7 } }, true, true],
  [{ access: { type: 'PUBLIC' }, owner: { account_id: 8 } }, false, false],
  [{ access: { type: 'COMPANY' }, owner: { account_id: 7 } }, false, false],
  [{ access: { type: 'SYSTEM' }, _links: { edit: 'x' } }, true, false],
])('%j may be edited: %s, deleted: %s', (view, canEdit, canDelete) => {
  const setting = { id: 1, name: 'View', access: {}, ...view };
  expect([canEditSetting(setting), canDeleteSetting(setting)]).toEqual([canEdit, canDelete]);
});
