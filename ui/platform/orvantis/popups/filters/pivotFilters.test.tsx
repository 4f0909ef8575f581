/*
 * Tests in a browser what the user's edits to a filter store. After a check of the pure conversion
 * functions, the tests open either the popup of a column header or the side panel, and operate it
 * by the names of its controls. Popup tests use a real table and read the result from it. Panel
 * tests read from a real table too, but save to a mock, so they see exactly which filters are
 * sent.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import type { PivotFieldFilter, PivotSlice } from '../../contract/tableRecords';
import { type FilteredField, PivotFilters } from '../../controls/PivotFilters';
import { PivotGrid, type PivotGridProps } from '../../grid/PivotGrid';
import { createTestTable } from '../../table/createTestTable';
import type { ExplorerTable } from '../../table/ExplorerTable';
import { createManyMembers } from './createManyMembers.example';
import { openFilterPanel } from './openFilterPanel';
import { parseFilterQuery, toMetricsFilter, toValuesFilter } from './pivotFilterUtils';
import { withFilterPopover } from './withFilterPopover';

setUpPopupPage();
// `User` is shared by the tests, so the locale is set before each one and removed after it.
beforeEach(() => {
  User.set({ locale: { group_separator: '.', decimal_separator: ',', currency_code: 'EUR' } });
});
afterEach(() => User.set({ locale: undefined }));

const button = (name: string) => page.getByRole('button', { name, exact: true });
const box = (name: string) => page.getByRole('checkbox', { name, exact: true });
/**
 * The names match as a whole. Otherwise `WorkDate` would also find the select `WorkDate, Value`
 * beside it.
 */
const select = (name: string) => page.getByRole('combobox', { name, exact: true });
const press = (name: string) => userEvent.click(button(name));
const choose = (name: string, option: string) => userEvent.selectOptions(select(name), option);

/**
 * Both metrics use the same field, so only field and aggregation together identify one.
 */
const MEASURES: PivotSlice['measures'] = [
  { uniqueName: 'Hours', aggregation: 'sum' },
  { uniqueName: 'Hours', aggregation: 'average' },
];
const openTable = (slice: PivotSlice) =>
  createTestTable({ tableViewData: { slice: { measures: MEASURES, ...slice } } });

// The cases mark the border between a value and a missing one: 0 counts, an empty text doesn't,
// and a range needs both ends. `[1, undefined]` is parsed into two inputs, the second is invalid,
// and so the whole condition is dropped.
test.each([
  [{ equal: 0 }, { query: { equal: 0 } }],
  [{ equal: '' }, {}],
  [{ between: [1, 2] }, { query: { between: [1, 2] } }],
  [{ between: [1, undefined] }, {}],
])('of %o the condition %o is left', (query, filter) => {
  const state = parseFilterQuery(query);
  const measure = { uniqueName: 'Hours', aggregation: 'sum' };
  if (!state) throw new Error('A query is a condition.');
  expect(toValuesFilter(state)).toEqual(filter);
  // Without a query the measure is dropped as well, so a metric never remains alone in a filter.
  expect(toMetricsFilter({ ...state, measure })).toEqual(
    'query' in filter ? { ...filter, measure } : {},
  );
});

interface TableProps extends Pick<PivotGridProps, 'onFilterButtonClick'> {
  tableApi: ExplorerTable;
}

const Table = withFilterPopover(({ tableApi, onFilterButtonClick }: TableProps) => (
  <div style={{ height: 300 }}>
    <PivotGrid table={tableApi} onFilterButtonClick={onFilterButtonClick} />
  </div>
));

async function openHeader(table: ExplorerTable, caption = 'Department') {
  await render(<Table tableApi={table} />);
  await press(`Filter ${caption}`);
  // Waits until the popup has taken the focus. A test that sets the focus itself could otherwise
  // lose it again to the opening popup.
  await expect.element(select('Filter by')).toHaveFocus();
}

test('a search narrows the filter, and all that is found can be taken out together', async () => {
  const table = openTable({ rows: [{ uniqueName: 'Department' }] });
  await openHeader(table);
  await userEvent.fill(page.getByRole('searchbox'), 'su');
  await expect.element(box('Sales')).not.toBeInTheDocument();
  // Without a stored filter all values start as selected, so this click deselects those found by
  // "su". `Sales` is still selected but hidden, and `toPivotFilter` skips hidden values. That
  // leaves no value to apply.
  await userEvent.click(box('Select all'));
  await expect.element(button('Apply')).toBeDisabled();
  await userEvent.click(box('Support'));
  await press('Apply');
  await expect.element(select('Filter by')).not.toBeInTheDocument();
  expect(table.getFilter('Department')).toEqual({ members: ['Support'] });

  // Values that the stored filter selects are listed even if no row contains them any more.
  table.setFilter('Department', { members: ['Support', 'Legal'] });
  await press('Filter Department');
  await expect.element(box('Legal')).toBeChecked();
  await userEvent.click(box('Sales'));
  await press('Apply');
  // The order is that of the options, not of the clicks: first the members found in the rows, then
  // those that only the stored filter names. So `Sales`, clicked last, comes first and `Legal`
  // ends the list.
  expect(table.getFilter('Department')).toEqual({ members: ['Sales', 'Support', 'Legal'] });

  await press('Filter Department');
  await press('Clear filter');
  await press('Apply');
  // A cleared filter reads as `undefined`, not as a list of all members.
  expect(table.getFilter('Department')).toBeUndefined();
});

test('the three best of a metric are told by field and aggregation', async () => {
  const table = openTable({ rows: [{ uniqueName: 'Department' }] });
  await openHeader(table);
  await choose('Filter by', 'Metrics');
  // Nothing else is entered: `buildNewMetricCondition` starts with the top 10, and the first
  // metric option, the sum of hours, is preselected.
  await press('Apply');
  const measure = { uniqueName: 'Hours', aggregation: 'sum' };
  expect(table.getFilter('Department')).toEqual({ query: { top: 10 }, measure });

  await press('Filter Department');
  await choose('Metrics', 'Average of Hours');
  await choose('Condition', '>');
  // The value is entered after the condition, as a change of condition resets it. The text is read
  // as hours and minutes: 7 + 30 / 60 = 7.5.
  await userEvent.fill(page.getByRole('textbox', { name: 'Value' }), '7:30');
  await userEvent.keyboard('{Enter}');
  await expect.element(select('Filter by')).not.toBeInTheDocument();
  expect(table.getFilter('Department')).toEqual({
    query: { greater: 7.5 },
    measure: { uniqueName: 'Hours', aggregation: 'average' },
  });
});

test('one sorts at once, and the same again takes it back', async () => {
  const table = openTable({ rows: [{ uniqueName: 'Department' }] });
  await openHeader(table);
  const entry = page.getByRole('menuitemradio', { name: 'Sort descending' });
  await userEvent.click(entry);
  // Read without a press on Apply, which sorting doesn't need.
  expect(table.getSort('Department')).toBe('desc');
  await press('Filter Department');
  await expect.element(entry).toBeChecked();
  await userEvent.click(entry);
  // Although the entry is a radio item, a click on the checked one removes the sorting.
  expect(table.getSort('Department')).toBe('unsorted');
});

test('thousands of members are one stop for Tab, and the last one is a key away', async () => {
  const table = createManyMembers();
  await openHeader(table, 'Employee');
  const first = box('Employee 0');
  (first.element() as HTMLElement).focus();
  // The space after `{End}` is a key press too: it toggles the checkbox that has just received the
  // focus.
  await userEvent.keyboard('{End} ');
  await expect.element(box('Employee 4999')).not.toBeInTheDocument();
  // The members are sorted as text, so "Employee 999" comes after "Employee 4999" and is the last
  // of the 5,000.
  await expect.element(box('Employee 999')).toHaveFocus();
  await expect.element(box('Employee 999')).not.toBeChecked();
  // `MembersList` renders 40 rows, and the focused one in addition if it lies outside them, so 41
  // at most.
  expect(document.querySelectorAll('.c-members-list li').length).toBeLessThan(50);
  await press('Apply');
  // All 5,000 members were selected at first, and the space key has removed one.
  expect(table.getFilter('Employee')?.members).toHaveLength(4999);
});

interface PanelOptions {
  fields: FilteredField[];
  filters?: Record<string, PivotFieldFilter>;
  isReadOnly?: boolean;
}

async function openPanel({ fields, filters = {}, isReadOnly }: PanelOptions) {
  const table = openTable({
    reportFilters: fields.map(({ uniqueName }) => ({ uniqueName, filter: filters[uniqueName] })),
  });
  // Saving succeeds unless a test makes the mock reject, and the table itself stays unchanged.
  const setFilters = vi.fn(async () => {});
  const filterService = {
    getFilter: (name: string) => table.getFilter(name),
    getMembers: (name: string) => table.getMembers(name),
    getMeasures: () => table.getMeasures(),
    getDataModel: () => table.getDataModel(),
    setFilters,
  };
  const { metaFields } = table.getDataModel();
  await render(
    <PivotFilters
      reportFilters={fields}
      onOpenPanel={openFilterPanel}
      filterService={filterService}
      metaFields={metaFields}
      isReadOnly={isReadOnly}
    />,
  );
  // Needs at least one field, whose button in the bar opens the panel. The panel's code is
  // imported on demand, hence the wait for the dialog.
  await press(fields[0]?.uniqueName ?? '');
  await expect.element(page.getByRole('dialog', { name: 'Filters' })).toBeVisible();
  return setFilters;
}

test('only filters that somebody has changed are stored, and stay open while they can’t be', async () => {
  const setFilters = await openPanel({
    fields: [
      { uniqueName: 'Project' },
      { uniqueName: 'Department' },
      { uniqueName: 'WorkDate' },
      { uniqueName: 'Employee', filterType: 'metrics' },
    ],
    filters: {
      Project: { members: ['Website'] },
      Department: { exclude: ['Sales'] },
      WorkDate: { query: { current: 'year' } },
    },
  });
  // Only the first attempt fails. The panel must then show the message and keep the edits for the
  // second Save.
  setFilters.mockRejectedValueOnce({ errors: [{ message: 'Not now.' }] });
  await choose('Filter by', 'Values');
  await expect.element(select('WorkDate, Value')).toHaveValue('year');
  await choose('WorkDate', 'next');
  await choose('WorkDate, Value', 'Month');
  // The edit of `WorkDate` has to survive this switch, since one Save sends the changes of both
  // kinds.
  await choose('Filter by', 'Labels');
  // "Training" replaces "Website", which the stored filter has selected.
  await userEvent.click(select('Project'));
  await userEvent.fill(select('Project'), 'train');
  await userEvent.click(page.getByRole('option', { name: 'Training' }));

  await press('Save');
  await expect.element(page.getByText('Not now.')).toBeVisible();
  await press('Save');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(setFilters).toHaveBeenCalledTimes(2);
  // `Department` is absent although it has a stored filter: nobody edited it, so `isChanged` isn't
  // set. Its `exclude` is therefore not rewritten as a list of members.
  expect(setFilters).toHaveBeenLastCalledWith([
    { uniqueName: 'Project', filter: { members: ['Training'] } },
    { uniqueName: 'WorkDate', filter: { query: { next: 'month' } } },
  ]);
});

test('a cleared filter is taken away; where none was, none comes', async () => {
  const setFilters = await openPanel({
    fields: [{ uniqueName: 'Project' }, { uniqueName: 'Department' }],
    filters: { Project: { members: ['Website'] } },
  });
  await press('Clear all filters');
  await press('Save');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // Clearing marks both fields as changed and gives both an empty filter. `listChangedFilters`
  // keeps the one for `Project`, which replaces a stored filter, and drops the one for
  // `Department`.
  expect(setFilters).toHaveBeenCalledExactlyOnceWith([{ uniqueName: 'Project', filter: {} }]);
});

test('a panel that is only read changes nothing', async () => {
  await openPanel({ fields: [{ uniqueName: 'Project' }], isReadOnly: true });
  // A read-only panel still opens, so the stored filters can be looked at.
  await expect.element(button('Save')).toBeDisabled();
  await expect.element(button('Clear all filters')).toBeDisabled();
});
