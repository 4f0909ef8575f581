import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { ReportColumn } from '../../../model/reportRecords';
import { ColumnActionsList } from './ColumnActionsList';

beforeEach(() => {
  const toggles = ['', '_R102', '_R104', '_R105'].map((end) => `REPORTS_UI_MODERNIZATION${end}`);
  User.set({ company: { ...User.company, toggles } });
});

const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  ...{ name, label: name, data_type: 'STRING', server_data_type: 'string' },
  ...{ isFixed: false, isVisible: true, hideable: true, ...more },
});
const pinned = { freeze: { side: 'LEFT', order: 1 } } as const;

async function open(shown: ReportColumn, props: object = {}) {
  const handlers = {
    onHide: vi.fn(async () => {}),
    onGroupBy: vi.fn(async () => {}),
    onToggleFreeze: vi.fn(async () => {}),
    onAddFrozenColumnsLimitMessage: vi.fn(),
    onAnnounce: vi.fn(),
    onColumnChangeFailure: vi.fn(),
    moveColumn: vi.fn(),
  };
  await render(<ColumnActionsList column={shown} {...handlers} {...props} />);
  await page.getByRole('button', { name: `Actions for ${shown.label}` }).click();
  return handlers;
}
const choose = (text: string) => page.getByText(text, { exact: true }).click();

test('a part of a column that repeats is removed as a whole', async () => {
  const { onHide } = await open(column('Hours_1', { parentName: 'Hours', index: 1 }));
  await choose('Remove');
  expect(onHide).toHaveBeenCalledExactlyOnceWith('Hours');
});

test('a custom column can be deleted, but not pinned', async () => {
  await open(column('CustomColumn0'));
  await expect.element(page.getByText('Delete custom column')).toBeVisible();
  await expect.element(page.getByText('Pin', { exact: true })).not.toBeInTheDocument();
});

test('once enough columns are pinned, another is refused with a message, but one can be unpinned', async () => {
  const first = await open(column('Name'), { isFreezeLimitReached: true });
  await choose('Pin');
  expect(first.onAddFrozenColumnsLimitMessage).toHaveBeenCalledOnce();
  expect(first.onToggleFreeze).not.toHaveBeenCalled();

  const team = column('Team', { format: { ...pinned, label: 'Crew' }, label: 'Crew' });
  const visibleColumns = [team, column('Name', { format: pinned }), column('Job')];
  const second = await open(team, { isFreezeLimitReached: true, visibleColumns, hasGroups: true });
  await choose('Unpin');
  expect(second.onToggleFreeze).toHaveBeenCalledExactlyOnceWith(team);
  await vi.waitFor(() =>
    expect(second.onAnnounce).toHaveBeenCalledWith('Crew is unpinned and now column 3.'),
  );
});

test('a column moves where it can, and not when it is alone', async () => {
  const name = column('Name');
  const moves = {
    isColumnSelectable: () => true,
    canMoveColumn: (_: string, direction: string) => direction === 'forward',
  };
  const { moveColumn } = await open(name, { ...moves, visibleColumns: [name, column('Job')] });
  await expect.element(page.getByRole('menuitem', { name: 'Move column backward' })).toBeDisabled();
  await choose('Move forward');
  expect(moveColumn).toHaveBeenCalledExactlyOnceWith('Name', 'forward');
  await open(column('Alone'), { ...moves, visibleColumns: [name] });
  await expect.element(page.getByText('Move forward')).not.toBeInTheDocument();
});
