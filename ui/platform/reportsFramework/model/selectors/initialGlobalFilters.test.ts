/*
 * Checks how the parameters that a page gives its report end up in the report's selectors. The
 * cases go through `apply`, which runs addInitialGlobalFilters on one shared report state and
 * returns the parameters of those selectors that were replaced. An empty result therefore means
 * that the filters changed nothing. The first tests give data as entries or JSON text, the last
 * one gives a function.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { addInitialGlobalFilters, type InitialReportGlobalFilters } from './initialGlobalFilters';

const warn = vi.spyOn(console, 'warn').mockReturnValue();
beforeEach(() => warn.mockClear());

/**
 * `old` stands for what the view has stored. It is missing from the expected results, which shows
 * that new parameters replace the old ones and aren't merged with them.
 */
const select = (type: string, name: string, parameters: object = {}): ReportSelector => ({
  type,
  name,
  parameters: { old: '1', ...parameters },
});
/**
 * Two selectors have the type Month, so an entry without a name reaches the first of them, and
 * "Until" has to be named.
 */
const reportState = {
  id: 1,
  selectors: [
    select('AccountList', 'People'),
    select('Month', 'Month'),
    select('Month', 'Until'),
    select('JobApplicationStatus', 'Status'),
    select('ApplicantType', 'Applicants'),
  ],
};
const PEOPLE = { accounts: '1,2,3' };
const MONTH = { Month: '2026-03-01' };

/** Sets a report's parameters like the page that embeds it, and returns the changed values by name. */
function apply(
  initialReportGlobalFilters: InitialReportGlobalFilters,
  options: Partial<Parameters<typeof addInitialGlobalFilters>[0]> = {},
) {
  const { selectors } = addInitialGlobalFilters({
    initialReportGlobalFilters,
    isInitialLoad: true,
    ...options,
    reportState,
  });
  // An unchanged selector stays the same object, so comparing by identity finds the changed ones.
  return Object.fromEntries(
    selectors
      .filter((selector) => !reportState.selectors.includes(selector))
      .map(({ name, parameters }) => [name, parameters]),
  );
}

const ALL_PEOPLE = { object_type: 'ACCOUNT_LIST', object_size: 3, ...PEOPLE };

// A missing name or a bad value costs just its own entry, and the people still apply. A missing
// type throws while entries are read, so the valid people entry is lost too.
test.each<[string, InitialReportGlobalFilters, object]>([
  ['people', [[PEOPLE]], { People: ALL_PEOPLE }],
  ['one entry', ['Month', MONTH], { Month: MONTH }],
  ['its text', JSON.stringify(['Month', 'Until', MONTH]), { Until: MONTH }],
  ['a selector that isn’t there', [['Month', 'Gone', MONTH], [PEOPLE]], { People: ALL_PEOPLE }],
  ['a value that doesn’t fit', [['Month', { Year: '2026' }], [PEOPLE]], { People: ALL_PEOPLE }],
  ['a type that isn’t there', [['Year', {}], [PEOPLE]], {}],
  ['no JSON', '[', {}],
  ['an empty list', '[]', {}],
])('a host opens a report with %s', (_, filters, expected) => {
  expect(apply(filters)).toEqual(expected);
});

test('filters of the first load leave later ones alone', () => {
  const later = { isInitialLoad: false };
  expect(apply([[PEOPLE]], { ...later, isApplyOnlyOnInitialLoad: true })).toEqual({});
  expect(apply([[PEOPLE]], later)).toEqual({ People: ALL_PEOPLE });
});

test('other filters are cleaned only if one is usable', () => {
  const initialReportFiltersMode = 'clean_other_filters';
  // The empty state of ApplicantType is null, which is stored as an empty object.
  const cleaned = { Status: { NewApplicationsOnly: '0' }, Applicants: {} };
  expect(apply([[PEOPLE]], { initialReportFiltersMode })).toEqual({
    People: ALL_PEOPLE,
    ...cleaned,
  });
  // No entry is left after the check, so the other selectors aren't cleaned either.
  expect(apply([['Month', 'Gone', MONTH]], { initialReportFiltersMode })).toEqual({});
  // A function that returns an empty list still cleans, unlike an empty list given as data.
  expect(apply(() => [], { initialReportFiltersMode })).toEqual(cleaned);
});

test('a host’s function changes selectors one by one', () => {
  const set = (name: string, parameters: object | null, more: object = {}) => ({
    name,
    onCustomize: () => parameters as Record<string, unknown> | null,
    ...more,
  });
  // Without a mode, "People" depends on the flags of the load. The values for "Until" don't fit a
  // Month, and null for "Status" changes nothing.
  const customizations = () => [
    set('People', PEOPLE),
    set('Month', MONTH, { mode: 'always' }),
    set('Until', { Year: '1' }, { mode: 'always' }),
    set('Status', null, { mode: 'always' }),
  ];
  // Results of a function aren't completed, so the people come without `object_type` and
  // `object_size`.
  expect(apply(customizations, { isApplyOnlyOnInitialLoad: true })).toEqual({
    People: PEOPLE,
    Month: MONTH,
  });
  expect(apply(customizations, { isInitialLoad: false })).toEqual({ Month: MONTH });

  const full = { name: 'Month', isFullCustomization: true, mode: 'always' } as const;
  // A full customization returns the whole selector, so type and name have to come along to pass
  // the check.
  const onCustomize = ({ existingSelector }: { existingSelector: ReportSelector }) => ({
    ...existingSelector,
    parameters: MONTH,
  });
  expect(apply(() => [{ ...full, onCustomize }])).toEqual({ Month: MONTH });
  const broken = vi.fn().mockImplementation(() => {
    throw new Error('no');
  });
  // The error of a host's function is caught, and the report keeps its state.
  expect(apply(() => [{ ...full, onCustomize: broken }])).toEqual({});
});
