/*
 * Tests the table with pages, from clicks in the browser down to the functions that it builds on.
 * The first tests render the table against a simulated service and save through the state that the
 * table hands out. Those after them drive `RowChanges` directly, mostly with local rows, to check
 * what stays open after edits, deletions and refusals. The last ones check how options, save
 * errors and addresses are read.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../../../../core/http/fakeService';
import { findRestPath } from '../../../../../../services/aiAgents/findRestPath';
import { fakeReply } from '../fakeReply';
import { readAgentTableColumns } from '../table/agentTable';
import { AiAgentPaginatorTable } from './AiAgentPaginatorTable';
import { mapSaveErrors } from './mapSaveErrors';
import { RowChanges } from './RowChanges';
import { listRowOptions, normalizeSelectValues } from './selectOptions';

afterEach(() => vi.restoreAllMocks());

const COLUMNS = [{ field_name: 'end', column_title: 'End', type: 'textInput' }];
const TEXT = {
  type: 'paginatorAdvanceTable',
  response: {
    columns: COLUMNS,
    config: {
      permissions: { canAddRow: true, canDeleteRow: true },
      api: { getRowsEndpoint: '/ui/punches?team=7', saveEndpoint: '/ui/punches' },
    },
  },
};

interface Row {
  id?: number;
  name?: string;
  end?: string;
  created?: string;
  is_marked_for_deletion?: boolean;
}

/** Simulates a service with 25 rows, which accepts only values of `end` with a colon. */
function servePunches() {
  // The ids run from 0 to 24, so on the first page a row's id equals its position.
  const rows = new Map(
    Array.from({ length: 25 }, (_, id): [number, Row] => [id, { id, end: '', created: 'early' }]),
  );
  const saves: Row[][] = [];
  const requests = fakeService(async (request) => {
    const { searchParams } = new URL(request.url);
    if (request.method === 'GET') {
      // Pages count from 1: page 3 with size 10 takes the slice from 20 to 30, which has the last
      // 5 rows.
      const [at, size] = [Number(searchParams.get('page')), Number(searchParams.get('size'))];
      const shown = [...rows.values()].slice((at - 1) * size, at * size);
      return Response.json({ rows: shown, total: rows.size });
    }
    const sent: Row[] = (await request.json()).rows;
    saves.push(sent);
    // Reasons go by id, or by position for new rows: a wrong new row that is second in the request
    // gets the key `rows[1]`.
    const wrong = sent.flatMap(({ id, end, is_marked_for_deletion }, index) =>
      end?.includes(':') || is_marked_for_deletion ? [] : [[id ?? `rows[${index}]`, ['No time']]],
    );
    // A single wrong row refuses the request before anything is stored. `RowChanges` therefore has
    // to send the other rows again.
    if (wrong.length) return Response.json(Object.fromEntries(wrong), { status: 422 });
    // A new row gets the number of rows as its id. That id is free here, since 24 rows with the
    // ids 0 to 23 remain once row 24 is deleted.
    for (const { is_marked_for_deletion, id = rows.size, ...row } of sent) {
      if (is_marked_for_deletion) rows.delete(id);
      else rows.set(id, { id, ...row });
    }
    return Response.json({});
  });
  return { rows, saves, requests };
}

/**
 * Each row has one such field, so `nth` picks a row by its position.
 */
const ends = () => page.getByRole('textbox', { name: 'End' });
/**
 * The cast reaches the `validate` method of the state that the table hands out. It resolves with
 * whether the changes are saved.
 */
const validate = (state: object) => (state as { validate(): Promise<boolean> }).validate();
test('accepting saves the changes of all pages, and a refused row says why', async () => {
  // Refused saves are logged before they are thrown again, which would clutter the test's output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await page.viewport(1280, 800);
  const { rows, saves, requests } = servePunches();
  const { props, handed } = fakeReply(TEXT);
  const view = await render(<AiAgentPaginatorTable {...props} />);
  await ends().nth(1).fill('17:00');
  await ends().nth(2).fill('late');
  expect(requests[0]?.url).toContain('/ta/rest/ui/punches?team=7&page=1&size=10');
  await page.getByRole('button', { name: 'Last page' }).click();
  await expect.poll(() => ends().elements().length).toBe(5);
  // The last page begins with row 20, and its fifth delete button belongs to row 24.
  await ends().nth(0).fill('18:00');
  await page.getByRole('button', { name: 'Delete' }).nth(4).click();
  // Nothing has been saved yet, so from here on the edits exist only in `handed.state`.
  await view.unmount();

  // When the table mounts again, it still has the user's changes.
  await render(<AiAgentPaginatorTable {...props} displayState={handed.state} />);
  await expect.element(ends().nth(2)).toHaveValue('late');
  // This takes two requests. The first has all four changes and is refused because of row 2, the
  // second saves rows 1, 20 and 24. The result is still false, since one change remains open.
  expect(await validate(handed.state)).toBe(false);
  expect([rows.get(1)?.end, rows.get(2)?.end, rows.get(20)?.end, rows.has(24)]).toEqual([
    '17:00',
    '',
    '18:00',
    false,
  ]);
  // The time of creation isn't sent back, though the service delivered it with the row.
  expect(saves[0]?.[0]).toEqual({ id: 1, end: '17:00' });
  await expect.element(page.getByText('Not saved: late: No time')).toBeVisible();

  // The row that the service has refused comes first on every page.
  await page.getByRole('button', { name: 'Last page' }).click();
  // Only the rows 20 to 23 are left on this page. The refused row 2 in front of them makes five.
  await expect.poll(() => ends().elements().length).toBe(5);
  await expect.element(ends().nth(0)).toHaveValue('late');
  await ends().nth(0).fill('19:00');
  await page.getByRole('button', { name: 'Add' }).click();
  // The added row follows the five others, so its position is 5.
  await ends().nth(5).fill('20:00');
  expect(await validate(handed.state)).toBe(true);
  // Row 2 still carries the reasons of its refusal, so only some of its fields are compared. The
  // new row goes without its client-side id.
  expect(saves.at(-1)).toEqual([
    expect.objectContaining({ id: 2, end: '19:00' }),
    { end: '20:00' },
  ]);
  // Saved changes aren't sent again.
  expect(await validate(handed.state)).toBe(true);
  // The three requests are the refused one, the one with the remaining rows, and the one just
  // checked. With nothing open, `validate` sends none.
  expect(saves).toHaveLength(3);
});

test('a service that is out of reach loses nothing', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isDown = true;
  fakeService(() =>
    isDown
      ? new Response('', { status: 503 })
      : Response.json({ rows: [{ id: 1, end: '' }], total: 1 }),
  );
  const { props, handed } = fakeReply(TEXT);
  await render(<AiAgentPaginatorTable {...props} />);
  await expect.element(page.getByRole('alert')).toBeVisible();
  isDown = false;
  await page.getByRole('button', { name: 'Try again' }).click();
  await ends().fill('17:00');
  // An empty answer with status 503 names no row, so the save fails as a whole and the edit stays
  // open.
  isDown = true;
  expect(await validate(handed.state)).toBe(false);
  await expect.element(ends()).toHaveValue('17:00');
  await expect.element(page.getByText('Unsaved rows: 1')).toBeVisible();
});

test('a reply without content says so', async () => {
  // The table answers before it requests any rows, so this test needs no simulated service.
  await render(<AiAgentPaginatorTable {...fakeReply({ type: 'paginatorAdvanceTable' }).props} />);
  await expect.element(page.getByText('No data available')).toBeVisible();
});

test('who takes a change back has nothing left to save', () => {
  const changes = new RowChanges(readAgentTableColumns(COLUMNS), [{ id: 1 }, { id: 2 }]);
  const [row] = changes.getStored();
  // The errors belong to no column, so they don't count when the row is later compared with its
  // stored form.
  changes.update([{ ...row, end: 'late', configuration_errors: ['No time'] }]);
  changes.select([{ itemId: 2 }]);
  expect(changes.getOpen()).toHaveLength(2);
  // Row 2 now has `isSelected: false`, while its stored form lacks the field. Both compare as
  // null, so the row is no longer open. The same goes for the emptied `end` of row 1 in the next
  // line.
  changes.select([]);
  changes.update([{ ...changes.getOpen()[0], end: '' }]);
  expect(changes.getOpen()).toEqual([]);
});

test('a row that was changed and then deleted is only deleted', () => {
  const changes = new RowChanges(readAgentTableColumns(COLUMNS), [{ id: 1 }, { id: 2 }]);
  const [first, second] = changes.getStored();
  changes.update([
    { ...first, end: '17:00' },
    { ...second, end: '18:00' },
  ]);
  // The row moves from the edited to the deleted ones, so it is sent once. Deleted rows are listed
  // last, which puts row 2 first.
  changes.delete({ ...first, end: '17:00' });
  expect(changes.getOpen()).toEqual([
    expect.objectContaining({ id: 2, end: '18:00' }),
    expect.objectContaining({ id: 1, is_marked_for_deletion: true }),
  ]);
});

test('each refused row keeps its own reason, and what comes during the save is not lost', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const saves: Row[][] = [];
  fakeService(async (request) => {
    const { rows }: { rows: Row[] } = await request.json();
    saves.push(rows);
    const wrong = rows.flatMap(({ id, end, is_marked_for_deletion }, index) => {
      // A reason is a plain text here, not a list. `mapSaveErrors` wraps it into one.
      const reason = is_marked_for_deletion ? 'Approved' : end?.includes(':') ? '' : `No ${end}`;
      return reason ? [[id ?? `rows[${index}]`, reason]] : [];
    });
    return Response.json(Object.fromEntries(wrong), { status: wrong.length ? 422 : 200 });
  });
  const columns = readAgentTableColumns([{ field_name: 'name' }, { field_name: 'end' }]);
  const names = ['Ada', 'Bo', 'Cy'];
  const changes = new RowChanges(
    columns,
    names.map((name, id) => ({ id, name })),
  );
  for (let count = 0; count < 3; count++) changes.add();
  const [ada, bo, cy, dan, blank, eve] = changes.show(changes.getStored());
  if (!cy || !blank) throw new Error('There are six rows.');
  // A new row that is deleted before a save just disappears, so the positions of the others close
  // up: the request has Ada, Bo, Dan, Eve and Cy, and Eve's reason comes as `rows[3]`.
  changes.delete(blank);
  changes.update([
    { ...ada, end: 'late' },
    { ...bo, end: 'soon' },
    { ...dan, name: 'Dan', end: '17:00' },
    { ...eve, name: 'Eve', end: 'never' },
  ]);
  changes.delete({ ...cy, end: '18:00' });
  const saving = changes.save('/ui/punches');
  // The save took its list of rows before this call. The new row is in neither request, and must
  // still be open afterwards.
  changes.add();
  expect(await saving).toBe(false);
  expect(changes.listRefusals()).toEqual([
    'Ada: No late',
    'Bo: No soon',
    'Cy: Approved',
    'Eve: No never',
  ]);
  // Dan is the only row without a reason against it, so the second request has nothing else.
  expect(saves[1]).toEqual([{ name: 'Dan', end: '17:00' }]);
  // This also changes "Cy", whose deletion the service refused, and the row added during the save.
  changes.update(changes.getOpen().map((row) => ({ ...row, end: '19:00' })));
  expect(await changes.save('/ui/punches')).toBe(true);
  const sent = saves[2]?.map((row) => [row.id, row.name, row.end, row.is_marked_for_deletion]);
  // Cy is sent as an ordinary change, since a refused deletion loses its mark. Dan is missing
  // because he is already saved.
  expect(sent).toEqual([
    [0, 'Ada', '19:00', undefined],
    [1, 'Bo', '19:00', undefined],
    [2, 'Cy', '19:00', undefined],
    [undefined, 'Eve', '19:00', undefined],
    [undefined, undefined, '19:00', undefined],
  ]);
});

test('edits go wherever a row holds the value', () => {
  const columns = readAgentTableColumns([
    { field_name: 'code', meta: { writeTo: 'pay.code', mirrorTo: ['audit.code'] } },
  ]);
  // The row holds the value only in `pay.code`. It is copied to `code` when the row is stored, as
  // that is the field the column shows.
  const changes = new RowChanges(columns, [{ id: 1, pay: { code: 'A', rate: 2 } }]);
  const [row] = changes.getStored();
  expect(row?.code).toBe('A');
  changes.update([{ ...row, code: 'B' }]);
  // An edit reaches the shown field, the `writeTo` path and each mirror. `audit` is created on the
  // way, and `rate` beside the code survives.
  expect(changes.getOpen()).toEqual([
    { id: 1, code: 'B', pay: { code: 'B', rate: 2 }, audit: { code: 'B' } },
  ]);
  changes.update([{ ...changes.getOpen()[0], code: 'C' }]);
  expect(changes.getOpen()[0]).toMatchObject({ pay: { code: 'C' }, audit: { code: 'C' } });
});

test('the options of a select may stand in its rows', () => {
  const [code, plain] = readAgentTableColumns([
    { field_name: 'code', type: 'select', options: ['X'], meta: { optionsSource: 'all.codes' } },
    { field_name: 'plain', type: 'select', options: ['X'] },
  ]);
  if (!code || !plain) throw new Error('Both are columns.');
  // The trimmed description is the label, with the code in its place if there is none. The entry
  // that has neither yields no option.
  const codes = [{ code: 'R', description: ' Regular ' }, { code: 'O' }, { description: '' }];
  const row = { id: 1, code: 'Regular', all: { codes }, plain_options: [{ name: 'Own', id: 3 }] };
  expect(listRowOptions(code, row)).toEqual([
    { label: 'Regular', value: 'R' },
    { label: 'O', value: 'O' },
  ]);
  // The row's own options replace those of the column, with ids turned into text. A row without
  // options falls back to the column's `X`.
  expect(listRowOptions(plain, row)).toEqual([{ label: 'Own', value: '3' }]);
  expect(listRowOptions(plain, {})).toEqual([{ label: 'X', value: 'X' }]);
  const read = (value: unknown) =>
    normalizeSelectValues([{ ...row, code: value }], [code])[0]?.code;
  // A label is turned into its value, and a value stays as it is. What matches no option is kept
  // too, so unknown values aren't lost.
  expect([read('Regular'), read('R'), read('Gone'), read(null)]).toEqual(['R', 'R', 'Gone', null]);
});

// A single reason becomes a list of one. A body that is an array, a message that isn't JSON and a
// missing error all give no reasons, which `RowChanges` treats as a failure of the whole save.
test.each([
  [
    { response: { 1: 'Late', 2: ['No end', 'No start'] } },
    { 1: ['Late'], 2: ['No end', 'No start'] },
  ],
  [{ responseText: '{"1":"Late"}' }, { 1: ['Late'] }],
  [{ response: ['Late'] }, {}],
  [{ message: 'Not found' }, {}],
  [undefined, {}],
])('the reasons in %j', (failure, reasons) => {
  expect(Object.fromEntries(mapSaveErrors(failure))).toEqual(reasons);
});

// Steps to a parent folder are refused in the path, even encoded or with backslashes, but may
// stand in the query. A full web address isn't refused: with a slash in front, it becomes a path
// of the service.
test.each([
  ['/ui/rows?a=%2F..&b=1', '/ui/rows?a=%2F..&b=1'],
  ['ui/rows', '/ui/rows'],
  ['https://example.com/rows', '/https://example.com/rows'],
  ['/../logout', undefined],
  ['/%2e%2e/logout', undefined],
  ['/ui/..%2f..%2f..%2flogout', undefined],
  ['\\..\\..\\logout', undefined],
  [{}, undefined],
])('the agent may name %s', (address, path) => {
  expect(findRestPath(address)).toBe(path);
});
