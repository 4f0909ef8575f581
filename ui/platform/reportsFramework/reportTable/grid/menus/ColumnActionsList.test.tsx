/*
 * Browser tests that render the column menu with a real grid plan and mocked actions, open it
 * through its button, and check which entries appear and what they call. A test builds columns
 * with column() and hands them to open(), which puts them into a report state. It can then click
 * entries by their visible text with choose().
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { INITIAL_REPORT_STATE, type ReportState } from '../../../model/ReportState';
import type { ReportColumn } from '../../../model/reportRecords';
import type { ColumnMoves } from '../../dragging/useColumnMoves';
import { ReportOfState } from '../../ReportOfState.example';
import { useGridPlan } from '../useGridPlan';
import { ColumnActionsList } from './ColumnActionsList';

beforeEach(() => {
  // Replaces the whole toggle list of the company but keeps its other fields, so each test starts
  // with the same toggles.
  const toggles = ['', '_R102', '_R104', '_R105'].map((end) => `REPORTS_UI_MODERNIZATION${end}`);
  User.set({ company: { ...User.company, toggles } });
});

const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  hideable: true,
  ...more,
});
const pinned = { freeze: { side: 'LEFT', order: 1 } } as const;

interface MenuProps {
  column: ReportColumn;
  moves?: ColumnMoves;
}

/**
 * A component of its own, since useGridPlan is a hook and has to run below ReportOfState.
 */
const Menu = (props: MenuProps) => <ColumnActionsList {...props} plan={useGridPlan()} />;

/**
 * Opens the menu of the given column. The fields in `more` are spread last, so a test that passes
 * columns replaces the default of a report with this column alone.
 */
async function open(
  column: ReportColumn,
  { moves, ...more }: Partial<ReportState> & Pick<MenuProps, 'moves'> = {},
) {
  // The first two return promises, as the menu awaits their results or chains a catch to them.
  const actions = {
    onHideColumn: vi.fn(async () => {}),
    onToggleFreezeColumn: vi.fn(async () => {}),
    onAddFrozenColumnsLimitMessage: vi.fn(),
  };
  const onColumnOperationAnnounce = vi.fn();
  await render(
    <ReportOfState
      state={{ ...INITIAL_REPORT_STATE, columns: [column], ...more }}
      getActions={() => actions}
      frame={{ onColumnOperationAnnounce }}
    >
      <Menu column={column} moves={moves} />
    </ReportOfState>,
  );
  await page.getByRole('button', { name: `Actions for ${column.label}` }).click();
  return { ...actions, onColumnOperationAnnounce };
}
const choose = (text: string) => page.getByText(text, { exact: true }).click();

test('a part of a column that repeats is removed as a whole', async () => {
  // Since index is set, the menu passes the parent's name, Hours, instead of Hours_1.
  const { onHideColumn } = await open(column('Hours_1', { parentName: 'Hours', index: 1 }));
  await choose('Remove');
  expect(onHideColumn).toHaveBeenCalledExactlyOnceWith('Hours');
});

test('a custom column can be deleted, but not pinned', async () => {
  await open(column('CustomColumn0'));
  await expect.element(page.getByText('Delete custom column')).toBeVisible();
  await expect.element(page.getByText('Pin', { exact: true })).not.toBeInTheDocument();
});

test('once enough columns are pinned, another is refused with a message, but one can be unpinned', async () => {
  // A limit of 0 counts as reached before a single column is pinned.
  const first = await open(column('Name'), { frozenColumnsLimit: 0 });
  await choose('Pin');
  expect(first.onAddFrozenColumnsLimitMessage).toHaveBeenCalledOnce();
  expect(first.onToggleFreezeColumn).not.toHaveBeenCalled();

  const team = column('Team', { format: { ...pinned, label: 'Crew' }, label: 'Crew' });
  // Name is the one other pinned column, so the place is 1 + 1, plus 1 for the groups' column,
  // which gives 3.
  const second = await open(team, {
    columns: [team, column('Name', { format: pinned }), column('Job'), column('Place')],
    groups: [{ level: 0, name: 'Place', field_names: ['Place'] }],
    frozenColumnsLimit: 2,
  });
  await choose('Unpin');
  expect(second.onToggleFreezeColumn).toHaveBeenCalledExactlyOnceWith(team);
  // The announcement follows an awaited action, so it may come after the click has resolved.
  await vi.waitFor(() =>
    expect(second.onColumnOperationAnnounce).toHaveBeenCalledWith(
      'Crew is unpinned and now column 3.',
    ),
  );
});

test('a column moves where it can, and not when it is alone', async () => {
  const name = column('Name');
  const moves = {
    isColumnSelectable: () => true,
    canMoveColumn: (_: string, direction: string) => direction === 'forward',
    moveColumn: vi.fn(),
    onColumnSelect: vi.fn(),
    startDrag: vi.fn(),
  };
  await open(name, { moves, columns: [name, column('Job')] });
  await expect.element(page.getByRole('menuitem', { name: 'Move column backward' })).toBeDisabled();
  await choose('Move forward');
  expect(moves.moveColumn).toHaveBeenCalledExactlyOnceWith('Name', 'forward');
  // isColumnSelectable still returns true here, so the entries are gone only because fewer than
  // two columns are visible.
  await open(column('Alone'), { moves });
  await expect.element(page.getByText('Move forward')).not.toBeInTheDocument();
});
