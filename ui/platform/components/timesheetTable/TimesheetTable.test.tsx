/*
 * Checks the timesheet table in a real browser, mostly by comparing the text of its rows after
 * presses and changes of the window's width. The tests share two days with one entry each and a
 * single column, and vary the grouping to cover days, a flat list and phones. Between them they
 * pin down how day keys are matched, which elements `rowRef` receives and when totals appear.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { TimesheetColumn } from './TimesheetColumn';
import type { MobileDayProps } from './TimesheetSetup';
import { TimesheetTable } from './TimesheetTable';

/**
 * The ids differ from the dates, which serve as keys below, so a mix-up of the two shows.
 */
const DAYS = [
  { id: 1, date: 'Monday', entries: [{ id: 11, job: 'Warehouse' }], canExpandDay: true },
  { id: 2, date: 'Tuesday', entries: [{ id: 21, job: 'Front desk' }], canExpandDay: true },
];
const GROUPING = {
  isEnabled: true,
  groupRowKey: 'date',
  groupDataPropName: 'date',
  subItemsPropName: 'entries',
};
const COLUMNS: TimesheetColumn[] = [
  {
    name: 'job',
    label: 'Job',
    isSortable: true,
    isHeaderOnMobile: true,
    onSortChange: vi.fn(),
    // The expand button is labelled by the element with this id. Without it, the tests couldn't
    // find the button by the name "Monday".
    groupCellRender: ({ data }) => (
      <b id={`day-column-title-id-${data.id}`}>{Reflect.get(data, 'date')}</b>
    ),
    // Counts what the table passes for totals: days if they are enabled, otherwise entries.
    tableTotalsCellRender: ({ data }) => `${data.length} in all`,
  },
];
const base = { columns: COLUMNS, data: DAYS };
/**
 * Reads the page once, without waiting, so a change has to be rendered before the call.
 */
const rows = () =>
  page
    .getByRole('row')
    .elements()
    .map((row) => row.textContent);

// Some tests shrink the window to phone width, which would otherwise carry over to the next test.
afterEach(() => page.viewport(1280, 800));

test('days fold one by one or all at once, by whatever key they have', async () => {
  const onGroupToggle = vi.fn();
  await render(<TimesheetTable {...base} onGroupToggle={onGroupToggle} grouping={GROUPING} />);
  // All days start expanded, as no initial state is passed.
  const all = ['Job', 'Monday', 'Warehouse', 'Tuesday', 'Front desk', '2 in all'];
  expect(rows()).toEqual(all);
  await page.getByRole('button', { name: 'Monday' }).click();
  expect(rows()).not.toContain('Warehouse');
  expect(onGroupToggle).toHaveBeenCalledWith({ groupId: 'Monday', isExpanded: false });
  await page.getByRole('button', { name: 'Expand all days' }).click();
  expect(rows()).toEqual(all);
  await page.getByRole('button', { name: 'Collapse all days' }).click();
  expect(rows()).toEqual(['Job', 'Monday', 'Tuesday', '2 in all']);
});

test('a press in the head of a day folds that day, unless it is for a link there', async () => {
  // The second day's key equals the first day's id. The table must not confuse the two days.
  const data = DAYS.map((day, index) => ({ ...day, number: index }));
  const columns = COLUMNS.map((column) => ({
    ...column,
    groupCellRender: ({ data: day }: { data: object }) => (
      <>
        <i>{Reflect.get(day, 'date')}</i> <a href="#notes">Notes</a>
      </>
    ),
  }));
  // The keys are now 0 and 1, while the ids are 1 and 2. A press on Tuesday reports 1, which is
  // also Monday's id.
  const grouping = { ...GROUPING, groupRowKey: 'number' };
  await render(<TimesheetTable columns={columns} data={data} grouping={grouping} />);
  // The second link is Tuesday's. Its press must leave the day expanded.
  await page.getByRole('link', { name: 'Notes' }).nth(1).click();
  expect(rows()).toContain('Front desk');
  await page.getByText('Tuesday').click();
  expect(rows()).not.toContain('Front desk');
  expect(rows()).toContain('Warehouse');
});

test('on a phone the owner may draw days, also those without entries, and gets all rows', async () => {
  await page.viewport(360, 800);
  const data = [...DAYS, { id: 3, date: 'Wednesday' }];
  const rowRef = vi.fn();
  const Day = ({ groupRowData, groupExpandState, children }: MobileDayProps) => (
    <p>
      {Reflect.get(groupRowData, 'date')} {String(groupExpandState?.[2])}
      {children}
    </p>
  );
  // Takes the grouping as a parameter, so that the same table can be rendered again with days
  // switched off.
  const mount = (grouping?: typeof GROUPING) => (
    <TimesheetTable
      columns={COLUMNS}
      data={data}
      grouping={grouping}
      rowRef={rowRef}
      mobileRowGroupComponent={Day}
      mobileRowComponent={() => null}
    />
  );
  const screen = await render(mount(GROUPING));
  await page.getByRole('button', { name: 'Tuesday' }).click();
  // Tuesday, with id 2, is folded, so its own row is gone and the other two days print false for
  // it. Wednesday has a row although it has no entries.
  expect(rows().filter((row) => /true|false/.test(row))).toEqual([
    'Monday false',
    'Wednesday false',
  ]);
  // The same entry is first reported as a block within its day's row, and then, without days, as a
  // table row of its own.
  expect(rowRef).toHaveBeenCalledWith({ rowId: 11, ref: expect.any(HTMLDivElement) });
  await screen.rerender(mount({ ...GROUPING, isEnabled: false }));
  expect(rowRef).toHaveBeenCalledWith({ rowId: 11, ref: expect.any(HTMLTableRowElement) });
});

test('without days all entries stand one below the other, also on a phone', async () => {
  // The data still consists of days here, so the table has to gather the entries from them.
  const grouping = { ...GROUPING, isEnabled: false };
  await render(<TimesheetTable {...base} grouping={grouping} />);
  expect(rows()).toEqual(['Job', 'Warehouse', 'Front desk', '2 in all']);
  await page.viewport(360, 800);
  // The phone layout arrives only after the table has noticed the new width, hence the wait. The
  // row then holds label and value together.
  await vi.waitFor(() => expect(rows()[1]).toBe('JobWarehouse'));
});

test('the first press on a head sorts downwards', async () => {
  await render(<TimesheetTable {...base} data={[]} />);
  expect(rows()).toEqual(['Job', 'No data to display']);
  // The props stay the same between the presses, so the table itself has to remember the last
  // direction.
  for (const isDescending of [true, false]) {
    await page.getByRole('button', { name: 'Sort' }).click();
    expect(COLUMNS[0]?.onSortChange).toHaveBeenLastCalledWith({ name: 'job', isDescending });
  }
});
