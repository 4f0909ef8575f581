/*
 * Checks the agent's table from what the user sees to what is sent back. The first three tests
 * render `AiAgentTable`, act as the user and pass the state captured in `handed` to
 * `enrichPayload`. The others call the payload, column and id functions directly. `handed.state`
 * has to be read after the user's actions, as it holds what the table handed over last.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { TypedReply } from '../../../../../../services/aiAgents/aiAgentRecords';
import { fakeReply } from '../fakeReply';
import { AiAgentTable } from './AiAgentTable';
import { getNextAgentTableRowId, readAgentTable } from './agentTable';
import { buildAgentTableColumns } from './buildAgentTableColumns';
import { enrichAdvanceTablePayload as enrichPayload } from './enrichAdvanceTablePayload';

const COLUMNS = [
  { field_name: 'name', column_title: 'Name', type: 'textInput', isSortable: true, isFrozen: true },
  { field_name: 'hours', column_title: 'Hours', type: 'number' },
];
/**
 * Only the first row brings an id, and it isn't a number. The payload in the first test shows that
 * rows are numbered by their position instead.
 */
const ROWS = [
  { id: 'own', name: 'Cem', hours: 1 },
  { name: 'Ana', hours: 2 },
  { name: 'Bo', hours: 3 },
];
const buildTable = (config: object, rows: object[] = ROWS) => ({
  type: 'advanceTable',
  response: { columns: COLUMNS, rows, config },
});
const CHANGEABLE = { permissions: { canAddRow: true, canDeleteRow: true } };

const names = () => page.getByRole('textbox', { name: 'Name' });
/**
 * Reads the fields in document order, so the result also shows how the rows are sorted.
 */
const listNames = () =>
  names()
    .elements()
    .map((field) => (field as HTMLInputElement).value);

// Follows one table through its whole life: edited, handed over, mounted again from its state and
// finally shown as accepted.
test('the agent gets what was changed, added and deleted, and the user finds it again', async () => {
  const { props, handed } = fakeReply(buildTable(CHANGEABLE));
  const { unmount } = await render(<AiAgentTable {...props} />);
  await names().nth(0).fill('Çem');
  // The third button belongs to Bo, whose row had the number 3.
  await page.getByRole('button', { name: 'Delete' }).nth(2).click();
  await page.getByRole('button', { name: 'Add' }).click();
  // The new row has the focus.
  await userEvent.keyboard('Dan');
  await page.getByRole('button', { name: 'Sort' }).click();
  expect(listNames()).toEqual(['Ana', 'Çem', 'Dan']);

  const { payload, newMessageText } = enrichPayload(handed.state);
  // `toMatchObject` ignores fields that aren't listed but compares the lengths of arrays. So
  // `response.rows` must have exactly four entries, with the deleted Bo last, and `_allRows` only
  // the three that are left.
  expect(payload).toMatchObject({
    type: 'advanceTable',
    response: {
      rows: [
        { name: 'Ana', hours: 2 },
        { name: 'Çem', hours: 1 },
        { name: 'Dan' },
        { name: 'Bo', hours: 3, isMarkedForDeletion: true },
      ],
    },
    // The id of the deleted row isn't used again.
    _allRows: [{ id: 2 }, { id: 1 }, { id: 4 }],
  });
  await unmount();

  // Mounts the table again, as when the user returns to the chat.
  const again = await render(<AiAgentTable {...props} displayState={handed.state} />);
  expect(listNames()).toEqual(['Ana', 'Çem', 'Dan']);
  await again.unmount();

  // The payload comes back as the accepted data. Its `response.rows` still contains Bo, so Bo
  // stays hidden only because the table takes its rows from `_allRows`.
  const answered = fakeReply(newMessageText as TypedReply, {
    inputData: { action: 'ACCEPT', data: payload },
  });
  await render(<AiAgentTable {...answered.props} isReadOnly />);
  await expect.element(page.getByText('Çem')).toBeVisible();
  expect(page.getByText('Bo', { exact: true }).elements()).toEqual([]);
  expect(page.getByRole('button', { name: /Delete|Add/ }).elements()).toEqual([]);
});

test('a choice in a row can be taken back', async () => {
  const column = {
    field_name: 'team',
    column_title: 'Team',
    type: 'select',
    options: ['Day', 'Night'],
  };
  const rows = [{ team: 'Day' }, { team: 'Night' }];
  const response = { columns: [column], rows, config: {} };
  const { props, handed } = fakeReply({ type: 'advanceTable', response });
  await render(<AiAgentTable {...props} />);
  // The empty choice isn't among the column's options; the select field adds it because of
  // `allowEmpty`.
  await page.getByRole('combobox', { name: 'Team' }).last().selectOptions('');
  expect(enrichPayload(handed.state).payload).toMatchObject({
    response: { rows: [{ team: 'Day' }, { team: '' }] },
  });
});

test('only selected rows are sent, of a rejected table none is', async () => {
  const text = buildTable(
    { selection: { isMultiSelect: true } },
    ROWS.map((row, index) => ({ ...row, isSelected: index === 0 })),
  );
  const { props, handed } = fakeReply(text);
  const view = await render(<AiAgentTable {...props} />);
  // The header's checkbox is the first match, so index 1 is Cem and index 3 is Bo. The clicks
  // select Bo and clear Cem, who was selected by the agent.
  const boxes = page.getByRole('row').getByRole('checkbox');
  await boxes.nth(3).click();
  await boxes.nth(1).click();
  expect(enrichPayload(handed.state).payload).toMatchObject({
    response: { rows: [{ name: 'Bo', isSelected: true }] },
    _allRows: [{ isSelected: false }, {}, { isSelected: true }],
  });
  // Read-only without an accepted answer means rejected, so the selection must be gone.
  await view.rerender(<AiAgentTable {...props} isReadOnly />);
  for (const box of boxes.elements()) {
    expect(box).not.toBeChecked();
    expect(box).toBeDisabled();
  }
});

test('a table that nobody has handed over is not sent', () => {
  expect(() => enrichPayload({})).toThrow();
});

test('columns follow the agent as far as the user may', () => {
  const { columns, config } = readAgentTable(buildTable(CHANGEABLE).response);
  const build = (options: object) =>
    buildAgentTableColumns({ columns, config, onRowDelete: () => {}, ...options });
  // The delete column comes first and has no frozen setting. The name column asks to be frozen,
  // but that counts only in full page mode.
  expect(build({}).map(({ key, isFrozen }) => [key, isFrozen])).toEqual([
    ['rowDelete', undefined],
    ['name', false],
    ['hours', false],
  ]);
  // The delete handler is still passed, yet a read-only table has no delete column, so the name
  // comes first.
  const [name, hours] = build({ isReadOnly: true, isFullPageModeOn: true });
  expect(name).toMatchObject({ key: 'name', isFrozen: true });
  expect(hours?.key).toBe('hours');
});

// The text '7' counts as a number, so the next id is 8. With no rows, or no id that is a number,
// counting starts at 1.
test.each([
  [[], 1],
  [[{ id: 1 }, { id: 2 }, { id: '7' }], 8],
  [[{ id: 'one' }, {}], 1],
])('the row after %j has the id %i', (rows, id) => {
  expect(getNextAgentTableRowId(rows)).toBe(id);
});
