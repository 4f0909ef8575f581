/*
 * Checks how a list of input rows behaves when rows are changed, added, deleted and cleared.
 * `List` plays the parent component: it records each reported list in `onChange` and passes it
 * back as the new rows, so a test sees both the report and the result on the page. The spy is
 * shared by the tests, and its calls are cleared after each one.
 */
import { Config } from '@tovu/runtime';
import { type ComponentProps, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DatePickerUnified } from '../dates/DatePickerUnified';
import { InputGroupsList } from './InputGroupsList';
import type { InputGroupRow } from './inputGroupRows';
import { TextInput } from './TextInput';

const onChange = vi.fn();
// Fixes the date format, on which the expected text "03/15/____" depends.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
afterEach(() => void vi.clearAllMocks());

const configItems = [
  { Component: TextInput, name: 'type', componentProps: { label: 'Licence' } },
  { Component: DatePickerUnified, name: 'date', componentProps: { label: 'Until' } },
];
/**
 * The rows have no `rowKey`, so these tests rely on the keys that the list itself gives to its
 * rows.
 */
const ROWS = ['Forklift', 'Crane', 'First aid'].map((type) => ({ values: { type } }));

function List({
  rows: first,
  ...props
}: Partial<ComponentProps<typeof InputGroupsList>> & { rows: readonly InputGroupRow[] }) {
  const [rows, setRows] = useState(first);
  const change = (next: readonly InputGroupRow[]) => {
    onChange(next);
    setRows(next);
  };
  return <InputGroupsList {...props} configItems={configItems} rows={rows} onChange={change} />;
}

const listTypes = () =>
  (page.getByLabelText('Licence').elements() as HTMLInputElement[]).map(({ value }) => value);
const getButtons = (name: string) => page.getByRole('button', { name, exact: true });

test('what is half-typed stays in its row when the one before goes', async () => {
  const { container } = await render(<List rows={ROWS} />);
  // Three rows with two inputs each show two labels, since only the first row has visible ones.
  // The other inputs can still be found by their label text.
  expect(container.querySelectorAll('label')).toHaveLength(2);
  await userEvent.click(page.getByLabelText('Until').nth(1));
  await userEvent.keyboard('0315');
  await getButtons('Delete').first().click();
  expect(listTypes()).toEqual(['Crane', 'First aid']);
  const dates = page.getByLabelText('Until');
  // The half-typed date was in the second row, which is now the first. Keys taken from the index
  // would have left the text in the wrong row.
  await expect.element(dates.first()).toHaveValue('03/15/____');
  await expect.element(dates.last()).toHaveValue('');
  expect(container.querySelectorAll('label')).toHaveLength(2);
  // The clicked button had index 0 and is gone, so the focus goes to the button that now has this
  // index.
  await expect.element(getButtons('Delete').first()).toHaveFocus();
});

test('a change reports a list in which only its row is new', async () => {
  await render(<List rows={ROWS} errors={{ '1_date': true }} />);
  await userEvent.type(page.getByLabelText('Licence').nth(1), 's');
  const [rows] = onChange.mock.lastCall ?? [];
  expect(rows).toEqual([ROWS[0], { values: { type: 'Cranes' } }, ROWS[2]]);
  // `toEqual` would accept copies, too. The same objects are required, so that memoized rows can
  // skip rendering.
  expect([rows[0] === ROWS[0], rows[2] === ROWS[2]]).toEqual([true, true]);
  const dates = page.getByLabelText('Until').elements() as HTMLInputElement[];
  expect(dates.map((date) => date.ariaInvalid)).toEqual(['false', 'true', 'false']);
});

test('rows are added up to a limit, and the last one is emptied', async () => {
  await render(<List rows={ROWS.slice(0, 1)} maxRows={2} />);
  await userEvent.click(page.getByLabelText('Until'));
  // Leaves an unfinished date in the first row, which clearing must remove later on.
  await userEvent.keyboard('03');
  await getButtons('Add').click();
  expect(listTypes()).toEqual(['Forklift', '']);
  // The second row reaches the limit of 2, so the button is not rendered at all.
  expect(getButtons('Add').elements()).toEqual([]);
  await expect.element(page.getByLabelText('Licence').last()).toHaveFocus();
  await getButtons('Delete').last().click();
  // Clicks the row's own "Clear" button, which follows that of the date input.
  await getButtons('Clear').last().click();
  expect(onChange).toHaveBeenLastCalledWith([{ values: {} }]);
  await expect.element(page.getByLabelText('Until')).toHaveValue('');
});

test('the last row can go, too', async () => {
  await render(<List rows={ROWS.slice(0, 1)} isRemoveLastRowOnClear />);
  await getButtons('Clear').click();
  expect(onChange).toHaveBeenLastCalledWith([]);
  // With no rows left, the button for adding is the only one in the list, and takes index 0 from
  // the cleared row.
  await expect.element(getButtons('Add')).toHaveFocus();
});
