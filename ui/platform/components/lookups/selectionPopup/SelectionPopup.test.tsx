import { createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../popups/fakePage';
import type { LookupTableSearchReply, LookupTableSearchRequest } from '../lookupTable';
import { takePage } from '../searchInMemory';
import {
  SelectionPopup,
  type SelectionPopupMethods,
  type SelectionPopupProps,
} from './SelectionPopup';

setUpPopupPage();
const ROWS = Array.from({ length: 45 }, (_, id) => ({ id, name: `Row ${id}` }));
const calls: string[] = [];
const log = (name: string) => () => void calls.push(name);
const onSelect = vi.fn(log('select'));
const onSearch = vi.fn(
  async (request: LookupTableSearchRequest): Promise<LookupTableSearchReply> =>
    takePage(ROWS, request),
);
beforeEach(() => {
  vi.clearAllMocks();
  calls.length = 0;
});

const Popup = (props: Partial<SelectionPopupProps>) => (
  <SelectionPopup
    close={log('close')}
    onBeforeSelect={log('before')}
    onSearch={onSearch}
    onSelect={onSelect}
    tableSettings={{
      columns: [{ name: 'name', label: 'Name', isSortable: true }],
      rowKey: 'id',
      highlightColumns: ['name'],
    }}
    {...props}
  />
);
const button = (name: string) => page.getByRole('button', { name, exact: true });
const row = (name: string) => page.getByText(name, { exact: true });

test('a click chooses a row, and a click on the chosen one too', async () => {
  await render(<Popup selectedRowsData={[{ id: 2, name: 'Old name' }]} />);
  await userEvent.click(row('Row 2'));
  expect(onSelect.mock.calls).toEqual([[[2], [{ id: 2, name: 'Old name' }]]]);
  expect(calls).toEqual(['before', 'close', 'select']);
  await userEvent.click(row('Row 4'));
  expect(onSelect).toHaveBeenLastCalledWith([4], [ROWS[4]]);
  await expect.element(button('Apply')).not.toBeInTheDocument();
});

test('selected rows of other pages stay, with the record they had', async () => {
  const onSelectionChange = vi.fn();
  const earlier = { id: 44, name: 'As it was' };
  await render(
    <Popup isMultiSelection selectedRowsData={[earlier]} onSelectionChange={onSelectionChange} />,
  );
  await userEvent.click(page.getByRole('checkbox').nth(1));
  await userEvent.click(page.getByRole('button', { name: 'Next' }));
  await expect.element(row('Row 20')).toBeInTheDocument();
  await userEvent.click(page.getByRole('checkbox').nth(1));
  const all = [
    [44, 0, 20],
    [earlier, ROWS[0], ROWS[20]],
  ];
  expect(onSelectionChange.mock.lastCall).toEqual(all);
  await userEvent.click(button('Apply'));
  expect(onSelect.mock.calls).toEqual([all]);
});

test('a sort, a search and a filter lead to the first page', async () => {
  const selector = {
    name: 'kind',
    component: ({ onChange }: { onChange: (value: unknown) => void }) => (
      <button type="button" onClick={() => onChange('x')}>
        Kind
      </button>
    ),
  };
  const ref = createRef<SelectionPopupMethods>();
  await render(<Popup ref={ref} selector={selector} rowsOnPage={10} defaultSearch="Row" />);
  await userEvent.click(page.getByRole('button', { name: 'Next' }));
  await userEvent.click(button('Kind'));
  await userEvent.click(button('Sort'));
  await vi.waitFor(() => expect(onSearch).toHaveBeenCalledTimes(4));
  await expect.element(button('Sort')).toHaveFocus();
  ref.current?.handleSearch('');
  const pages = (pageNumber: number) => ({ pagination: { pageNumber, rowsOnPage: 10 } });
  expect(onSearch.mock.calls.map(([request]) => request)).toMatchObject([
    { q: 'Row', ...pages(1) },
    { q: 'Row', ...pages(2) },
    { kind: 'x', ...pages(1) },
    { kind: 'x', sorting: [{ name: 'name' }], ...pages(1) },
    { q: '', kind: 'x', ...pages(1) },
  ]);
});

test('a table to read has no boxes, and says what its owner wants when it is empty', async () => {
  const tableSettings = {
    columns: [{ name: 'name' }],
    rowKey: 'id',
    highlightColumns: [],
    noDataMessage: 'Nothing was sent yet.',
  };
  const screen = await render(<Popup isMultiSelection isSelectable={false} />);
  await expect.element(row('Row 1')).toBeInTheDocument();
  expect(page.getByRole('checkbox').elements()).toEqual([]);
  await screen.unmount();
  onSearch.mockResolvedValueOnce({ data: null as never, pagination: { totalRows: null } });
  await render(<Popup tableSettings={tableSettings} />);
  await expect.element(page.getByText('Nothing was sent yet.')).toBeVisible();
});

test('a failed search says why, and can be tried again', async () => {
  onSearch.mockRejectedValueOnce({ errors: [{ message: 'The list is being built.' }] });
  await render(<Popup isMultiSelection selectedRowsData={[{ id: 1 }]} />);
  await expect.element(page.getByRole('alert')).toHaveTextContent('The list is being built.');
  await userEvent.click(button('Try again'));
  await expect.element(row('Row 1')).toBeInTheDocument();
  await expect.element(button('Apply')).toBeEnabled();
});

test('more than the limit can be ticked, but not applied', async () => {
  const limitSelectionConfig = {
    max: 2,
    limitInfoMessage: '{available} of {max} left',
    limitExceededMessage: 'Only {max}',
  };
  await render(
    <Popup
      isMultiSelection
      limitSelectionConfig={limitSelectionConfig}
      selectedRowsData={ROWS.slice(0, 2)}
    />,
  );
  await expect.element(page.getByText('0 of 2 left')).toBeInTheDocument();
  await userEvent.click(page.getByRole('checkbox').nth(3));
  await expect.element(page.getByText('Only 2')).toBeInTheDocument();
  await expect.element(button('Apply')).toBeDisabled();
  await userEvent.click(page.getByRole('checkbox').nth(1));
  await expect.element(button('Apply')).toBeEnabled();
});

test.each([
  [1000, 1, true],
  [1000, 2, false],
  [500, 1, false],
])('at %i px, %i further buttons stand beside the others: %s', async (width, count, isInline) => {
  await page.viewport(width, 800);
  const onClick = vi.fn();
  const customButtonsConfig = Array.from({ length: count }, (_, id) => ({
    id,
    label: `Custom ${id}`,
    primary: false,
    onClick,
  }));
  await render(
    <Popup
      isMultiSelection
      customButtonsConfig={customButtonsConfig}
      selectedRowsData={ROWS.slice(0, 1)}
    />,
  );
  if (!isInline) await userEvent.click(button('More actions'));
  await userEvent.click(page.getByText('Custom 0'));
  expect(onClick.mock.calls).toEqual([[[0], [ROWS[0]]]]);
  expect(calls).toEqual([]);
  await page.viewport(1280, 800);
});
