/*
 * Tests the pills above a report at two levels. The first tests call the plain functions that
 * decide which pills exist, how many filters are active and what the column pill says. The later
 * ones render the pills in a browser around a small report state that takes in each applied
 * change, so a click goes through the handler into the state and back into the pills. That round
 * trip is needed to check what a pill shows, and where the focus is, once a filter has gone.
 */
import { useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { FiltersChange } from '../../api/ReportApiHandlers';
import { INITIAL_REPORT_STATE } from '../../model/ReportState';
import {
  FILTER_STATUS,
  type ReportColumn,
  type ReportColumnFilter,
} from '../../model/reportRecords';
import { ReportOfState } from '../../reportTable/ReportOfState.example';
import {
  buildPillsConfig,
  countFilters,
  describeColumnFilters,
  type ReportFilters,
} from './buildPillsConfig';
import { GlobalFiltersBar } from './GlobalFiltersBar';
import { PillsList } from './PillsList';
import { useReportFilters } from './useReportFilters';

/**
 * The states are one comma-separated text, as in 'TX,NY'. An empty text stands for a selector
 * whose filter has been removed.
 */
const chooseStates = (name: string, states: string): ReportSelector => ({
  name,
  type: 'States',
  label: name,
  is_visible: true,
  options: { items: [] },
  parameters: { states },
});
/**
 * Without a status, the filter counts as applied: the tests below expect a description and a pill
 * for it.
 */
const filter = (values: string[], status?: 1 | 2) => ({
  field_name: 'Name',
  operator: { name: 'like' },
  values,
  status,
});
const customFilter = { enabled: false, filter: { type: 'AND', children: [] } };

// The two results are checked separately because they can differ: a custom filter that is off
// keeps its pill, but adds 0 to the count.
test.each<[string, Partial<ReportFilters>, boolean, number]>([
  ['nothing', {}, false, 0],
  ['one that was only begun', { filters: { Name: filter(['a'], FILTER_STATUS.NEW) } }, false, 0],
  ['one that is changed', { filters: { Name: filter(['a'], FILTER_STATUS.MODIFIED) } }, true, 1],
  ['a condition that is off', { custom_filter: customFilter }, true, 0],
  ['one that is on', { custom_filter: { ...customFilter, enabled: true } }, true, 1],
  ['one without conditions', { custom_filter: { enabled: true } }, false, 0],
])('%s', (_, some, hasAtLeastOnePill, count) => {
  const filters: ReportFilters = { selectors: [], filters: {}, ...some };
  expect(buildPillsConfig(filters).hasAtLeastOnePill).toBe(hasAtLeastOnePill);
  expect(countFilters(filters)).toBe(count);
});

test('the pill of the columns says by what the only one is filtered', () => {
  const operators = ['like', 'not like', 'is null'].map((name) => ({ name, description: name }));
  const columns = [
    { name: 'Name', label: 'Employee', filter: { operators } },
    { name: 'Job', label: 'Job', filter: { operators } },
  ] as ReportColumn[];
  // Keys the filters by field name, as the report state does, so two filters on one field would
  // leave only the last.
  const describe = (...filters: ReportColumnFilter[]) => {
    const byName = Object.fromEntries(filters.map((one) => [one.field_name, one]));
    const { label, value } = describeColumnFilters(byName, columns);
    return [label, value];
  };
  // 'like' is the default among these operators, so only the values appear. Any other operator is
  // put before them, as in 'not like Ann'.
  expect(describe(filter(['Ann', 'Bea']))).toEqual(['Employee', 'Ann; Bea']);
  const others = { ...filter(['Ann']), operator: { name: 'not like' } };
  expect(describe(others)).toEqual(['Employee', 'not like Ann']);
  const job = { ...filter(['Buyer']), field_name: 'Job' };
  expect(describe(job, others)).toEqual([undefined, 'Column filters: 2']);
  // A filter on a column that the report lacks has no label to show, so even a single one is
  // described by the number.
  expect(describe({ ...job, field_name: 'Gone' })).toEqual([undefined, 'Column filters: 1']);
});

function Head({
  onApply,
  ...initial
}: Partial<ReportFilters> & { onApply: (change: FiltersChange) => void }) {
  return (
    <ReportOfState
      state={{ ...INITIAL_REPORT_STATE, ...initial }}
      getActions={(getState, setState) => ({
        // Spreading the change over the current state keeps what the change leaves out, such as
        // the custom filter.
        onApplyGlobalFilters: (change) => {
          onApply(change);
          setState({ ...getState(), ...change });
        },
      })}
    >
      <Pills />
    </ReportOfState>
  );
}

/**
 * Both components share one ref, so that the list can focus the bar's button when no pill is left.
 */
function Pills() {
  const button = useRef<HTMLButtonElement>(null);
  return (
    <>
      <GlobalFiltersBar buttonRef={button} />
      <PillsList pillsConfig={buildPillsConfig(useReportFilters())} filtersButtonRef={button} />
    </>
  );
}

test('a switch in a pill is called like its filter, on and off', async () => {
  const items = [{ id: 'Open', label: 'Only what waits', type: 'TOGGLE' }];
  const open = { name: 'Open', type: 'CheckedOptions', is_visible: true, options: { items } };
  await render(
    <Head selectors={[{ ...open, parameters: { Open: '1' } }]} filters={{}} onApply={vi.fn()} />,
  );
  const toggle = page.getByRole('checkbox', { name: 'Only what waits', exact: true });
  await expect.element(toggle).toBeChecked();
  // The event must bubble, as React listens for clicks at the root and not on the checkbox itself.
  toggle.element().dispatchEvent(new MouseEvent('click', { bubbles: true }));
  await expect.element(toggle).not.toBeChecked();
});

test('each cross takes its own filter away, and leaves the focus at hand', async () => {
  const onApply = vi.fn();
  const selectors = [chooseStates('Home', 'TX,NY'), chooseStates('Work', 'CA')];
  const filters = { Name: filter(['a']) };
  const { rerender } = await render(
    <Head key="1" selectors={selectors} filters={filters} onApply={onApply} />,
  );
  const press = async () => {
    // The first cross belongs to another pill each time: Home, then Work, then the columns. A pill
    // that was emptied stays, but has no cross.
    const cross = page.getByRole('button', { name: /^Remove/ }).first();
    (cross.element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    return document.activeElement?.getAttribute('title');
  };
  // Parameters without a value keep a pill with the text "All states". Each removal focuses such a pill.
  expect([await press(), await press(), await press()]).toEqual(Array(3).fill('All states'));
  expect(onApply).toHaveBeenLastCalledWith({
    selectors: [chooseStates('Home', ''), chooseStates('Work', '')],
    filters: {},
  });

  // The new key mounts a fresh Head, so the state starts again from these props. Its only pill
  // goes with the filter, which leaves the filters button to take the focus.
  await rerender(<Head key="2" selectors={[]} filters={filters} onApply={onApply} />);
  expect(await press()).toBe('Filters');
});
