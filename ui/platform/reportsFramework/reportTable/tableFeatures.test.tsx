/*
 * Runs the hooks and operations behind report tables against one small report, without drawing a
 * table. `renderTable` calls a hook inside a provided report and hands back its latest result
 * along with mocked actions. The tests then rerender with changed state, or call an operation with
 * the report they got, and check the columns, rows, action calls or popup that follow. The last
 * test renders its own popup instead.
 */
import { User } from '@tovu/runtime';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { type OwnedReport, type ReportFrame, useOwnedReport } from '../api/useReport';
import { showColumnSettings, sortByColumn } from '../columns/columnOperations';
import { withColumnSelection } from '../columns/withColumnSelection';
import { INITIAL_REPORT_STATE, type ReportState } from '../model/ReportState';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { useNarrowPlan } from './narrow/useNarrowPlan';
import { ReportOfState } from './ReportOfState.example';
import { selectRow } from './rowSelection/selectRow';
import { useRowMenus } from './useRowMenus';
import { useTableColumns } from './useTableColumns';

afterEach(() => {
  vi.restoreAllMocks();
});

const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  ...more,
});
/**
 * A part has a name of its own, such as Hours_1, but `parentName` and `index` tie it to the
 * repeated column: sorting refers to it as Hours with index 1.
 */
const week = (index: number) => column(`Hours_${index}`, { parentName: 'Hours', index });
const columns = [
  column('Edit', { control: true }),
  column('Team'),
  column('Name'),
  column('Hours', { repeatableColumns: [week(0), week(1)] }),
];
const key = (value: number) => ({ name: 'id', value });
/**
 * The selection key repeats the row's number, so that key(2) in an expectation means row 2.
 */
const row = (rowKey: number, more: Partial<ReportDataRow> = {}): ReportDataRow => ({
  rowKey,
  Name: `Person ${rowKey}`,
  __rowSelectionParams: { isRowSelectionEnabled: true, rowSelectionKeyValue: key(rowKey) },
  ...more,
});
const head = row(0, { _groupInfo: { level: 0, name: 'Team', field_names: ['Team'] } });
const rowActions = [{ label: '', default: true, converters: [] }];
/**
 * Rows 1 and 2 belong to the group's header, row 0, while row 3 has no parent. Only row 1 has
 * actions.
 */
const data = [head, row(1, { parentRowKey: 0, rowActions }), row(2, { parentRowKey: 0 }), row(3)];

const groups = [{ level: 0, name: 'Team', field_names: ['Team'] }];

/** Renders a component that shows nothing, and returns the latest result of its hook. */
async function renderTable<Shown extends object>(
  useTable: () => Shown,
  first: Partial<ReportState> = {},
  frame?: Partial<ReportFrame>,
) {
  // Replaced on each render of Table. Tests must call `getShown` again after a rerender, as an
  // earlier result stays as it was.
  let shown = {} as Shown & { report: OwnedReport };
  function Table() {
    shown = { ...useTable(), report: useOwnedReport() };
    return null;
  }
  const actions = {
    onSelectedRowsAddOrRemove: vi.fn(),
    onSortChange: vi.fn(),
    onColumnSettingsChange: vi.fn(),
  };
  // Later spreads win: a rerender's changes override `first`, which overrides the shared report.
  // `first` applies to every rerender, but the changes of one rerender don't carry over to the
  // next.
  const toTable = (changed: Partial<ReportState>, more = frame) => (
    <ReportOfState
      state={{ ...INITIAL_REPORT_STATE, columns, data, groups, ...first, ...changed }}
      getActions={() => actions}
      frame={more}
    >
      <Table />
    </ReportOfState>
  );
  const { rerender } = await render(toTable({}));
  return {
    ...actions,
    getShown: () => shown,
    rerenderTable: async (...changed: Parameters<typeof toTable>) =>
      void (await rerender(toTable(...changed))),
  };
}
const listNames = (list: readonly { name: string }[]) => list.map(({ name }) => name);

test('a table gets the columns that no group uses, up to the limit', async () => {
  const { getShown, rerenderTable } = await renderTable(useTableColumns);
  expect(listNames(getShown().groupedColumns)).toEqual(['Team']);
  expect(listNames(getShown().visibleColumns)).toEqual(['Edit', 'Name', 'Hours_0', 'Hours_1']);
  // The limit counts control columns and each part of a repeated column: Edit, Name and Hours_0
  // make 3, so Hours_1 drops out.
  await rerenderTable({}, { visibleColumnLimit: 3 });
  expect(listNames(getShown().visibleColumns)).toEqual(['Edit', 'Name', 'Hours_0']);
});

test('a tick of a group stands for the rows in it', async () => {
  const { getShown, onSelectedRowsAddOrRemove } = await renderTable(useTableColumns);
  selectRow(getShown().report, head, true);
  // Neither the header's own key(0) nor key(3) of the row outside the group is included.
  expect(onSelectedRowsAddOrRemove).toHaveBeenCalledWith({
    isAdd: true,
    selectedRowsDelta: [key(1), key(2)],
  });
});

test('a part of a repeated column keeps its level', async () => {
  const sorting = [{ name: 'Name' }, { name: 'Hours', index: 1 }];
  const { getShown, onSortChange } = await renderTable(useTableColumns, { sorting });
  // Name and index together identify a sort level. With `isMultiSort` the new item takes the place
  // of Hours 1, second after Name; without it, the new item is the whole sorting.
  const newSortItem = { name: 'Hours', index: 1, isDescending: true };
  sortByColumn(getShown().report, { newSortItem, column: week(1), isMultiSort: true });
  expect(onSortChange).toHaveBeenLastCalledWith([{ name: 'Name' }, newSortItem]);
  sortByColumn(getShown().report, { newSortItem, column: week(1) });
  expect(onSortChange).toHaveBeenLastCalledWith([newSortItem]);
});

test('rows get a menu, and stay the same while theirs does', async () => {
  const toggles = ['REPORTS_UI_MODERNIZATION', 'REPORTS_ACTIONS_MENU'];
  User.set({ company: { ...User.company, toggles } });
  const { getShown, rerenderTable } = await renderTable(useRowMenus, { show_actions_menu: true });
  const before = getShown();
  expect(before.menuColumn).toBeDefined();
  expect(before.data[0]).toBe(head);
  const changed = { ...row(3), Name: 'Zoë' };
  // The column order, the list and the last row are new, but the first three row objects are the
  // same as before. Those must come back as the identical objects, while row 3 must not, or its
  // new name would be lost.
  await rerenderTable({ columns: columns.toReversed(), data: [...data.slice(0, 3), changed] });
  const after = getShown();
  expect(after.data.map((one, place) => one === before.data[place])).toEqual([
    true,
    true,
    true,
    false,
  ]);
  expect(after.data[3]?.Name).toBe('Zoë');
});

test('the narrow table has its control columns in the menu', async () => {
  const { getShown, rerenderTable } = await renderTable(() => {
    const { plan, data } = useNarrowPlan(360);
    return { ...plan, data };
  });
  // The fourth column is the menu, and `rest` shows that nothing follows it. Edit isn't among the
  // columns, because it has moved into the menu.
  const [name, first, second, menu, ...rest] = getShown().visibleColumns;
  expect(listNames([name, first, second] as ReportColumn[])).toEqual([
    'Name',
    'Hours_0',
    'Hours_1',
  ]);
  expect(rest).toEqual([]);
  // Row 1 holds the menu's data under the name of the menu column, with Edit as its control
  // column.
  expect(getShown().data[1]?.[String(menu?.name)]).toMatchObject({
    controlColumnsData: { controlColumns: [columns[0]], isRenderMobileVersion: true },
  });
  // Without Edit there is no menu column, which leaves Name and the two parts of Hours. The rows
  // then need no added data, so the very same array comes back.
  await rerenderTable({ columns: columns.slice(1) });
  expect(getShown().visibleColumns).toHaveLength(3);
  expect(getShown().data).toBe(data);
});

test('the settings of a column open for that column', async () => {
  // The mock keeps the popup from opening; the props of the element it was given tell which column
  // and report it is for.
  const showPopup = vi.spyOn(ViewPopupService, 'showPopup').mockImplementation(() => {});
  const { getShown } = await renderTable(useTableColumns);
  await showColumnSettings(getShown().report, 'hours', week(1));
  expect(showPopup.mock.lastCall?.[0].componentElement.props).toMatchObject({
    column: week(1),
    reportId: 'hours',
  });
});

test('a popup about one column begins without any', async () => {
  // The button asks for Name while no column is chosen, and otherwise for a name that no column
  // has.
  const Popup = withColumnSelection()(
    ({
      column: chosen,
      onSelectedColumnChange,
    }: {
      column?: ReportColumn;
      onSelectedColumnChange: (name: string) => void;
    }) => (
      <button type="button" onClick={() => onSelectedColumnChange(chosen ? 'gone' : 'Name')}>
        {chosen?.name ?? 'none'}
      </button>
    ),
  );
  const screen = await render(<Popup columns={columns} />);
  const button = screen.getByRole('button');
  // Each round checks the text and then clicks. The first click chooses Name; the second asks for
  // 'gone', which matches no column, so the popup is back to having none.
  for (const name of ['none', 'Name', 'none']) {
    await expect.element(button).toHaveTextContent(name);
    await button.click();
  }
});
