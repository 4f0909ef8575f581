/*
 * Opens a sample view with filters given by the host page and checks the filters of the resulting
 * state. `open` prepares the view, loads it and returns the state before and after, so that tests
 * can compare the two. `console.warn` is replaced before each test, which keeps the output quiet
 * and lets tests check why a filter was dropped.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ReportColumnFilter } from '../reportRecords';
import { createView, loadView } from '../views/fakeView';
import { addInitialFilters, type InitialFilters } from './initialColumnFilters';

let warn: ReturnType<typeof vi.spyOn>;
beforeEach(() => {
  warn = vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

/**
 * `like` is the default, so it is what a filter such as `is null` falls back to when it is taken
 * out of force. `=` is not offered here, yet the first test may use it.
 */
const operators = [
  { name: 'All', description: 'All' },
  { name: 'like', description: 'Contains', is_default: true },
];

function open(given: Omit<InitialFilters, 'currentReportState'>, filters?: ReportColumnFilter[]) {
  const view = createView();
  for (const column of view.report.columns ?? []) column.filter = { operators };
  if (filters) view.settings.filters = filters as typeof view.settings.filters;
  const state = loadView(view);
  // `given` comes last, so a test can override the two flags.
  const options = { isInitialLoad: true, isApplyOnlyOnInitialLoad: true, ...given };
  return { state, next: addInitialFilters({ currentReportState: state, ...options }) };
}

test('a host’s filters are laid over those of the view', () => {
  // One usable value keeps the whole list, and 0 becomes the text "0". A missing value and a list
  // of blanks both end as an empty list.
  const filters = [
    ['Name', '=', ['Ann', 0]],
    ['Boxes', 'is null'],
    ['Hours', 'like', ['', null]],
  ] as const;
  const { state, next } = open({ initialReportColumnFilters: JSON.stringify(filters) });
  expect(next.filters).toEqual({
    ...state.filters,
    Name: { field_name: 'Name', operator: { name: '=' }, values: ['Ann', '0'] },
    Boxes: { field_name: 'Boxes', operator: { name: 'is null' }, values: [] },
    Hours: { field_name: 'Hours', operator: { name: 'like' }, values: [] },
  });
  expect(warn).not.toHaveBeenCalled();
});

// The text "{}" is valid JSON but no list, while "[" can't be parsed at all, so the two take
// different paths to a warning.
test.each([
  ["'Nope' doesn't exist in current report view.", [['Nope', '=', 1]]],
  ["Operator 'resembles' is invalid for 'Name'.", [['Name', 'resembles', 1]]],
  ["Operator 'is null' doesn't support value '1'.", [['Name', 'is null', 1]]],
  ['Unknown format of initialReportColumnFilters', '{}'],
  ['initialReportColumnFilters is ignored.', '['],
])('what can’t be used is ignored: %s', (message, filters) => {
  const initialReportColumnFilters = filters as InitialFilters['initialReportColumnFilters'];
  const { state, next } = open({ initialReportColumnFilters });
  expect(next.filters).toEqual(state.filters);
  expect(warn.mock.calls[0]?.[0]).toBe(message);
});

test('the filters of the view can be taken out of force, also without new ones', () => {
  const before = [
    { field_name: 'Hours', index: 1, operator: { name: '>' }, values: ['2'], future: 1 },
    { field_name: 'Name', operator: { name: 'is null' } },
    // The report no longer has the column of this filter.
    { field_name: 'Gone', operator: { name: 'is null' } },
  ];
  const initialReportFiltersMode = 'clean_other_filters';
  // `Hours` loses only its values and keeps unknown properties such as `future`. `Name` has no
  // values to lose, so its operator changes instead.
  expect(open({ initialReportFiltersMode }, before).next.filters).toEqual({
    Hours_1: { field_name: 'Hours', index: 1, operator: { name: '>' }, future: 1 },
    Name: { field_name: 'Name', operator: { name: 'like' } },
    Gone: before[2],
  });
  const later = open({ initialReportFiltersMode, isInitialLoad: false });
  // `toBe` checks that the very same state object comes back, not an equal copy.
  expect(later.next).toBe(later.state);
});
