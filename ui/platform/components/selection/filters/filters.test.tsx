/*
 * Checks the filter rules as plain functions, and then the popover that edits filters in a real
 * browser page. The predicate and `chooseDay` tests need no rendering. The popover test mounts the
 * component with shared settings and values, and follows its edits through a redrawing to the
 * single `onFiltersChange` call. The steps of that test depend on each other, so their order
 * matters.
 */
import { Config } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FiltersPopover } from './FiltersPopover';
import {
  chooseDay,
  countAppliedFilters,
  createFilterPredicate,
  FilterDescriptor,
  type FilterValue,
} from './filterRules';

const { CHECKER, DATE, ADVANCE } = FilterDescriptor.Type;
const SETTINGS = [
  new FilterDescriptor(CHECKER, 'status', 'Status'),
  new FilterDescriptor(DATE, 'day', 'Day'),
  new FilterDescriptor(ADVANCE, 'leave', 'Leave'),
];
/**
 * Each of the three values excludes rows by the rule of `countAppliedFilters`: a ticked option, a
 * range with a day, and an advanced option with `checked`. Hence the heading "Filters (3)".
 */
const FILTERS = {
  status: { open: true, closed: false },
  day: ['2027-03-10', '2027-03-12'],
  leave: { sick: { checked: true, days: 3 } },
} as const;

beforeEach(() => Config.set({ dateFormat: 'YYYY-MM-DD' }));

// Half a range passes every row, as the predicate needs both ends. Row 2 has a time late in the
// day but still matches the single day, because the predicate compares days and not times.
test.each<[string, FilterDescriptor['type'], FilterValue | undefined, string[]]>([
  ['nothing ticked', CHECKER, { 1: false, 2: false }, ['1', '2', '3']],
  ['one ticked', CHECKER, { 1: false, 2: true }, ['2']],
  ['a single day', DATE, ['2027-03-15', '2027-03-15'], ['1', '2']],
  ['half a range', DATE, ['2027-03-15', ''], ['1', '2', '3']],
])('rows that pass with %s', (_, type, value, keys) => {
  const rows = [
    { id: 1, at: '2027-03-15' },
    { id: 2, at: '2027-03-15T23:30:00' },
    { id: 3, at: '2027-03-16' },
  ];
  const filter = new FilterDescriptor(type, type === DATE ? 'at' : 'id');
  const passing = rows.filter(createFilterPredicate(filter, value));
  expect(passing.map(({ id }) => String(id))).toEqual(keys);
});

// With the range 10 to 12 March, choosing the 20th as its start is past the end, so both become
// the 20th. An empty range takes the chosen day for both ends.
test('an end of the range moves the other one out of its way', () => {
  const range = ['2027-03-10', '2027-03-12'] as const;
  expect(chooseDay(range, 'FROM', '2027-03-20')).toEqual(['2027-03-20', '2027-03-20']);
  expect(chooseDay(range, 'TO', '2027-03-01')).toEqual(['2027-03-01', '2027-03-01']);
  expect(chooseDay([], 'FROM', '2027-03-01')).toEqual(['2027-03-01', '2027-03-01']);
});

test('edits reach the list when they are applied, and survive its redrawing', async () => {
  const onFiltersChange = vi.fn();
  // Passes a new, equal object at each rendering, as hosts often do.
  const mount = (filters: object = structuredClone(FILTERS)) => (
    <FiltersPopover
      filtersSettings={SETTINGS}
      filters={filters as typeof FILTERS}
      translations={{ open: 'Open', closed: 'Closed', sick: 'Sick' }}
      onFiltersChange={onFiltersChange}
    />
  );
  const screen = await render(mount());
  await expect.element(page.getByRole('heading', { name: 'Filters (3)' })).toBeVisible();
  await userEvent.click(page.getByLabelText('Closed'));
  // The new `filters` object has equal content, so the tick that isn't applied yet must stay.
  await screen.rerender(mount());
  await expect.element(page.getByLabelText('Closed')).toBeChecked();

  await userEvent.click(page.getByRole('button', { name: 'Clear Day' }));
  await userEvent.click(page.getByRole('button', { name: 'Clear Leave' }));
  await userEvent.click(page.getByRole('button', { name: 'Apply' }));
  // The range is gone, while the advanced option keeps its `days` and loses only its tick.
  // `status` alone still counts, once, although two of its options are ticked.
  const applied = {
    status: { open: true, closed: true },
    leave: { sick: { checked: false, days: 3 } },
  };
  expect(onFiltersChange).toHaveBeenCalledExactlyOnceWith(applied);
  expect(countAppliedFilters(applied)).toBe(1);
  // Filters with different content do replace what the popover shows.
  await screen.rerender(mount({ status: { open: false, closed: false } }));
  await expect.element(page.getByLabelText('Closed')).not.toBeChecked();
});
