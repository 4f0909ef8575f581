/*
 * Runs the searchable table in a browser against a mocked `onSearch`, and checks what it asks for
 * and what it shows. `answer` builds the responses, `Table` supplies props that a test can
 * override, and `lastQuestion` reads the latest request from the mock. Calls are cleared before
 * each test, so requests are counted from zero.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AdvanceTable, type AdvanceTableProps } from './AdvanceTable';
import type { ReportPage, ReportPageRequest } from './reportPage';

const onSearch = vi.fn<(request: ReportPageRequest) => Promise<ReportPage>>();
const onSearchColumnChange = vi.fn();
const onSelect = vi.fn();

/**
 * Values come with the surname first, as in `reportColumns`, while the table shows the given name
 * first. 25 rows at ten a page make three pages, so there is a next page to go to.
 */
const answer = (...names: string[]): ReportPage => ({
  data: names.map((name) => ({ values: [name, `${name} Lee`] })),
  columns: [
    { name: 'last', label: 'Surname' },
    { name: 'first', label: 'Given name' },
  ],
  pagination: { pageNumber: 1, rowsOnPage: 10, totalRows: 25 },
});

beforeEach(() => {
  vi.clearAllMocks();
  // The rows tell which request was answered: Abbott comes first without a filter, Smith with one,
  // whatever its text is.
  onSearch.mockImplementation(async ({ q }) => answer(q ? 'Smith' : 'Abbott', 'Smithers'));
});

const Table = (props: Partial<AdvanceTableProps>) => (
  <AdvanceTable
    tableSettings={{
      columns: [{ name: 'id' }, { name: 'first' }, { name: 'last', isSortable: true }],
      rowKey: 'last',
      highlightColumns: ['first'],
    }}
    reportColumns={['last', 'first']}
    filterColumnsName={['id']}
    onSearch={onSearch}
    onSearchColumnChange={onSearchColumnChange}
    onSelect={onSelect}
    {...props}
  />
);
const search = page.getByRole('searchbox');
const lastQuestion = () => onSearch.mock.lastCall?.[0];

test('a text is looked for in one column, and another column only where there is a text', async () => {
  await render(<Table isHasReportColumnsFromResponse />);
  await expect.element(page.getByRole('cell', { name: 'Abbott', exact: true })).toBeVisible();
  // The response has no `id`, so that column is hidden. The others keep the table's order but take
  // their labels from the response.
  expect(
    page
      .getByRole('columnheader')
      .elements()
      .map((head) => head.textContent),
  ).toEqual(['Given name', 'Surname']);
  await userEvent.selectOptions(page.getByRole('combobox'), 'Surname');
  expect(onSearchColumnChange).toHaveBeenCalledWith('last');
  // The one call is the initial load: without a searched text, choosing a column is reported but
  // requests nothing.
  expect(onSearch).toHaveBeenCalledTimes(1);
  await userEvent.type(search, 'smi{Enter}');
  const q = { values: ['smi'], operator: { name: 'like' } };
  expect(lastQuestion()).toEqual({
    q: { ...q, field_name: 'last' },
    sorting: undefined,
    pagination: { pageNumber: 1, rowsOnPage: 10 },
  });
  // A text has been searched by now, so the choice alone repeats the search in the new column.
  await userEvent.selectOptions(page.getByRole('combobox'), 'Given name');
  expect(lastQuestion()?.q).toEqual({ ...q, field_name: 'first' });
  await userEvent.clear(search);
  await userEvent.keyboard('{Enter}');
  // An empty text removes the filter altogether.
  expect(lastQuestion()?.q).toBeNull();
});

test('a failure stands above the rows until the next search', async () => {
  await render(<Table />);
  const row = page.getByRole('cell', { name: 'Abbott', exact: true });
  await expect.element(row).toBeVisible();
  // Fails the next request only; the search after it gets the default answer again.
  onSearch.mockRejectedValueOnce({ errors: [{ message: 'Too many rows' }] });
  await userEvent.type(search, 'a{Enter}');
  await expect.element(page.getByText('Too many rows')).toBeVisible();
  await expect.element(row).toBeVisible();
  await userEvent.type(search, 'b{Enter}');
  await expect.element(page.getByText('Too many rows')).not.toBeInTheDocument();
  await expect.element(page.getByRole('cell', { name: 'Smith', exact: true })).toBeVisible();
});

test('what is chosen holds for the rows in sight', async () => {
  await render(<Table isSelectable isMultiSelection />);
  await userEvent.click(page.getByRole('checkbox').nth(1));
  expect(onSelect).toHaveBeenCalledWith(
    ['Abbott'],
    [expect.objectContaining({ first: 'Abbott Lee', last: 'Abbott' })],
  );
  // The mock answers page 2 with the same keys, so the box is cleared because the selection
  // belongs to the earlier response, not because its row is gone. `onSelect` isn't called for
  // that.
  await userEvent.click(page.getByRole('button', { name: 'Next page' }));
  await vi.waitFor(() => expect(lastQuestion()?.pagination.pageNumber).toBe(2));
  await expect.element(page.getByRole('checkbox').nth(1)).not.toBeChecked();
  expect(onSelect).toHaveBeenCalledTimes(1);
});
