/*
 * Checks, in a browser, two wrappers around the table: one that marks search matches and one that
 * adds buttons for moving rows. The tests on matches and on moving share `COLUMNS` and `ROWS`,
 * whose values decide the expected marks and row texts, so a change to either list affects both.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Table } from './Table';
import { withRowsReordering } from './withRowsReordering';
import { TableWithSearchHighlighting } from './withSearchHighlighting';

/**
 * No row has a `code`, so the `a` in that column comes from `cellRender` alone. It is part of the
 * row texts expected below: `Beaa21` is `Bea`, `a` and `21`.
 */
const COLUMNS = [
  { name: 'name', label: 'Name' },
  { name: 'code', label: 'Code', cellRender: () => <b>a</b> },
  { name: 'size', label: 'Size' },
];
const ROWS = [
  { id: 1, name: 'Ada (a)', size: 12 },
  { id: 2, name: 'Bea', size: 21 },
  { id: 3, name: 'Cid', size: 3 },
];

test('what was searched for is marked in the named columns, as it was typed', async () => {
  const props = { columns: COLUMNS, rowKey: 'id', highlightColumns: ['name', 'code', 'size'] };
  const screen = await render(
    <TableWithSearchHighlighting {...props} data={ROWS} highlightQuery="(a" />,
  );
  const marked = () => [...document.querySelectorAll('.highlight')].map((mark) => mark.textContent);
  // An unescaped `(` would make an invalid regular expression. Just `Ada (a)` contains the query.
  expect(marked()).toEqual(['(a']);
  await screen.rerender(<TableWithSearchHighlighting {...props} data={ROWS} highlightQuery="2" />);
  // `2` occurs in the sizes 12 and 21, but not in 3.
  expect(marked()).toEqual(['2', '2']);
  await screen.rerender(<TableWithSearchHighlighting {...props} data={[]} highlightQuery="x" />);
  await expect.element(page.getByText('Nothing matches your search.')).toBeVisible();
});

test('in a long table, too, the longest of the marked values has its room', async () => {
  const name = 'Wolfeschlegelsteinhausenbergerdorff';
  // Just row 100 of 120 has the long name, so a width taken from the first rows would be too
  // narrow.
  const rows = Array.from({ length: 120 }, (_, id) => ({ id, name: id === 100 ? name : 'Ada' }));
  const columns = [{ name: 'name', isWidthByContent: true }, { name: 'size' }];
  const props = { columns, data: rows, rowKey: 'id', highlightColumns: ['name'] };
  await render(<TableWithSearchHighlighting {...props} />);
  const cell = page.getByRole('cell', { name }).element();
  expect(cell.scrollWidth).toBe(cell.clientWidth);
});

test('rows change places, and two quick presses count both', async () => {
  const Reordered = withRowsReordering()(Table);
  const onOrderChange = vi.fn();
  const configureRowButtons = ({ rowData }: { rowData: object }) => ({
    isUpButtonDisabled: rowData === ROWS[1],
  });
  await render(
    <Reordered
      columns={COLUMNS}
      data={ROWS}
      rowKey="id"
      onOrderChange={onOrderChange}
      configureRowButtons={configureRowButtons}
    />,
  );
  const buttons = (name: string) =>
    page.getByRole('button', { name }).elements() as HTMLButtonElement[];
  // Ada is first and Bea is barred by `configureRowButtons`, so just Cid can move up.
  expect(buttons('Move up').map(({ disabled }) => disabled)).toEqual([true, true, false]);
  expect(buttons('Move down').map(({ disabled }) => disabled)).toEqual([false, false, true]);
  const [first] = buttons('Move down');
  // Nothing is awaited between the clicks, so the second has to build on the order left by the
  // first: record 1 passes 2, then 3.
  first?.click();
  first?.click();
  expect(onOrderChange.mock.calls).toEqual([
    [{ data: [2, 1, 3], swapped: [2, 1] }],
    [{ data: [2, 3, 1], swapped: [3, 1] }],
  ]);
  await vi.waitFor(() =>
    expect(
      page
        .getByRole('row')
        .elements()
        .map((row) => row.textContent),
    ).toEqual(['OrderNameCodeSize', 'Beaa21', 'Cida3', 'Ada (a)a12']),
  );
});
