/*
 * Drives the sorting, grouping and debug popups in a browser page, and tests chooseLevelColumn
 * directly with a table of cases. showSorting and showGrouping open a popup on the shared columns
 * and return the mock that receives what is applied. The tests then act through buttons, boxes and
 * options found by their accessible names. The order of the columns matters, since the expected
 * option lists and the indexes into columns depend on it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { SidePanelService } from '../../components/popups/SidePanelService';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { fakeService } from '../../core/http/fakeService';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import type { ReportGroup } from '../../services/reports/reportViewRecords';
import { fakeColumn } from '../model/columns/fakeColumn';
import type { ReportColumn, ReportSortItem } from '../model/reportRecords';
import { DebugInfoPopup } from './debug/DebugInfoPopup';
import { DebugSqlQueryPopup } from './debug/DebugSqlQueryPopup';
import { GroupSettingsPopupContainer } from './grouping/GroupSettingsPopupContainer';
import { chooseLevelColumn, createLevel } from './grouping/groupLevels';
import { SortPopupContainer } from './sorting/SortPopupContainer';

setUpPopupPage();
// Undoes the spies on leaveDialogs and console, which would otherwise answer in later tests as
// well.
afterEach(() => void vi.restoreAllMocks());

const column = (name: string, more?: Partial<ReportColumn>) =>
  fakeColumn(name, { sortable: true, ...more });
const place = { group_name: 'Place' };
/**
 * Photo can't be sorted, City and Country share the group Place, and Hours repeats: index 0 is
 * labelled Week 1 and index 1 is Week 2.
 */
const columns = [
  column('Name'),
  column('Age'),
  column('Photo', { sortable: false }),
  column('City', place),
  column('Country', place),
  column('Hours', {
    repeatableColumns: [0, 1].map((index) =>
      column(`Hours_${index}`, { parentName: 'Hours', index, label: `Week ${index + 1}` }),
    ),
  }),
];

/**
 * Without exact, a name also matches as part of a longer one, as Level 1 does in Level 10.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const level = (number: number) =>
  page.getByRole('combobox', { name: `Level ${number}`, exact: true });
/**
 * Leaves the list open, so that a test can click one of the options it has just read.
 */
const listOptions = async (number: number) => {
  await button(`List for Level ${number}`).click();
  return page
    .getByRole('option')
    .elements()
    .map(({ textContent }) => textContent);
};
const choose = async (number: number, name: string) => {
  await listOptions(number);
  await page.getByRole('option', { name, exact: true }).click();
};

function showSorting(sorting?: ReportSortItem[]) {
  const onSortChange = vi.fn();
  ViewPopupService.showPopup({
    componentElement: (
      <SortPopupContainer columns={columns} sorting={sorting} onSortChange={onSortChange} />
    ),
  });
  return onSortChange;
}

test('each column sorts one level, and levels without one go', async () => {
  const onSortChange = showSorting([{ name: 'Age', isDescending: true }]);
  await button('Add level').click();
  await expect.element(page.getByRole('dialog', { name: 'Sort by several columns' })).toBeVisible();
  // Age is taken by level 1, Photo isn't sortable, and Hours is offered as its two weeks.
  expect(await listOptions(2)).toEqual(['Name', 'City', 'Country', 'Week 1', 'Week 2']);
  await page.getByRole('option', { name: 'Week 2' }).click();
  // Level 1 still offers its own Age, now at the end, but no longer Week 2, which level 2 holds.
  expect(await listOptions(1)).toEqual(['Name', 'City', 'Country', 'Week 1', 'Age']);
  // A newly selected column is sorted in ascending order.
  await page.getByRole('option', { name: 'City' }).click();
  await button('Add level').click();
  await choose(3, 'Week 1');
  // This fourth level gets no column, so that Apply has an empty level to drop.
  await button('Add level').click();
  await button('Apply').click();
  expect(onSortChange).toHaveBeenCalledOnce();
  // A repeated column is applied as its parent's name with an index, so Week 2 becomes Hours with
  // index 1.
  expect(onSortChange.mock.lastCall?.[0]).toStrictEqual([
    { name: 'City', isDescending: false },
    { name: 'Hours', index: 1, isDescending: false },
    { name: 'Hours', index: 0, isDescending: false },
  ]);
});

test('what is half-typed in one level doesn’t pass to the next', async () => {
  showSorting([{ name: 'Name' }, { name: 'Age' }]);
  await level(1).click();
  // No option is chosen after typing, so level 1 still holds Name when it is deleted.
  await userEvent.keyboard('xyz');
  await button('Delete sorting level 1').click();
  // Age moves up from level 2, and the box must show it instead of the typed text.
  await expect.element(level(1)).toHaveValue('Age');
  await expect.element(button('Add level')).toHaveFocus();
});

test('a cleared sorting applies as none, and is asked about before it is lost', async () => {
  // Answers the question about unsaved changes with cancel, so the popup stays open and Apply can
  // still be pressed.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(({ onCancel }) => {
    onCancel?.();
  });
  const onSortChange = showSorting([{ name: 'Name' }]);
  await button('Clear sorting').click();
  // Clearing leaves one empty level, which can't be deleted.
  await expect.element(button('Delete sorting level 1')).toBeDisabled();
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
  await button('Apply').click();
  expect(onSortChange).toHaveBeenCalledExactlyOnceWith([]);
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('what the report refuses stays to be mended', async () => {
  const onSortChange = showSorting();
  // The popup takes the text it shows from the errors of the rejection, and it keeps the chosen
  // column.
  onSortChange.mockRejectedValue({ errors: [{ message: 'Not by that.' }] });
  await choose(1, 'Age');
  await button('Apply').click();
  await expect.element(page.getByText('Not by that.')).toBeVisible();
  await expect.element(level(1)).toHaveValue('Age');
});

// Each case gives the columns of every level, the index of the changed level, the chosen column
// and the levels expected afterwards. An empty array is a level without a column. Choosing Country
// in a single empty level gives City and Country, because both belong to Place.
test.each([
  ['empty levels become one at the end', [['Name'], [], []], 0, 'Age', [['Age'], []]],
  ['the last level takes the place of the open end', [['Name'], []], 1, 'Age', [['Name'], ['Age']]],
  ['columns of a group stand together', [[]], 0, 'Country', [['City', 'Country']]],
  ['a cleared box keeps its place', [['Name'], ['Age']], 0, '', [[], ['Age']]],
  [
    'another column of a group joins it',
    [['City', 'Country'], []],
    1,
    'Country',
    [['City', 'Country']],
  ],
])('grouping: %s', (_, names, index, chosen, expected) => {
  const levels = chooseLevelColumn(
    names.map((one) => createLevel(one)),
    index,
    chosen,
    columns,
  );
  expect(levels.map((one) => one.names)).toEqual(expected);
});

function showGrouping(groups?: ReportGroup[]) {
  const onReplaceGroups = vi.fn();
  SidePanelService.showSidePanel({
    componentElement: (
      <GroupSettingsPopupContainer
        columns={columns}
        groups={groups}
        onReplaceGroups={onReplaceGroups}
      />
    ),
  });
  return onReplaceGroups;
}

test('a level of several columns applies as the first of them', async () => {
  const onReplaceGroups = showGrouping();
  // Without groups the panel starts with one empty level, which offers neither deletion nor a
  // further level.
  await expect.element(button('Delete level 1')).toBeDisabled();
  await expect.element(button('Add level')).not.toBeInTheDocument();
  await choose(1, 'Country');
  await expect.element(level(1)).toHaveValue('City, Country');
  await button('Add level').click();
  // Level 1 holds both City and Country, so neither is offered here. Unlike sorting, grouping
  // offers Photo, and Hours as one column.
  expect(await listOptions(2)).toEqual(['Name', 'Age', 'Photo', 'Hours']);
  await page.getByRole('option', { name: 'Name' }).click();
  await button('Apply').click();
  // Index 3 is City, which stands for its level although Country was the one chosen, and index 0
  // is Name.
  expect(onReplaceGroups).toHaveBeenCalledExactlyOnceWith([columns[3], columns[0]]);
});

test('a deleted last level ungroups', async () => {
  // A group counts its level from 0, while the label on the page counts from 1.
  const onReplaceGroups = showGrouping([{ level: 0, name: 'Age', field_names: ['Age'] }]);
  await button('Delete level 1').click();
  await expect.element(level(1)).toHaveValue('');
  await button('Apply').click();
  expect(onReplaceGroups).toHaveBeenCalledExactlyOnceWith([]);
});

test('debug data is shown as it comes, and a failure closes its popup', async () => {
  // The service calls answer anew for each request, so assigning another function changes the next
  // response.
  let answer = () => Response.json({ report_id: '42' });
  const requests = fakeService(() => answer());
  ViewPopupService.showPopup({ componentElement: <DebugInfoPopup reportId="A B" /> });
  const info = page.getByRole('dialog', { name: 'Information' });
  // Only the report ID came in the response, so the labels around it follow each other without
  // values.
  await expect.element(info).toHaveTextContent(/DB pool usedReport ID42Report location/);
  await info.getByRole('button', { name: 'Close' }).last().click();

  // The second entry has no sql, and the first must be shown all the same.
  answer = () => Response.json([{ sql: 'SELECT 1' }, {}]);
  const queries = <DebugSqlQueryPopup reportId="A B" settingsId={7} />;
  ViewPopupService.showPopup({ componentElement: queries });
  await expect.element(page.getByText('SELECT 1')).toBeVisible();
  // The first request loaded the debug information, so the queries are the second. The space in
  // the report ID must be encoded in the path.
  expect(requests[1]?.url).toMatch(/\/ui\/reports\/A%20B\/debug\/queries\?.*settingsId=7/);
  ViewPopupService.close();

  // Keeps the expected failure out of the test output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  answer = () => new Response('', { status: 500 });
  const onAfterClose = vi.fn();
  ViewPopupService.showPopup({ componentElement: queries, onAfterClose });
  await vi.waitFor(() => expect(onAfterClose).toHaveBeenCalledOnce());
});
